/*
 * Sends a driver's further message, with optional files, to the audit department about one report.
 * The report is read first, because the reply must carry the files already stored with it. Until
 * that reading has data the form stays disabled.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { lostWithout, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { ReportForm } from '../ReportForm';
import { insertDriverAppendFraud, selectFraudReportDetailById } from './api';
import { REPLY_ROWS } from './formRows';
import { replyBody } from './rules';
import type { FraudReportDetail, ReplyValues } from './types';

/**
 * Lets `replyBody` be called with a detail at all times. A reply built from it would list the new
 * files alone and so drop the stored ones, which is why the form is disabled meanwhile.
 */
const NOT_LOADED: FraudReportDetail = {};

export default function FraudReportContactScreen({ navigation, route }: ScreenProps<'FraudReportContact'>) {
  const id = route.params.fraudReportId;
  // With `refresh: false` the list's focus handler leaves its rows as they are.
  const backToList = () => navigation.navigate('FraudReportRecords', { refresh: false });

  const stored = useLookUp(selectFraudReportDetailById, { id }, { fillsForm: true });
  const detail = stored.data ?? NOT_LOADED;

  return (
    <ScreenRoot title="联系审计监察部" backFun={backToList}>
      <LoadAgain lookUps={[lostWithout(stored.data, stored)]} />
      <ReportForm
        data={REPLY_ROWS}
        disabled={!stored.data}
        toBody={(values: ReplyValues) => replyBody(detail, values)}
        send={insertDriverAppendFraud}
        sending={{
          // Not the look-up's own reading: an answer without data would close the form over what he has written.
          mark: itsFiles(() => selectFraudReportDetailById({ id })),
          about: id,
          onDone: backToList,
        }}
      />
    </ScreenRoot>
  );
}
