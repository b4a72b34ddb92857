import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import type { TableColumn } from '@/components/table/BodyRow';
import { Table } from '@/components/table/Table';
import { color, size } from '@/components/theme';
import { useUser } from '@/core/hooks/useUser';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { DetailRows } from './DetailRows';
import { fineKinds } from './fineKinds';
import { penalty } from './model';
import { PenaltyDrawer } from './PenaltyDrawer';
import { appealItems, kindOf } from './rules';
import type { ShipmentMonitor } from './types';

const COLUMNS: TableColumn<ShipmentMonitor>[] = [
  { title: '罚款原因', dataIndex: 'fineReason.value' },
  {
    title: '操作',
    dataIndex: 'id',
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

export default function PenaltyDetailScreen({ route: { params } }: ScreenProps<'PenaltyDetail'>) {
  const id = params?.id;
  const kind = kindOf(params?.kind, params?.title);
  const loginName = useUser()?.loginName;
  const detail = useModel(penalty, (state) => state.detail);
  const loading = useLoading(penalty, 'fetchFineDetailById');

  useEffect(() => {
    void penalty.fetchFineDetailById({ id, kind });
    return () => penalty.resetState('detail', 'drawVisible', 'shipmentMonitorRecord');
  }, [id, kind]);

  return (
    <ScreenRoot noHeader loading={loading} containerStyle={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <DetailRows rows={fineKinds[kind].detailRows(detail, loginName)} />
        <DetailRows rows={appealItems(detail)} tint={color.font.textEmphasisTips} />
        {detail.shipmentMonitorList ? (
          <Table rowKey="id" columns={COLUMNS} data={detail.shipmentMonitorList} style={styles.table} />
        ) : null}
      </ScrollView>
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
