/*
 * Connects the shared report list page to the maintenance model and to the details screen. Adding
 * opens the details with an empty serial number; opening passes the report on and marks it
 * finished when it comes from the finished list.
 */
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { maintenance } from './model';
import { ReportListPage } from './ReportListPage';
import { openedReport } from './rules';

const LOADERS = {
  incomplete: maintenance.getIncompleteMaintainReportList,
  finished: maintenance.getFinishedMaintainReportList,
  rejected: maintenance.getRejectedMaintainReportList,
};
/**
 * Kept outside the component, because the page reloads whenever this reference changes and an
 * array made in each render would reload without end.
 */
const REFRESHED = ['incomplete'] as const;

export default function MaintenanceScreen({ navigation, route }: ScreenProps<'Maintenance'>) {
  const lists = useModel(maintenance, (state) => state);
  return (
    <ReportListPage
      title="维修保养"
      lists={lists}
      rejectedCount={lists.rejectedTipNum}
      update={maintenance.update}
      loaders={LOADERS}
      refreshed={route.params?.refresh ? REFRESHED : undefined}
      onAdd={() => navigation.navigate('MaintenanceDetails', { serialNo: '' })}
      onOpen={(report, list) =>
        navigation.navigate('MaintenanceDetails', { ...openedReport(report), isFinished: list === 'finished' })
      }
      needsItems
      reloadAfterChange={maintenance.reloadAfterChange}
    />
  );
}
