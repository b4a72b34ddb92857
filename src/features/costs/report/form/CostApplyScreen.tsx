import { useEffect } from 'react';
import { basicData } from '@/core/models/basicData';
import { useLoading, useModel } from '@/core/store/hooks';
import { BoundForm } from '../BoundForm';
import { costApply } from '../model';
import type { CostReportForm } from '../types';
import type { CostApplyProps } from './types';
import { useReportForm } from './useReportForm';

/** The form of a cost that the driver paid himself. Its rows follow the chosen cost item. */
export function CostApplyScreen(props: CostApplyProps) {
  const report = useModel(costApply, (state) => state.queryInfo);
  useEffect(() => {
    basicData.resetState('selectEffectByNameList');
    void basicData.selectMaxMinNdrcOliPrice();
  }, []);
  // A stored report starts the form afresh when it arrives.
  return <ReportForm key={report.id} report={report} {...props} />;
}

function ReportForm({ report, ...props }: CostApplyProps & { report: CostReportForm }) {
  const { form, rows, handleIputChange, submit } = useReportForm(report, props);
  const saving = useLoading(costApply, 'insert', 'updateData');
  return (
    <BoundForm
      form={form}
      data={rows}
      isView={!props.canUpdate}
      onItemChange={handleIputChange}
      action={{ label: '费用上报', loading: saving, onPress: submit }}
    />
  );
}
