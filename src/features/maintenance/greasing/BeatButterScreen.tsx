/*
 * Shows the greasing reports in three lists by handing the state and loaders of `beatButter` to
 * the shared ReportListPage. Adding opens the submission form without params, and opening a report
 * passes on what identifies it.
 */
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { ReportListPage } from '../reports/ReportListPage';
import { openedReport } from '../reports/rules';
import { beatButter } from './model';

const LOADERS = {
  incomplete: beatButter.getIncompleteButterList,
  finished: beatButter.getFinishedButterList,
  rejected: beatButter.getRejectedButterList,
};
/**
 * Names all three lists, because a sent report may have left one and joined another. The
 * submission form sets `refresh` on its way back, and without it nothing is passed.
 */
const REFRESHED = ['incomplete', 'finished', 'rejected'] as const;

export default function BeatButterScreen({ navigation, route }: ScreenProps<'BeatButter'>) {
  const lists = useModel(beatButter, (state) => state);
  return (
    <ReportListPage
      lazy
      title="打黄油"
      lists={lists}
      rejectedCount={lists.butterRejectedTipNum}
      update={beatButter.update}
      loaders={LOADERS}
      refreshed={route.params?.refresh ? REFRESHED : undefined}
      onAdd={() => navigation.navigate('BeatButterSubmission')}
      onOpen={(report) =>
        navigation.navigate('BeatButterSubmission', {
          ...openedReport(report),
          reportTime: report.reportTime ?? undefined,
        })
      }
      reloadAfterChange={beatButter.reloadAfterChange}
    />
  );
}
