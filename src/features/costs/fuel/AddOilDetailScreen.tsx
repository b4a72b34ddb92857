import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useStoredReport } from '../report/useStoredReport';
import { CostForms, useSavingFuel } from './CostForms';

export default function AddOilDetailScreen({ route }: ScreenProps<'AddOilDetail'>) {
  const stored = useStoredReport(route.params.id);
  const saving = useSavingFuel();
  return (
    <ScreenRoot pageType="modal" loading={saving}>
      <CostForms stored={stored} {...route.params} />
    </ScreenRoot>
  );
}
