/*
 * Shows the paged list of past registrations, one card per record. The list component fetches
 * through the model's list effect, which leaves the saved draft in the model's state alone. A card
 * has a head with both numbers and the status, then the same block drawn twice, for the state
 * before the move and after it.
 */
import { StyleSheet, View } from 'react-native';
import { TulvFlatList } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { cardSurface, color, fontSize, size } from '@/components/theme';
import { PhotoStrip } from '@/media/photo/PhotoStrip';
import { CardGap } from '../CardGap';
import { LabelledText } from '../LabelledText';
import { transferRegistration } from './model';
import { SIDE_TITLE, SIDES, splitIds } from './rules';
import type { MoveTrailerRecord, Side } from './types';

/**
 * Held outside the components, so each render passes the same object.
 */
const PHOTO_SIZE = { width: 70, height: 70 };

export default function TransferRecordsScreen() {
  // Rows are keyed by position, not by record id, so a row that keeps state would hand it to
  // whichever record comes to stand in its place.
  return (
    <ScreenRoot title="挪挂记录">
      <TulvFlatList<MoveTrailerRecord>
        uncontrolled
        onFetch={transferRegistration.moveTrailerRecordList}
        keyExtractor={(_, index) => index}
        renderItem={({ item }) => <ListItem record={item} />}
        ListHeaderComponent={CardGap}
        ItemSeparatorComponent={CardGap}
      />
    </ScreenRoot>
  );
}

/**
 * `trailerId` is the number before the move; the one after it, `trailerIdTwo`, is not shown in the
 * head.
 */
function ListItem({ record }: { record: MoveTrailerRecord }) {
  return (
    <View testID="transfer-record" style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.number}>{record.carId}</Text>
        <Text style={styles.number}>{record.trailerId}</Text>
        <Text style={styles.status}>{record.status?.value}</Text>
      </View>
      {SIDES.map((side) => (
        <SideBlock key={side} side={side} record={record} />
      ))}
    </View>
  );
}

/**
 * The side's name is the prefix of its record fields: 'before' reads `beforeImage`,
 * `beforeIdentifyMode`, `beforeDate` and `beforePlace`. A new side would need fields named the
 * same way.
 */
function SideBlock({ side, record }: { side: Side; record: MoveTrailerRecord }) {
  const title = SIDE_TITLE[side];
  // A missing image field gives an empty list, for which the strip below gets a single empty id
  // instead.
  const photoIds = splitIds(record[`${side}Image`]);
  return (
    <View style={styles.side}>
      <Text style={styles.caption}>{`${title}图片：`}</Text>
      <PhotoStrip fileIds={photoIds.length > 0 ? photoIds : ['']} uploadSize={PHOTO_SIZE} />
      <LabelledText pairs={[['识别方式：', record[`${side}IdentifyMode`]?.value]]} />
      <LabelledText pairs={[[`${title}时间：`, record[`${side}Date`]]]} />
      <LabelledText pairs={[[`${title}地点：`, record[`${side}Place`]]]} />
    </View>
  );
}

/**
 * The status takes the width that the two numbers leave and stands at the right edge.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 12, paddingHorizontal: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  number: { fontWeight: size.midWeight },
  status: { flex: 1, textAlign: 'right', fontSize: size.minor, color: color.font.textLink },
  side: { gap: 6, paddingVertical: 12, borderTopWidth: size.hairlineWidth, borderTopColor: color.border.split },
  caption: { fontSize: fontSize.common, color: color.font.textTips },
});
