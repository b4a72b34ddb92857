/*
 * Connects the stored report and the fuel price band to the cost form. The outer component reads
 * both and decides between a retry view and the form; the inner one lets useReportForm turn them
 * into rows, handlers and a submit action for BoundForm. A lost report replaces the whole form,
 * whereas lost enums or other look-ups put a retry above it.
 */
import { LoadAgain } from '@/components/LoadAgain';
import type { PriceBounds } from '@/core/api/basicData';
import { isLost, type LookUp, useLookUp } from '@/core/hooks/useLookUp';
import { basicData } from '@/core/models/basicData';
import { useModel } from '@/core/store/hooks';
import { BoundForm } from '../BoundForm';
import { costApply } from '../model';
import type { CostReportForm } from '../types';
import type { CostApplyProps } from './types';
import { useReportForm } from './useReportForm';

/** The form of a cost that the driver paid himself. Its rows follow the chosen cost item. */
export function CostApplyScreen(props: CostApplyProps) {
  const report = useModel(costApply, (state) => state.queryInfo);
  const maxMinNdrcOliPrice = useLookUp(basicData.selectMaxMinNdrcOliPrice, null);
  // This return must stay below the hooks, because React needs them called in the same order on
  // every render.
  if (isLost(props.stored)) return <LoadAgain lookUps={[props.stored]} />;
  // A stored report starts the form afresh when it arrives.
  return <ReportForm key={report.id} report={report} band={maxMinNdrcOliPrice} {...props} />;
}

/**
 * A component of its own so that a changed key can remount it, which discards the state that its
 * hooks hold.
 */
function ReportForm({
  report,
  band,
  ...props
}: CostApplyProps & { report: CostReportForm; band: LookUp<PriceBounds> }) {
  const { form, rows, lookUps, handleIputChange, submit, sending } = useReportForm(report, band, props);
  return (
    <BoundForm
      form={form}
      data={rows}
      isView={!props.canUpdate}
      topExtra={<LoadAgain lookUps={[props.enums, ...lookUps]} />}
      onItemChange={handleIputChange}
      action={{ label: '费用上报', loading: sending, onPress: submit }}
    />
  );
}
