/*
 * Shows the fuel report form in a modal page, which counts as loading while the look-up of the
 * report by the route's id is pending.
 */
import { ScreenRoot } from '@/components/ScreenRoot';
import { isPending } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useStoredReport } from '../report/useStoredReport';
import { CostForms } from './CostForms';

export default function AddOilDetailScreen({ route }: ScreenProps<'AddOilDetail'>) {
  const stored = useStoredReport(route.params.id);
  return (
    <ScreenRoot pageType="modal" loading={isPending(stored)}>
      <CostForms stored={stored} {...route.params} />
    </ScreenRoot>
  );
}
