/*
 * Joins the stored report and the enum look-up that a report form needs into one loading flag, so
 * that a host screen can wait on a single value.
 */
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { isPending } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { useOwnLoading } from '@/core/store/hooks';
import { REPORT_ENUM_CODES } from './rules';
import type { ReportId } from './types';
import { useStoredReport } from './useStoredReport';

/** Loads what a screen that hosts the driver's report form needs. */
export function useReportScreen(id: ReportId | undefined) {
  const enums = useEnumLookUp(REPORT_ENUM_CODES);
  const stored = useStoredReport(id);
  const loadingChoices = useOwnLoading(basicData, 'selectEnumsByCode', 'selectEffectByName');
  // The flag also stays up while either of the two basicData effects named above is running, even
  // once the report has arrived.
  return { stored, enums, loading: isPending(stored) || loadingChoices };
}
