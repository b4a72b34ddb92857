import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { ReportForm } from '../ReportForm';
import { REPLY_ROWS } from './formRows';
import { fraudReport } from './model';
import { replyBody } from './rules';
import type { ReplyValues } from './types';

export default function FraudReportContactScreen({ navigation, route }: ScreenProps<'FraudReportContact'>) {
  const id = route.params.fraudReportId;
  const detail = useModel(fraudReport, (state) => state.detail);
  const backToList = () => navigation.navigate('FraudReportRecords', { refresh: false });

  const stored = useLookUp(fraudReport.selectFraudReportDetailById, { id }, { fillsForm: true });

  return (
    <ScreenRoot title="联系审计监察部" backFun={backToList}>
      <LoadAgain lookUps={[stored]} />
      <ReportForm<ReplyValues>
        data={REPLY_ROWS}
        disabled={String(detail.fraudReportId) !== String(id)}
        send={(values) => fraudReport.insertDriverAppendFraud(replyBody(detail, values))}
        onAccepted={backToList}
      />
    </ScreenRoot>
  );
}
