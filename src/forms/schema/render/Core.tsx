/*
 * Draws the form as a tree in which each field subscribes to the store by its own data path.
 * `Core` reads one field and hands it to `RenderField`, with rows or nested `Core` elements as
 * children where the field has any. Parents pass down only paths, so a nested field gets its
 * changes through its own subscription.
 */
import { memo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { useStore } from '../contexts';
import { lastKeyOf } from '../state/paths';
import type { Field } from '../state/resolveFields';
import { RenderField } from './RenderField';
import { RenderList } from './RenderList';

/** One field with all that is nested in it. It is drawn again only when that very field comes out differently. */
export const Core = memo(function FollowedField({ dataPath }: { dataPath: string }) {
  const { store } = useStore();
  // React compares snapshots by identity, so `getField` has to return the same object for an
  // unchanged field. A path that is not shown gives undefined, and nothing is drawn.
  const field = useSyncExternalStore(store.subscribe, () => store.getField(dataPath));
  return field ? <RenderField field={field}>{contentOf(field)}</RenderField> : null;
});

function contentOf(field: Field) {
  if (field.kind === 'list') return <RenderList list={field} renderRow={(path) => <Core dataPath={path} />} />;
  if (field.kind === 'value') return undefined;
  return field.entry.mode === 'upload' ? <RenderUpload field={field} /> : <RenderObject field={field} />;
}

function RenderObject({ field }: { field: Field }) {
  return field.children.map((path) => <Core key={lastKeyOf(path)} dataPath={path} />);
}

function RenderUpload({ field }: { field: Field }) {
  return (
    <View>
      <Text style={styles.heading}>{field.entry.label}</Text>
      <View style={styles.tiles}>
        <RenderObject field={field} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 10, color: color.font.textMain, fontWeight: 'bold' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
});
