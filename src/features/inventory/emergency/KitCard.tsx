/*
 * Draws one kit task as a list card. The plate row is there in every state, the time and address
 * rows join it once the task is inventoried, and the reason appears when it is rejected.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { address, car, time } from '@/icons/fields';
import { AnnexRow } from '@/media/AnnexedListItem';
import { ListItem } from '@/newcomponents/ListItem';
import { cardButtons, cardOf, isInventoried, isRejected, type TaskActions } from '../rules';
import type { InventoryTask } from '../types';

function Line({ icon, text, bold }: { icon?: string; text?: string | null; bold?: boolean }) {
  // Empty text, null and undefined draw nothing, not even the icon, so callers can hand over
  // optional fields unchecked.
  if (!text) return null;
  return (
    <View style={styles.line}>
      {icon ? <Icons xml={icon} size={14} /> : null}
      <Text style={[styles.text, bold && styles.bold]}>{text}</Text>
    </View>
  );
}

export function KitCard({ task, actions }: { task: InventoryTask; actions: TaskActions }) {
  const { title, status, thumbnails } = cardOf(task);
  // The brackets belong to the fleet and vanish with it: plate A1 with fleet B reads A1（B）, and
  // without a fleet just A1.
  const fleet = task.fleetName ? `（${task.fleetName}）` : '';
  const body = (
    <>
      <Line icon={car} text={`${task.carTrailerId ?? ''}${fleet}`} bold />
      {isInventoried(task) ? (
        <>
          <Line icon={time} text={task.inventoryTime} />
          <Line icon={address} text={task.inventoryAddress} />
        </>
      ) : null}
      {isRejected(task) ? <Line text={`驳回原因：${task.auditRemark ?? ''}`} /> : null}
      <AnnexRow annexList={thumbnails} />
    </>
  );
  return <ListItem title={title} titleExtra={status} table={body} btns={cardButtons(task, actions)} />;
}

/**
 * `bold` is applied after `text`, so its size and colour win.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, fontSize: size.minor, color: color.font.textTips },
  bold: { fontSize: size.main, fontWeight: 'bold', color: color.font.textMain },
});
