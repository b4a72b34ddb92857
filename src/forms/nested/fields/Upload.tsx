/*
 * Edits a list of photo ids as wrapping tiles. One tile stands for each held id and reports a
 * change or deletion through `replace`; a last empty tile, shown while `canAdd` holds, reports a
 * new photo through `append`. Both write a new list to the form and leave the old one untouched,
 * and the tiles follow from the value on the next render.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { Upload as PhotoTile } from '@/media/photo/Upload';
import type { UploadFieldProps } from '../types';
import { useBoundField } from '../useBoundField';
import { blockStyles } from './blockStyles';
import { FieldError } from './FieldError';

type Report = string | null | undefined;

/** Photo tiles; the value is the list of their file ids. */
export function Upload(props: UploadFieldProps) {
  const { limit = Infinity, limitMax = limit, tips, label, disabled = false, style, ...tile } = props.options ?? {};
  const { value, onChange, message } = useBoundField(props);
  // Keys the adding tile: it starts afresh after each photo, and its upload survives the deletion of another.
  const [addedCount, setAddedCount] = useState(0);
  const ids: readonly string[] = Array.isArray(value) ? value : [];
  // The larger limit counts: with `limit` 3 and `limitMax` 5, a fourth and a fifth photo can still
  // be added. With neither given there is no bound.
  const canAdd = !disabled && (ids.length < limit || ids.length < limitMax);

  // A disabled field turns a lone id into a list, `'a'` into `['a']`, and a missing value into a
  // list with one empty id, which draws a single tile. An existing list, even an empty one, is
  // left alone.
  useEffect(() => {
    if (disabled && (!value || typeof value === 'string')) onChange([value ?? '']);
  }, [disabled, value, onChange]);

  const replace = (position: number, id: Report) => {
    // Null, undefined and an empty string count as the same, so a tile that reports what it
    // already holds writes nothing.
    if ((id ?? '') === (ids[position] ?? '')) return;
    // An empty id removes the entry: `['a', 'b', 'c']` with position 1 becomes `['a', 'c']`.
    onChange(ids.flatMap((held, index) => (index === position ? id || [] : held)));
  };
  const append = (id: Report) => {
    if (!id) return;
    onChange([...ids, id]);
    setAddedCount((count) => count + 1);
  };

  // Repeated ids need distinct keys: `['a', 'b', 'a']` gets `a`, `b` and `a-2`.
  const photos = (
    <>
      <View style={styles.tiles}>
        {ids.map((id, index) => (
          <PhotoTile
            key={ids.indexOf(id) === index ? id : `${id}-${index}`}
            {...tile}
            value={id}
            disabled={disabled}
            onChange={(reported) => replace(index, reported)}
          />
        ))}
        {canAdd ? <PhotoTile key={`adding-${addedCount}`} {...tile} value="" onChange={append} /> : null}
      </View>
      {tips ? <Text style={styles.tips}>{tips}</Text> : null}
    </>
  );
  const error = { message, errorComponent: props.errorComponent };

  return (
    <View style={style ?? blockStyles.frame}>
      {label ? (
        <View style={[styles.content, styles.row]}>
          <Text>{label}</Text>
          <View style={styles.column}>
            {photos}
            <FieldError {...error} withLine={false} indent={0} />
          </View>
        </View>
      ) : (
        <>
          <View style={styles.content}>{photos}</View>
          <FieldError {...error} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { padding: 12 },
  row: { flexDirection: 'row' },
  column: { flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 15 },
  tips: { marginTop: 8, fontSize: size.minor, color: '#0600F1' },
});
