/*
 * Draws a question's answers as radio or checkbox rows, where the field's value is the whole
 * answer list and a choice is recorded within it. `Choices` reads the list from the form, marks
 * each row with `isChosen`, and on a press writes back the list that `chooseOnly` or `toggle`
 * returns. `Radio` and `Checkbox` differ only in the `single` flag, which decides the mark's
 * shape, the role and which of the two helpers runs.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/kit/CheckBox';
import { Glyph } from '@/components/kit/Glyph';
import { color, size } from '@/components/theme';
import type { ChoiceProps } from '../types';
import { useBoundField } from '../useBoundField';
import { chooseOnly, isChosen, toggle } from '../values';
import { blockStyles } from './blockStyles';
import { FieldError } from './FieldError';

/**
 * Half of it, 12.5, is the corner radius that turns the square box into a circle for radio rows.
 */
const BOX_SIZE = 25;

function Mark({ single, checked }: { single: boolean; checked: boolean }) {
  const mark = single ? <View style={styles.dot} /> : <Glyph name="check" size={14} color={color.theme} />;
  return <View style={[styles.box, single && styles.round]}>{checked ? mark : null}</View>;
}

/** One row per answer. A disabled field shows only the chosen ones. */
function Choices({
  single,
  options: { disabled = false, otherOptions } = {},
  ...props
}: ChoiceProps & { single: boolean }) {
  const { value, onChange, message } = useBoundField(props);
  // Null or any other value that isn't a list gives no rows.
  const answers: NonNullable<typeof value> = Array.isArray(value) ? value : [];
  return (
    <View>
      {answers.map((answer, index) => {
        const checked = isChosen(answer);
        // Skipping here instead of filtering the list beforehand keeps `index` equal to the
        // answer's position in `answers`.
        if (disabled && !checked) return null;
        const mark = <Mark single={single} checked={checked} />;
        // Pressing the chosen radio row does nothing, so a single choice can be moved but not
        // cleared.
        const press = () => {
          if (!single) onChange(toggle(answers, index));
          else if (!checked) onChange(chooseOnly(answers, index));
        };
        return (
          <CheckBox
            // biome-ignore lint/suspicious/noArrayIndexKey: answers keep their order, and their texts may repeat
            key={index}
            role={single ? 'radio' : 'checkbox'}
            checked={checked}
            disabled={disabled}
            dimWhenDisabled={false}
            checkedIcon={mark}
            unCheckedIcon={mark}
            onChange={press}
            style={[blockStyles.frame, blockStyles.inset, styles.row, checked && blockStyles.grey, answer.style]}
            textStyle={styles.text}
            {...otherOptions}
          >
            {answer.optionDesc}
          </CheckBox>
        );
      })}
      <FieldError message={message} errorComponent={props.errorComponent} style={blockStyles.frame} />
    </View>
  );
}

export const Radio = (props: ChoiceProps) => <Choices {...props} single />;

export const Checkbox = (props: ChoiceProps) => <Choices {...props} single={false} />;

const styles = StyleSheet.create({
  row: { minHeight: 48, paddingVertical: 10 },
  text: { marginLeft: 12 },
  box: {
    width: BOX_SIZE,
    height: BOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: size.hairlineWidth,
    borderColor: '#797979',
    borderRadius: 2,
    backgroundColor: color.background.blockBg,
  },
  round: { borderRadius: BOX_SIZE / 2 },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: color.theme },
});
