/*
 * Frames a multi-photo section with its heading and spacing, and leaves the photos and their form
 * fields to `LegacyMultiUploadField`. The first library's form prints the title as small print;
 * the others get the full heading with mark, note and description.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { PhotoSectionField } from '../FormFieldItem';
import { FORM_INSET } from '../widgets/fieldStyles';
import { useFieldList } from './FieldListContext';
import { LegacyMultiUploadField } from './LegacyMultiUploadField';
import { RequiredMark, TitleNote } from './marks';

/**
 * The mark and the tips belong to a title that is text. Any other title is drawn as it stands,
 * without them.
 */
function SectionHeading({ item: { title, desc, tips, rules, innerStyle } }: { item: PhotoSectionField }) {
  return (
    <>
      {typeof title === 'string' ? (
        <View style={styles.titleLine}>
          <Text style={[styles.title, innerStyle]}>{title}</Text>
          {rules?.required ? <RequiredMark /> : null}
          <TitleNote tips={tips} />
        </View>
      ) : (
        title
      )}
      {desc ? <Text style={styles.smallPrint}>{desc}</Text> : null}
    </>
  );
}

export function MultiPhotoSection({ item }: { item: PhotoSectionField }) {
  const { isView, isVertical, isLegacy } = useFieldList();
  const isBoxed = isVertical && !isLegacy;
  // Decides who prints the tips, so that they show once. With the title '照片' the heading does, and
  // the control gets `undefined`; with an element as title, or in the first library's form, they
  // go to the control.
  const headingHasTips = !isLegacy && typeof item.title === 'string';
  // The first library's form always sets the section 17 apart. Elsewhere the gap is 10, and it
  // falls away in view mode and in a boxed form, where the heading has padding of its own.
  return (
    <View testID={`field-${item.name}`} style={isLegacy ? styles.legacyGap : !isView && !isBoxed && styles.gap}>
      <View style={isBoxed ? styles.boxedHeading : null}>
        {isLegacy ? <Text style={styles.smallPrint}>{item.title}</Text> : <SectionHeading item={item} />}
      </View>
      <View style={[styles.tiles, isBoxed && styles.boxedTiles]}>
        <LegacyMultiUploadField item={item} tips={headingHasTips ? undefined : item.tips} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  gap: { marginTop: 10 },
  legacyGap: { marginTop: 17 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 2 },
  title: { maxWidth: '96%' },
  smallPrint: { fontSize: size.tips, color: '#999999' },
  boxedHeading: { paddingHorizontal: FORM_INSET, paddingVertical: 10 },
  tiles: { paddingVertical: 10 },
  boxedTiles: { paddingHorizontal: FORM_INSET, backgroundColor: color.background.blockBg },
});
