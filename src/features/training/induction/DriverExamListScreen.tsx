/*
 * Shows the exam list as a screen of its own and holds `isInit` at false in the `driverExam` model
 * from mount to unmount.
 */
import { useEffect } from 'react';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ExamList } from './ExamList';
import { driverExam } from './model';

export default function DriverExamListScreen() {
  useEffect(() => {
    driverExam.update({ isInit: false });
    return () => driverExam.update({ isInit: true });
  }, []);

  return (
    <ScreenRoot title="考试培训">
      <ExamList />
    </ScreenRoot>
  );
}
