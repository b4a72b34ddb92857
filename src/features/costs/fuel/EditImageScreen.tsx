/*
 * Lets the photos of a stored fuel report be replaced without opening the rest of it. The report
 * is looked up by the route's id into the `costApply` store, and `PhotoForm` builds its upload
 * rows from there. Saving validates the form, sends the photos with the report's id and then goes
 * back.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { ScreenRoot } from '@/components/ScreenRoot';
import { isLost } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { useForm } from '@/forms/useForm';
import { selectCarCostApplyAppServiceDetail } from '../report/api';
import { BoundForm } from '../report/BoundForm';
import { costApply } from '../report/model';
import type { CostReportForm } from '../report/types';
import { useStoredReport } from '../report/useStoredReport';
import { photoRows } from './photoRows';
import type { FuelPhotos } from './types';

export default function EditImageScreen({ route }: ScreenProps<'AddOilEditImage'>) {
  // Reads through `selectCostInfo` instead of the hook's default look-up; the loading flag below
  // names the same effect.
  const stored = useStoredReport(route.params.id, costApply.selectCostInfo);
  const report = useModel(costApply, (state) => state.queryInfo);
  const loading = useOwnLoading(costApply, 'pictureModify', 'selectCostInfo');
  return (
    <ScreenRoot pageType="modal" title="修改图片" loading={loading}>
      {isLost(stored) ? (
        <LoadAgain lookUps={[stored]} />
      ) : (
        <PhotoForm key={report.id} report={report} loading={loading} />
      )}
    </ScreenRoot>
  );
}

function PhotoForm({ report, loading }: { report: CostReportForm; loading: boolean }) {
  const navigation = useAppNavigation();
  const form = useForm<FuelPhotos>();
  // Pump and receipt photos are always asked for here, the full-tank photo only if the stored
  // report says the tank was filled.
  const rows = photoRows(report, { ofFuel: true, ofFullTank: report.isFull?.name === 'WHETHER_YES' });

  const [save] = useSend(costApply.pictureModify, {
    // Gives undefined instead of a body when a required photo is missing or the report has no id.
    prepare: async () => ((await form.trigger()) && report.id ? { id: report.id, ...form.getValues() } : undefined),
    about: report.id,
    reread: costApply.reloadList,
    mark: itsFiles(({ id }) => selectCarCostApplyAppServiceDetail({ id }), { isReplaced: true }),
    onDone: () => navigation.goBack(),
  });

  return <BoundForm form={form} data={rows} action={{ label: '保存', loading, onPress: save }} />;
}
