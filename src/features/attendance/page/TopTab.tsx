/*
 * Lays out the attendance page and holds the state that picks its tab. The clock-in flow runs once
 * here and its result is split: the camera part feeds the single camera modal, and the rest goes
 * to whichever clock-in tab is shown. The two lookups and the record reads are handed together to
 * one `LoadAgain`.
 */
import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { HeaderLink } from '@/components/HeaderLink';
import { LoadAgain } from '@/components/LoadAgain';
import { LoadingCover } from '@/components/Loading';
import { color, size } from '@/components/theme';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useTimeout } from '@/core/hooks/useTimeout';
import { CameraModal } from '../clockIn/CameraModal';
import { ClockTabView } from '../clockIn/ClockTabView';
import { useClockInFlow } from '../clockIn/useClockInFlow';
import { BusinessTripTabView } from '../leave/BusinessTripTabView';
import { SickLeaveTabView, WorkInjuryTabView } from '../leave/medicalLeave';
import { driverAttendance } from '../model';
import { RecordList } from '../records/RecordList';
import { useRecordReads } from '../records/useRecordReads';
import { type TabKey, TabRow } from './TabRow';

const OPENING_MS = 1000;

/** The attendance page: five tabs, the chosen one's records, and the camera that both clock-ins share. */
export function TopTab() {
  const [tab, setTab] = useState<TabKey>('first');
  const [ready, setReady] = useState(false);

  const jobType = useLookUp(driverAttendance.getDriverJobType, null);
  const dutyStatus = useLookUp(driverAttendance.queryDriverAttendanceStatus, null);
  const recordReads = useRecordReads();
  const { camera, ...clocking } = useClockInFlow(jobType);
  // The cover goes after this fixed delay, whether or not the lookups have answered. Like the
  // hooks above, this one has to run before the early return below.
  useTimeout(() => setReady(true), OPENING_MS);

  if (!ready) return <LoadingCover />;

  // Elements for all five tabs are made on each render, but only the one placed in the tree
  // mounts. The first and fourth are the same component, so the key on the Fragment below gives
  // each its own state: without it React would keep the instance when switching between them, and
  // code that runs on mount would not run again.
  const contents: Record<TabKey, ReactNode> = {
    first: <ClockTabView applyType="ATTENDANCE" {...clocking} />,
    second: <SickLeaveTabView />,
    third: <BusinessTripTabView />,
    fourth: <ClockTabView applyType="MOVE_TRAILER" {...clocking} />,
    fifth: <WorkInjuryTabView />,
  };

  return (
    <FloatTemplateLayout
      title="人员出勤"
      headerRight={
        <HeaderLink
          label="统计"
          style={styles.statistics}
          onPress={() => driverAttendance.update({ drawVisible: true })}
        />
      }
      headerContent={<TabRow chosen={tab} onChoose={setTab} />}
      extraDom={<RecordList />}
    >
      <LoadAgain lookUps={[jobType, dutyStatus, ...recordReads]} />
      <Fragment key={tab}>{contents[tab]}</Fragment>
      <CameraModal rightButtonText="打卡" {...camera} />
    </FloatTemplateLayout>
  );
}

const styles = StyleSheet.create({ statistics: { fontSize: size.main, color: color.font.textInBg } });
