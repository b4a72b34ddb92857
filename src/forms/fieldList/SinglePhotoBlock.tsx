/*
 * Gathers the single-photo fields into one wrapping row of tiles. Each tile goes through
 * `FieldController` like any other field, and its caption and error stand under it rather than in
 * a `FieldRow`.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { common } from '@/components/theme';
import type { PhotoTileField } from '../FormFieldItem';
import { FORM_INSET } from '../widgets/fieldStyles';
import { FieldController } from './FieldController';
import { useFieldList } from './FieldListContext';
import { FieldError, PhotoCaption } from './marks';

/** One tile per single-photo field, side by side under one title. */
export function SinglePhotoBlock({ title, items }: { title: string; items: readonly PhotoTileField[] }) {
  const { isView, isVertical, isLegacy } = useFieldList();
  if (items.length === 0) return null;
  // A hidden tile mounts no controller, so its field is not held in the form state while it is
  // hidden.
  const shown = items.filter(({ hide }) => !hide);
  // A label that is drawn in the box needs no caption below, except in the first library's form,
  // which prints the caption regardless.
  return (
    <View style={isLegacy ? styles.legacyBlock : [!isView && styles.block, isVertical && styles.inset]}>
      {title ? <Text style={isView ? common.formTitle : null}>{title}</Text> : null}
      <View style={styles.tiles}>
        {shown.map((item) => (
          <View
            key={item.name}
            testID={`field-${item.name}`}
            style={[styles.tile, { width: Math.max(item.uploadSize?.width ?? 0, TILE_WIDTH) }]}
          >
            <FieldController item={item} />
            {item.labelInBox && !isLegacy ? null : (
              <PhotoCaption isRequired={Boolean(item.rules?.required)}>{item.label}</PhotoCaption>
            )}
            <FieldError name={item.name} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The least width of a tile, so that captions have room: an `uploadSize` 120 wide gives 120, while
 * 60 or none gives 80.
 */
const TILE_WIDTH = 80;

const styles = StyleSheet.create({
  block: { marginTop: 10 },
  legacyBlock: { marginTop: 17 },
  inset: { paddingHorizontal: FORM_INSET },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, rowGap: 10, paddingVertical: 10 },
  tile: { gap: 4 },
});
