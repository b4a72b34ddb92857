import { useEnums } from '@/core/hooks/useEnums';
import { basicData } from '@/core/models/basicData';
import { useLoading } from '@/core/store/hooks';
import { costApply } from './model';
import { REPORT_ENUM_CODES } from './rules';
import type { ReportId } from './types';
import { useStoredReport } from './useStoredReport';

/** Loads what a screen that hosts the driver's report form needs. */
export function useReportScreen(id: ReportId | undefined, options?: { withViolation: boolean }) {
  useEnums(REPORT_ENUM_CODES);
  const stored = useStoredReport(id, options);
  const loadingReport = useLoading(costApply, 'selectId');
  const loadingChoices = useLoading(basicData, 'selectEnumsByCode', 'selectEffectByName');
  return { stored, loading: loadingReport || loadingChoices };
}
