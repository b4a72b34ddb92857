import { useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { showAlert } from '@/core/alerts';
import { useMounted } from '@/core/hooks/useMounted';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useModel } from '@/core/store/hooks';
import { QuickForm } from '@/forms/QuickForm';
import { useForm } from '@/forms/useForm';
import { dayText } from '../days';
import { driverAttendance } from '../model';
import { useRecords } from '../records/useRecords';
import type { DateHints, MakeUpType } from '../types';
import { useRowKeys } from '../useRowKeys';
import { dayName, formItems } from './formItems';

const MAX_DAYS = 20;
const EFFECTS = { ADD_ATTENDANCE: 'insertClockAfter', ADD_MOVE_TRAILER: 'insertMoveTrailerAfter' } as const;

interface MakeUpValues {
  [day: `addCardDate${number}`]: Date | '';
  reason: string;
}

const setHints = (addDateHintErrors: DateHints) => driverAttendance.update({ addDateHintErrors });

function MakeUpForm({ applyType, onAccepted }: { applyType: MakeUpType; onAccepted: () => void }) {
  const { control, formState, trigger, handleSubmit } = useForm<MakeUpValues>();
  const rows = useRowKeys(MAX_DAYS);
  const hints = useModel(driverAttendance, (state) => state.addDateHintErrors);
  const mounted = useMounted();
  useMount(() => () => setHints({}));

  const [submit, loading] = useSingleFlight(
    handleSubmit(async (values) => {
      const addCardDate = rows.keys.map((key) => dayText(values[dayName(key)]));
      if (new Set(addCardDate).size < addCardDate.length) return showAlert('选择的日期有重复');
      const answer = await driverAttendance[EFFECTS[applyType]]({ addCardDate, reason: values.reason });
      // Objections name the rows of this form, not those of one opened since.
      if (answer && mounted.current) setHints(answer.data ?? {});
      // Any data at all means that the back end has objections.
      if (answer && answer.data == null) onAccepted();
    }),
  );

  return (
    <QuickForm<MakeUpValues>
      datas={formItems(rows, hints, setHints)}
      control={control}
      errors={formState.errors}
      trigger={trigger}
      buttons={[{ label: '提交', type: 'primary', loading, disabled: loading, onPress: submit }]}
    />
  );
}

/** The make-up application of either kind. An accepted one is followed by a fresh form. */
export function AttendanceAfterTabView({ applyType }: { applyType: MakeUpType }) {
  const [round, setRound] = useState(0);
  const reloadRecords = useRecords(applyType);
  const onAccepted = () => {
    reloadRecords();
    setRound(round + 1);
  };
  return <MakeUpForm key={round} applyType={applyType} onAccepted={onAccepted} />;
}
