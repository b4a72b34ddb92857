/*
 * Hosts the fuel report form in a floating layout, passing it the look-up's state and the route's
 * parameters; the loading state joins the two named look-ups with either way of saving the report.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import type { ScreenProps } from '@/core/navigation/types';
import { useOwnLoading } from '@/core/store/hooks';
import { costApply } from '../report/model';
import { useStoredReport } from '../report/useStoredReport';
import { CostForms, useSavingFuel } from './CostForms';

export default function AddOilScreen({ route }: ScreenProps<'AddOil'>) {
  const stored = useStoredReport(route.params.id);
  const loading = useOwnLoading(costApply, 'selectId', 'selectServiceRepeatCost');
  const saving = useSavingFuel();
  return (
    <FloatTemplateLayout title="上报加油费" loading={loading || saving}>
      <CostForms stored={stored} {...route.params} />
    </FloatTemplateLayout>
  );
}
