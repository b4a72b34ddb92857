/*
 * Draws a numbered header that folds and unfolds the form below it; the folded state belongs to
 * the caller, which flips it in onToggle.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { titleNumber } from '@/core/helpers/values';
import { foldBottom, foldTop } from '@/icons/arrows';

interface Props {
  /**
   * Counts from 0 among the further blocks, so 0 is the second block of the claim.
   */
  index: number;
  isUnfolded: boolean;
  onToggle: () => void;
  children: ReactNode;
}

/** A cost block after the first. Folded, its form stays mounted and so is still validated. */
export function FurtherBlock({ index, isUnfolded, onToggle, children }: Props) {
  // Adding 2 gives the block's place in the claim: index 0 looks up entry 2 and index 1 entry 3.
  // Where the table has no entry, the plain number is shown.
  const title = `费用信息${titleNumber[index + 2] ?? index + 2}`;
  return (
    <View testID={`block-${index + 2}`}>
      <TouchableOpacityEm aria-label={title} aria-expanded={isUnfolded} style={styles.header} onPress={onToggle}>
        <Icons xml={isUnfolded ? foldTop : foldBottom} size={18} />
        <Text style={styles.title}>{title}</Text>
      </TouchableOpacityEm>
      <View style={isUnfolded ? undefined : styles.folded}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { padding: 12, flexDirection: 'row', alignItems: 'center', gap: 8, backgroundColor: color.background.pageBg },
  title: { fontSize: size.minor, fontWeight: size.midWeight },
  folded: { display: 'none' },
});
