/*
 * Shows one past handling of a problem: who did it, when, what was said and the photos attached.
 * The first label depends on kind and handling type through `handleLabel`.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { PhotoStrip } from '@/media/photo/PhotoStrip';
import type { KindId } from '../kinds';
import type { InspectionHandleEntry } from '../types';
import { handleLabel } from './rules';

/**
 * Missing texts become empty strings, so that no line prints "undefined". The photo heading goes
 * by the list being there: an empty list still shows it.
 */
export function HandleEntry({ kind, entry }: { kind: KindId; entry: InspectionHandleEntry }) {
  return (
    <View style={styles.block}>
      <Text style={styles.line}>{`${handleLabel(kind, entry.handleType)}人：${entry.handleName ?? ''}`}</Text>
      <Text style={styles.line}>{`时间：${entry.handleTime ?? ''}`}</Text>
      <Text style={styles.line}>{`说明：${entry.handleContent ?? ''}`}</Text>
      {entry.handleAnnexList ? (
        <>
          <Text style={styles.line}>附件：</Text>
          <PhotoStrip fileIds={entry.handleAnnexList} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 12, gap: 6 },
  line: { fontSize: size.minor },
});
