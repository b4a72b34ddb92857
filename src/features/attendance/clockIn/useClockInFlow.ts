import { useState } from 'react';
import { askToConfirm } from '@/core/alerts';
import { type Awaiting, reloadLost } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { type Answer, dataOf, isSuccess } from '@/core/http/envelope';
import { useMap } from '@/core/location/useMap';
import { requestImagePermission } from '@/core/permissions';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { currentSession } from '@/core/store/session';
import { toast } from '@/platform/toast';
import { AFTER_SEND, driverAttendance } from '../model';
import { loadRecords } from '../records/useRecords';
import { clockStateOf } from '../state';
import type { AttendanceRange, ClockInBody, ClockType } from '../types';
import type { CameraModalProps } from './CameraModal';
import { CLOCK_KINDS } from './kinds';
import { earlyReturnQuestion, jobTypeQuestion } from './rules';

const agrees = async (question: string | null) => question === null || askToConfirm(question);

/** Fixed at the press: an upload can outlast the showing that found the range, and even the sign-in. */
interface PendingClockIn {
  applyType: ClockType;
  range: AttendanceRange;
  session: ReturnType<typeof currentSession>;
}

const pendingOf = (applyType: ClockType): PendingClockIn => ({
  applyType,
  range: clockStateOf(driverAttendance.getState(), applyType).range,
  session: currentSession(),
});

interface ClockIn {
  applyType: ClockType;
  body: ClockInBody;
}

async function clockIn({ applyType, body }: ClockIn) {
  const answer = await CLOCK_KINDS[applyType].insert(body);
  if (isSuccess(answer)) driverAttendance.updateClock({ applyType, message: answer.message ?? '' });
  return answer;
}

/** What the server has of today's clock-in, which is nobody's but the driver's. */
async function readClockIn({ applyType }: ClockIn): Promise<Answer<{ time?: string | null }>> {
  void loadRecords(applyType, AFTER_SEND);
  const answer = await driverAttendance.rereadClockIn({ applyType });
  return answer && { ...answer, data: { time: answer.data } };
}

/** From the press on a clock-in button, through its two questions and the photo, to the call. */
export function useClockInFlow(jobType: Awaiting) {
  const { getCurrentLocationPromise } = useMap('addressIfAny');
  const [pending, setPending] = useState(() => pendingOf('ATTENDANCE'));
  const [visible, setVisible] = useState(false);
  const hide = () => setVisible(false);

  async function prepare({ applyType, range, session, annex1Id }: PendingClockIn & { annex1Id: string }) {
    // The photo of a camera that he closed can arrive after he has clocked in with another.
    const { time, isLost } = clockStateOf(driverAttendance.getState(), applyType);
    if (time || (isLost && dataOf(await driverAttendance.rereadClockIn({ applyType })))) return undefined;
    // A cancelled request gives no fix and the clock-in goes without an address; a failed one ends it.
    const fix = await getCurrentLocationPromise().catch(() => null);
    if (fix === null || session !== currentSession()) return undefined;
    const body = { annex1Id, applyLocationCode: range.code || undefined, applyAddress: fix?.address || undefined };
    return { applyType, body };
  }

  const [send, , isSending] = useSend(clockIn, {
    prepare,
    record: ({ applyType }) => applyType,
    reread: readClockIn,
    // The button works only while there is no time for today.
    mark: itsChange(readClockIn, {}, ({ time }) => Boolean(time), { isReplaced: false }),
    entriesOf: ({ applyType }) => applyType,
  });

  const isClockingIn = (applyType: ClockType) => isSending({ ...pendingOf(applyType), annex1Id: '' });

  const [onPress] = useSingleFlight(async (pressed: ClockType) => {
    if (isClockingIn(pressed)) return toast.info('正在打卡，请稍候');
    // It only decides a question, which must not bar a clock-in; the answer has until the photo is taken.
    reloadLost([jobType]);
    setPending(pendingOf(pressed));
    if (!(await agrees(earlyReturnQuestion(driverAttendance.getState().attendanceStatusEnum)))) return;
    await requestImagePermission();
    setVisible(true);
  });

  const camera: CameraModalProps = {
    visible,
    async preConfirmCheck() {
      const agreed = await agrees(jobTypeQuestion(pending.applyType, driverAttendance.getState().driverJobTypeKey));
      if (!agreed) hide();
      return agreed;
    },
    onUploadSuccess: ({ id }) => void send({ ...pending, annex1Id: id }),
    onCancel: hide,
    onFinally: hide,
  };

  return { onPress, isClockingIn, camera };
}
