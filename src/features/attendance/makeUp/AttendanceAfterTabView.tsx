/*
 * Runs the make-up application of either kind, for up to twenty days at a time. On submit the row
 * days become an ordered list of texts, are checked for duplicates, and go through useApplication
 * to the endpoint of the chosen kind. Where the back end objects, its hints are put into the
 * driverAttendance model, and formItems shows each beside its day. The order of rows.keys ties
 * this together, since hints are looked up by a row's position in it.
 */
import { useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { showAlert } from '@/core/alerts';
import { useMounted } from '@/core/hooks/useMounted';
import { type Answer, hasData, NOT_DONE } from '@/core/http/envelope';
import { useModel } from '@/core/store/hooks';
import { QuickForm } from '@/forms/QuickForm';
import { useForm } from '@/forms/useForm';
import { insertClockAfter, insertMoveTrailerAfter } from '../api';
import { dayText } from '../days';
import { driverAttendance } from '../model';
import { useApplication } from '../records/useApplication';
import { useRecords } from '../records/useRecords';
import type { AttendanceRecord, DateHints, MakeUpBody, MakeUpType } from '../types';
import { useRowKeys } from '../useRowKeys';
import { dayName, formItems, type MakeUpValues } from './formItems';

const MAX_DAYS = 20;

/** Any data at all means that the back end has objections. */
const sender = (endpoint: typeof insertClockAfter) => async (body: MakeUpBody) => {
  const answer = await endpoint(body);
  // Spread last, NOT_DONE overrides the answer's own outcome, so the application counts as failed
  // and onFailed receives the hints.
  return hasData(answer) ? { ...answer, ...NOT_DONE } : answer;
};
const SENDERS = { ADD_ATTENDANCE: sender(insertClockAfter), ADD_MOVE_TRAILER: sender(insertMoveTrailerAfter) };

const setHints = (addDateHintErrors: DateHints) => driverAttendance.update({ addDateHintErrors });

interface Props {
  applyType: MakeUpType;
  reload: () => Promise<Answer<AttendanceRecord[]>>;
  onAccepted: () => void;
}

function MakeUpForm({ applyType, ...options }: Props) {
  const { control, formState, trigger, handleSubmit } = useForm<MakeUpValues>();
  const rows = useRowKeys(MAX_DAYS);
  const hints = useModel(driverAttendance, (state) => state.addDateHintErrors);
  const mounted = useMounted();
  // The inner function is the cleanup: hints live in the model and would otherwise show up on the
  // next form's rows.
  useMount(() => () => setHints({}));

  const [apply, loading] = useApplication(SENDERS[applyType], {
    ...options,
    // Objections name the rows of this form, not those of one opened since.
    onFailed: (answer) => answer?.data && mounted.current && setHints(answer.data),
  });

  const submit = handleSubmit(async ({ reason, ...days }) => {
    // Going through rows.keys rather than the values leaves out a day still held for a removed
    // row, and keeps the order that the hints count by.
    const addCardDate = rows.keys.map((key) => dayText(days[dayName(key)]));
    // Compared as day texts, so two times on one day are duplicates: three rows that give a set of
    // two stop here, before anything is sent.
    if (new Set(addCardDate).size < addCardDate.length) showAlert('选择的日期有重复');
    else await apply({ addCardDate, reason });
  });

  return (
    <QuickForm<MakeUpValues>
      datas={formItems(rows, hints, setHints)}
      control={control}
      errors={formState.errors}
      trigger={trigger}
      buttons={[{ label: '提交', type: 'primary', loading, disabled: loading, onPress: () => submit() }]}
    />
  );
}

/** The make-up application of either kind. An accepted one is followed by a fresh form. */
export function AttendanceAfterTabView({ applyType }: { applyType: MakeUpType }) {
  // Counting up changes the key, so React mounts a new form instead of reusing the filled one.
  const [round, setRound] = useState(0);
  const reload = useRecords(applyType);
  return <MakeUpForm key={round} applyType={applyType} reload={reload} onAccepted={() => setRound(round + 1)} />;
}
