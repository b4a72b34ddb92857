import { useEffect, useState } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { type Awaiting, lostIf } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useReadAgain } from '@/core/send/useReadAgain';
import { useLoading, useModel, useOwnLoading } from '@/core/store/hooks';
import { QuickForm, type QuickFormButton } from '@/forms/QuickForm';
import { costApply } from '../report/model';
import type { CostApplyRecord, ReportId } from '../report/types';
import { CarIdConfirmDrawer } from './CarIdConfirmDrawer';
import { confirmationRows } from './confirmationRows';
import { SearchCarIdDrawer } from './SearchCarIdDrawer';

export default function DriverConfitmScreen({ route: { params } }: ScreenProps<'DriverConfitmDetail'>) {
  const load = useReadAgain(async () => {
    if (params.id) await costApply.dirverConfirmSelectId({ id: params.id });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each opening of the report reads it
  useEffect(() => void load(), [params, load]);
  const isLost = useModel(costApply, (state) => state.isConfirmInfoLost);
  const held = useModel(costApply, (state) => state.confirmInfo);
  const report = isReport(held, params.id) ? held : {};
  // A push message can bring another report to the open screen; the plate chosen for the last one must not stay.
  return <DriverConfitmForm key={report.id} report={report} reportLoad={lostIf(isLost, load)} />;
}

const isReport = (report: CostApplyRecord, id?: ReportId) => String(report.id) === String(id);

function DriverConfitmForm({ report, reportLoad }: { report: CostApplyRecord; reportLoad: Awaiting }) {
  const navigation = useAppNavigation();
  const loading = useLoading(costApply, 'dirverConfirmSelectId');
  const isSending = useOwnLoading(costApply, 'driverConfirm');
  const isShown = useMounted();
  const scannedPlate = report.carId ?? '';
  const [plate, setPlate] = useState(scannedPlate);
  const [isConfirming, setConfirming] = useState(false);
  const [isSearching, setSearching] = useState(false);

  function beginConfirming() {
    setPlate(scannedPlate);
    setConfirming(true);
  }

  function sign() {
    const callbackId = registerNavigationCallback(() => {
      if (isShown.current && navigation.isFocused()) smartGoBack(navigation);
    });
    navigation.navigate('WriteName', { driverAlterCarId: plate === scannedPlate ? null : plate, callbackId });
  }

  const button: QuickFormButton =
    report.auditStatus?.name === 'AUDITSTATUS_ALREADY'
      ? { label: '已确认', disable: true }
      : { label: '去确认', type: 'primary', hide: !report.id, onPress: beginConfirming };

  return (
    <>
      <FloatTemplateLayout title="集中加油确认" loading={loading || isSending}>
        <LoadAgain lookUps={loading ? [] : [reportLoad]} />
        <QuickForm data={confirmationRows(report)} buttons={[button]} />
      </FloatTemplateLayout>
      <CarIdConfirmDrawer
        isOpen={isConfirming}
        plate={plate}
        onChangePlate={() => setSearching(true)}
        onConfirm={sign}
        onClose={() => setConfirming(false)}
      />
      <SearchCarIdDrawer isOpen={isSearching} onChoose={setPlate} onClose={() => setSearching(false)} />
    </>
  );
}
