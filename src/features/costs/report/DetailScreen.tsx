/*
 * Shows one stored report in a modal for viewing: the route's id goes to useReportScreen, and
 * canUpdate false makes CostApplyScreen's form a view without its submit button.
 */
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { CostApplyScreen } from './form/CostApplyScreen';
import { useReportScreen } from './useReportScreen';

export default function DetailScreen({ route }: ScreenProps<'IncidentReportingDetail'>) {
  const { stored, enums, loading } = useReportScreen(route.params.id);
  return (
    <ScreenRoot pageType="modal" loading={loading}>
      <CostApplyScreen canUpdate={false} stored={stored} enums={enums} />
    </ScreenRoot>
  );
}
