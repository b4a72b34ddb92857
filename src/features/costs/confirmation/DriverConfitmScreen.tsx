/*
 * Lets a driver confirm a refuelling report: look it up, check the plate, sign. The button opens
 * the plate drawer, from which the search drawer can replace the plate, and confirming there moves
 * on to the WriteName screen with the report's id and any changed plate. The confirmation is not
 * sent from here; this screen watches the driverConfirm effect for its loading state and goes back
 * when the callback is run.
 */
import { useState } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { registerNavigationCallback } from '@/core/navigation/callbacks';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useOwnLoading } from '@/core/store/hooks';
import { QuickForm, type QuickFormButton } from '@/forms/QuickForm';
import { costApply } from '../report/model';
import type { ReportId } from '../report/types';
import { CarIdConfirmDrawer } from './CarIdConfirmDrawer';
import { confirmationRows } from './confirmationRows';
import { SearchCarIdDrawer } from './SearchCarIdDrawer';

/** Another refuelling begins anew: the plate chosen for the last one must not stay. */
export default function DriverConfitmScreen({ route: { params } }: ScreenProps<'DriverConfitmDetail'>) {
  return <DriverConfitmForm key={params.id} id={params.id} />;
}

function DriverConfitmForm({ id }: { id?: ReportId }) {
  const navigation = useAppNavigation();
  // Not held in the store: a message can open a second confirmation over this one.
  const confirmInfo = useLookUp(costApply.dirverConfirmSelectId, id ? { id } : undefined);
  // An empty report stands in until the lookup answers, so the fields below are undefined and the
  // button stays hidden for want of an id.
  const report = confirmInfo.data ?? {};
  const isSending = useOwnLoading(costApply, 'driverConfirm');
  const isShown = useMounted();
  const scannedPlate = report.carId ?? '';
  const [plate, setPlate] = useState('');
  const [isConfirming, setConfirming] = useState(false);
  const [isSearching, setSearching] = useState(false);

  function beginConfirming() {
    // Starts from the report's plate at each opening, which drops a plate picked before the drawer
    // was last closed.
    setPlate(scannedPlate);
    setConfirming(true);
  }

  function sign() {
    const callbackId = registerNavigationCallback(() => {
      // The callback can outlive this screen or run while another covers it; going back then would
      // close the wrong one.
      if (isShown.current && navigation.isFocused()) smartGoBack(navigation);
    });
    // The plate is sent only if it differs from the report's. Picking another and then the first
    // one again sends null, as if nothing had been changed.
    navigation.navigate('WriteName', {
      id: report.id,
      driverAlterCarId: plate === scannedPlate ? null : plate,
      callbackId,
    });
  }

  const isConfirmed = report.auditStatus?.name === 'AUDITSTATUS_ALREADY';
  // A confirmed report keeps a disabled button as a sign of its state, and the same flag forces
  // the plate drawer shut.
  const button: QuickFormButton = isConfirmed
    ? { label: '已确认', disable: true }
    : { label: '去确认', type: 'primary', hide: !report.id, onPress: beginConfirming };

  return (
    <>
      <FloatTemplateLayout title="集中加油确认" loading={isPending(confirmInfo) || isSending}>
        <LoadAgain lookUps={[confirmInfo]} />
        <QuickForm key={report.id} data={confirmationRows(report)} buttons={[button]} />
      </FloatTemplateLayout>
      <CarIdConfirmDrawer
        // A signature whose answer was lost may have arrived.
        isOpen={isConfirming && !isConfirmed}
        plate={plate}
        onChangePlate={() => setSearching(true)}
        onConfirm={sign}
        onClose={() => setConfirming(false)}
      />
      <SearchCarIdDrawer isOpen={isSearching} onChoose={setPlate} onClose={() => setSearching(false)} />
    </>
  );
}
