/*
 * Shows one device repair order, read-only. The route supplies an order from which just the id is
 * used; the query fetches the details anew, and LoadAgain is given the state of that query.
 * Section groups the rows and Line lays out each label with its value, putting a placeholder where
 * there is none.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { LabelledValue } from '@/components/list/LabelledValue';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import type { ScreenProps } from '@/core/navigation/types';
import { MediaMultiUpload } from '@/media/items/MediaMultiUpload';
import { getDeviceWarrantyDetailApi } from './api';
import { statusColor } from './statusColor';

export default function DeviceWarrantyDetailScreen({ route }: ScreenProps<'DeviceWarrantyDetail'>) {
  // The route's order is a list row and may be older than the server's, so its other fields are
  // not shown.
  const { deviceRepairId } = route.params.order;
  // The id is part of the key, so each order has its own cache entry. Without an id the query
  // stays disabled: nothing is requested, isLoading is false and the page shows its placeholders.
  const detail = useQuery({
    queryKey: ['deviceWarrantyDetail', deviceRepairId],
    // The envelope is unwrapped inside the query function, so detail.data is the order itself.
    // With retry off, a rejection here reaches the error state at the first attempt.
    queryFn: async (query) => answeredData(await getDeviceWarrantyDetailApi({ deviceRepairId }), query),
    retry: false,
    enabled: Boolean(deviceRepairId),
  });
  // The empty object lets the page render before the answer and after a failure, with each field
  // undefined.
  const order = detail.data ?? {};
  // A null or absent list becomes empty, and the uploader is then left out. Otherwise its length
  // also serves as maxCount, so two files give a maximum of two.
  const media = order.photoVideoMessage ?? [];

  return (
    <ScreenRoot title="维修单详情" loading={detail.isLoading}>
      <LoadAgain lookUps={[awaitingOf(detail)]} />
      <ScrollView contentContainerStyle={styles.page}>
        <Section>
          <Line label="维修状态：" value={order.repairStatus?.value} blank="" style={statusColor(order)} />
          <Line label="维修单编号：" value={order.deviceRepairId} blank="" />
        </Section>
        <Section title="报修详情">
          <Line label="车牌号：" value={order.carId} />
          <Line label="报修硬件：" value={order.repairDeviceType} />
          <Line label="硬件损坏时间：" value={order.deviceDamageTime} />
          <Line label="上报时间：" value={order.reportTime} />
          <Text style={styles.label}>照片：</Text>
          {media.length > 0 ? (
            <MediaMultiUpload disabled mediaType="mixed" value={media} maxCount={media.length} />
          ) : null}
          <Line label="问题简单描述：" value={order.problemDescription} />
        </Section>
        <Section title="维修详情">
          <Line label="维修人：" value={order.repairName} />
          <Line label="维修完成时间：" value={order.repairCompleteTime} />
          <Line label="维修分拨：" value={order.repairCenter} />
          <Line label="维修类型：" value={order.repairType} />
          <Line label="维修备注：" value={order.repairRemark} />
        </Section>
      </ScrollView>
    </ScreenRoot>
  );
}

/**
 * The title is optional; the first section, with status and number, has none.
 */
function Section({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {children}
    </View>
  );
}

interface LineProps {
  label: string;
  value: string | number | null | undefined;
  /**
   * Shown in place of a falsy value; '-' unless the caller passes something else, as the status
   * and number rows do with ''.
   */
  blank?: string;
  style?: StyleProp<TextStyle>;
}

/**
 * `||` rather than `??` makes '' and 0 fall back to the placeholder too: an empty repairRemark
 * shows '-', not a gap. The style given by the caller reaches the value alone, so statusColor
 * tints the status and not its label.
 */
function Line({ label, value, blank = '-', style }: LineProps) {
  return (
    <LabelledValue
      label={label}
      value={value || blank}
      style={styles.line}
      labelStyle={styles.label}
      valueStyle={style}
    />
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 12 },
  section: { ...cardSurface, gap: 10, padding: 16 },
  title: { fontSize: size.main, fontWeight: size.midWeight },
  line: { alignItems: 'baseline' },
  label: { minWidth: 104, fontSize: size.minor, color: color.font.textTips },
});
