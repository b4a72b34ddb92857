/*
 * Looks up a single fine by the route's id and kind and shows its rows, its appeal and, when
 * present, a table of monitored road sections. Pressing a section puts it into the shared
 * `penalty` model, from which the drawer at the bottom reads it. The screen and the drawer
 * therefore exchange no props, and the screen has to clear those fields when it goes away.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import type { TableColumn } from '@/components/table/BodyRow';
import { Table } from '@/components/table/Table';
import { color, size } from '@/components/theme';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import { useUser } from '@/core/hooks/useUser';
import type { ScreenProps } from '@/core/navigation/types';
import type { RecordId } from '../types';
import { DetailRows } from './DetailRows';
import { fineKinds } from './fineKinds';
import { penalty } from './model';
import { PenaltyDrawer } from './PenaltyDrawer';
import { appealItems, kindOf } from './rules';
import type { FineKindName, ShipmentMonitor } from './types';

/**
 * Dotted paths such as "fineReason.value" reach into the nested reason object of a section.
 */
const COLUMNS: TableColumn<ShipmentMonitor>[] = [
  { title: '罚款原因', dataIndex: 'fineReason.value' },
  {
    title: '操作',
    dataIndex: 'id',
    // One update sets the section and the open flag together, so the drawer does not open on the
    // section chosen before.
    render: (shipmentMonitorRecord) => (
      <TouchableOpacityEm
        aria-label="查看"
        style={styles.view}
        onPress={() => penalty.update({ drawVisible: true, shipmentMonitorRecord })}
      >
        <Text style={styles.link}>查看</Text>
      </TouchableOpacityEm>
    ),
  },
];

/**
 * Defined outside the component, so `useLookUp` gets the same function on each render and only
 * `id` and `kind` vary.
 */
const selectFine = ({ id, kind }: { id?: RecordId; kind: FineKindName }) => fineKinds[kind].selectOne(id);

export default function PenaltyDetailScreen({ route: { params } }: ScreenProps<'PenaltyDetail'>) {
  // The route may come without params, so the id can be undefined here and is passed on as such.
  const id = params?.id;
  // The kind picks the endpoint as well as the rows. It must match the list the id came from, as
  // the two kinds are numbered separately and one id may exist in both.
  const kind = kindOf(params?.kind, params?.title);
  // Used to find the viewer's seat; without it the seat and personal share rows of a timeliness
  // fine have no value.
  const loginName = useUser()?.loginName;
  const reading = useLookUp(selectFine, { id, kind });
  const detail = reading.data;

  // The model outlives this screen. Without this cleanup, leaving with the drawer open would let
  // the next detail screen start with it open on the old section. The reset names only the
  // drawer's fields, because the fine lists live in the same model.
  useEffect(() => () => penalty.resetState('drawVisible', 'shipmentMonitorRecord'), []);

  return (
    <ScreenRoot noHeader loading={isPending(reading)} containerStyle={styles.page}>
      {detail ? (
        <ScrollView contentContainerStyle={styles.content}>
          <DetailRows rows={fineKinds[kind].detailRows(detail, loginName)} />
          <DetailRows rows={appealItems(detail)} tint={color.font.textEmphasisTips} />
          {detail.shipmentMonitorList ? (
            <Table rowKey="id" columns={COLUMNS} data={detail.shipmentMonitorList} style={styles.table} />
          ) : null}
        </ScrollView>
      ) : (
        <ListEmptyComponent load={reading} />
      )}
      <PenaltyDrawer />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: color.background.blockBg },
  content: { padding: 16 },
  table: { borderTopWidth: 1, marginTop: 8, flexGrow: 0 },
  view: { paddingVertical: 8 },
  link: { textAlign: 'center', fontSize: size.minor, color: color.font.textLink },
});
