/*
 * Puts together the attendance page: a form for choosing a stop, buttons for arrival and
 * departure, and the clock records. The state and actions come from `useStopAttendance`. Pressing
 * a button runs its action there, and the arrival drawer is mounted for as long as `arrivingAt`
 * names a stop.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { withOrder } from '@/features/tasks/shared/withOrder';
import { QuickForm } from '@/forms/QuickForm';
import { AttendanceClockInDrawer } from './AttendanceClockInDrawer';
import { stopFormItems } from './formItems';
import { StopClockRecords } from './StopClockRecords';
import { useStopAttendance } from './useStopAttendance';

/** Clocks the departure from, and the arrival at, any stop of the open order. */
function AttendanceScreen() {
  // `arrive` and `depart` are spread into the buttons after the fixed props, so anything they
  // define takes precedence. The form reports a choice as a list of strings, of which the first
  // becomes the stop's number: ["2"] gives 2.
  const { order, lookUps, form, isOpening, chooseStop, arrive, depart, ...arrival } = useStopAttendance();
  return (
    <FloatTemplateLayout
      title="考勤打卡"
      loading={isOpening}
      extraDom={<StopClockRecords />}
      loadingDom={
        arrival.arrivingAt ? (
          <AttendanceClockInDrawer
            orderStopSeq={arrival.arrivingAt}
            punch={arrival.punch}
            onClose={arrival.closeDrawer}
          />
        ) : null
      }
    >
      <LoadAgain lookUps={lookUps} />
      <QuickForm
        ref={form}
        data={stopFormItems(order)}
        onItemChange={(_, [stopSeq]: string[]) => chooseStop(Number(stopSeq))}
        buttons={[
          { label: '到达确认', type: 'primary', freezeTime: 1, ...arrive },
          { label: '发车确认', type: 'primary', freezeTime: 1, ...depart },
        ]}
      />
    </FloatTemplateLayout>
  );
}

/**
 * The wrapper provides the order context that the drawer reads through `useScreenOrder`, so the
 * bare screen is not exported.
 */
export default withOrder(AttendanceScreen, () => ({ title: '考勤打卡' }));
