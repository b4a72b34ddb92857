import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { useStoredReport } from '../report/useStoredReport';
import { CostForms } from './CostForms';

export default function AddOilDetailScreen({ route }: ScreenProps<'AddOilDetail'>) {
  const stored = useStoredReport(route.params.id);
  return (
    <ScreenRoot pageType="modal">
      <CostForms stored={stored} {...route.params} />
    </ScreenRoot>
  );
}
