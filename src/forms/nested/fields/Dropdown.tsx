/*
 * Draws a header that unfolds a list of records, each drawn by the caller's `options.renderItem`.
 * The open state is local, starts closed and flips with each press; nothing is written to a form.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { Glyph } from '@/components/kit/Glyph';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import type { DropdownProps } from '../types';
import { blockStyles, LINE_COLOR } from './blockStyles';

/** The handling records of a question, folded away at first. */
export function Dropdown({ value, options, style }: DropdownProps) {
  const [isOpen, setOpen] = useState(false);
  // While folded, or with a null `value`, the list is empty, so `renderItem` isn't called at all.
  // Dashed lines go between records only: three records get two lines.
  const records = (isOpen && value) || [];
  return (
    <View style={[blockStyles.frame, style]}>
      <Touchable
        aria-expanded={isOpen}
        activeOpacity={0.5}
        onPress={() => setOpen(!isOpen)}
        style={[blockStyles.grey, blockStyles.inset, styles.header]}
      >
        <Text>处理记录</Text>
        <Glyph name={isOpen ? 'caret-up' : 'caret-down'} size={18} color={LINE_COLOR} />
      </Touchable>
      {records.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the records are read-only and carry no id
        <Fragment key={index}>
          {index > 0 ? <DashLine color="#000" /> : null}
          {options?.renderItem?.({ item, index })}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
