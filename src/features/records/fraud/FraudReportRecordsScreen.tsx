/*
 * Lists the driver's fraud reports page by page, each with a button for writing to the audit
 * department and one for reading the messages. The list keeps its own rows and fetches them
 * through the model, so a reload has to go through its ref. The screens opened from here decide by
 * the `refresh` param whether that happens on return.
 */
import { useRef } from 'react';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import type { ScreenProps } from '@/core/navigation/types';
import { ReportCard } from '../ReportCard';
import { fraudReport } from './model';
import type { FraudReportRow } from './types';

export default function FraudReportRecordsScreen({ navigation, route }: ScreenProps<'FraudReportRecords'>) {
  const list = useRef<TulvFlatListHandle<FraudReportRow>>(null);

  // A visit without params asks for nothing here. Coming back from the messages passes `refresh:
  // true`, coming back from the contact form `false`.
  useOnFocus(() => {
    if (route.params?.refresh) void list.current?.executeRefreshAction();
  });

  return (
    <ScreenRoot title="舞弊举报">
      <TulvFlatList
        uncontrolled
        ref={list}
        onFetch={fraudReport.selectFraudReportRecords}
        keyExtractor={({ fraudReportId }) => fraudReportId}
        renderItem={({ item: { fraudReportId, status, reportName, readCount } }) => (
          <ReportCard
            id={fraudReportId}
            contentTitle={status?.value}
            contentData={[{ label: '举报对象', value: reportName }]}
            btns={[
              { label: '联系审计监察部', onPress: () => navigation.navigate('FraudReportContact', { fraudReportId }) },
              {
                label: '消息',
                tipNum: readCount,
                onPress: () => navigation.navigate('FraudReportMessage', { fraudReportId }),
              },
            ]}
          />
        )}
      />
    </ScreenRoot>
  );
}
