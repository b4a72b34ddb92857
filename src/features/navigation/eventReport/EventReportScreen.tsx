/*
 * Lets the driver report an event and see those already reported for the same order. The screen
 * looks up the event types and supplies the position search, and the form below does the sending.
 * Both the form and the list of earlier reports take the order's id from the abnormalEvents store,
 * so it must be set before the page opens. Gaining and losing focus clear the photos, and losing
 * it also replaces the form by an empty one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useMapWithCache } from '@/core/location/useMapWithCache';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { mineTask } from '@/features/tasks/model';
import { EventReportForm } from './EventReportForm';
import { abnormalEvents } from './model';
import { EVENT_TYPE_GROUP, reportsOf } from './rules';

function EarlierReports() {
  const orderId = useModel(abnormalEvents, (state) => state.orderId);
  const order = useModel(mineTask, (state) => state.costInfo);
  const reports = reportsOf(order, orderId);
  // An order without reports, or a held order that is not the one being reported on, leaves no
  // empty heading behind.
  if (reports.length === 0) return null;
  return (
    <View style={styles.records}>
      <Text role="heading" style={styles.heading}>
        上报记录
      </Text>
      {reports.map(({ reportType, createTime }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no id and hold no state
        <View key={index} style={styles.record}>
          <Text style={styles.type}>{reportType?.value}</Text>
          <Text style={styles.time}>{createTime}</Text>
        </View>
      ))}
    </View>
  );
}

export default function EventReportScreen({ route }: ScreenProps<'NewEventReport'>) {
  // The look-up wants the group as a string, yet indexing the answer by the number below works, as
  // JavaScript turns a numeric key into the same string.
  const types = useEnumLookUp(String(EVENT_TYPE_GROUP));
  const { getCurrentLocation } = useMapWithCache(5, true, 'addressIfAny');
  // Serves as the form's key: a new number makes React drop the form with its typed text, event
  // and reason, and mount a fresh one.
  const [visit, setVisit] = useState(0);

  useOnFocus(() => {
    // Resets the photo slots alone, because orderId was written before the page opened and is
    // still needed.
    abnormalEvents.resetState('uploadedIdx');
    return () => {
      abnormalEvents.resetState('uploadedIdx');
      // Goes together with the reset above: kept values without their photos, or photos without
      // their values, would mix two reports.
      setVisit((count) => count + 1);
    };
  });

  return (
    <FloatTemplateLayout title="事件上报" extraDom={<EarlierReports />}>
      <LoadAgain lookUps={[types]} />
      <EventReportForm
        key={visit}
        eventTypes={types.enumDatas[EVENT_TYPE_GROUP]}
        sourceType={route.params?.sourceType ?? 0}
        getCurrentLocation={getCurrentLocation}
      />
    </FloatTemplateLayout>
  );
}

const styles = StyleSheet.create({
  records: { margin: 14, padding: 16, gap: 10, borderRadius: 4, backgroundColor: color.background.blockBg },
  heading: { fontWeight: 'bold' },
  record: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  type: { flexShrink: 1, fontSize: size.minor },
  time: { fontSize: size.minor, color: color.font.textTips },
});
