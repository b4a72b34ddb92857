/*
 * Drives the screen on which a tractor and a trailer are confirmed one after the other and then
 * bound to a leg. The shown vehicle passes through goNextOrBind, which checks photos and
 * inventory, then nextStep, which stores it in picks and either scans the other vehicle or calls
 * bind. bind lets planBind decide and sends the changes. Rendered state covers what is on display,
 * while picks and the due inventory live in refs, because later steps of the same press read them.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { askToConfirm, showAlert } from '@/core/alerts';
import { modifyOrderInfo } from '@/core/api/orderModify';
import { WHETHER_NO_KEY } from '@/core/enums';
import { messageOf } from '@/core/errorMessage';
import { useEvent } from '@/core/hooks/useEvent';
import { useLookUps } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf } from '@/core/http/envelope';
import { smartGoBack } from '@/core/navigation/goBack';
import { useOnShownAgain } from '@/core/navigation/shownAgain';
import type { ScreenProps } from '@/core/navigation/types';
import { useUploadScope } from '@/core/send/UploadBoundary';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { checkCarTrailerInventory } from '@/features/inventory/check/model';
import { mineTask, reloadOrder } from '@/features/tasks/model';
import {
  isInventoryDue,
  isSameOrder,
  isTrailerNumber,
  isTrailerUnknown,
  withBoundTrailers,
} from '@/features/tasks/rules';
import { certificateWarningQuery } from '@/features/tasks/shared/certificateWarningQuery';
import { useScreenOrder } from '@/features/tasks/shared/withOrder';
import { toast } from '@/platform/toast';
import { selectLatestTrailerBatteryWarnStatus } from './api';
import { bindLegOf, isMismatched, type Picks, planBind, RIGID_LENGTH, rigidTruckQuestion } from './rules';
import { useNextScan } from './useNextScan';
import { usePlatePhotoRequired, useTractorLength } from './useVehicleFacts';

/**
 * Without a plate nothing is asked and no warning follows. Number() lets a key that arrives as
 * text match as well.
 */
async function checkBatteryWarn(licensePlate: string | undefined) {
  if (!licensePlate) return false;
  return Number(dataOf(await selectLatestTrailerBatteryWarnStatus({ licensePlate }))) === WHETHER_NO_KEY;
}

/** Confirms one vehicle after the other, and binds them to the open order's leg. */
export function useTrailerBind(
  { navigation, route: { params } }: ScreenProps<'TrailerBind'>,
  promptInventory: () => void,
) {
  const order = useScreenOrder();
  const bindings = useLookUps(mineTask.selectByOrderId)({ id: order.id });
  // The store may hold the costs of another order, whose binding must not pass for this one's.
  // This value serves only while the look-up gives no first entry.
  const bound = useModel(mineTask, (state) =>
    isSameOrder(state.costInfo.id, order.id) ? state.PDABindInfo[0] : undefined,
  );
  const leg = bindLegOf(
    isTrailerUnknown(order) ? withBoundTrailers(order, bindings.data) : order,
    bindings.data?.[0] ?? bound,
    params,
  );

  const [shown, setShown] = useState(params.scanResult);
  const [isSecondVehicle, setSecondVehicle] = useState(false);
  // Each update replaces the whole object: setting the hint drops any photo, and setting a photo
  // drops the hint.
  const [evidence, setEvidence] = useState<{ photo?: string; hint?: boolean }>({});
  const [binding, setBinding] = useState(false);
  const [batteryWarning, setBatteryWarning] = useState(false);
  const uploads = useUploadScope();
  // The object is changed in place and causes no render. bind can therefore read a vehicle that
  // nextStep stored a moment before.
  const picks = useRef<Picks>({}).current;
  const dueInventoryId = useRef<number | string>(undefined);

  // This follows the vehicle the screen was opened with, so a second scan does not change the
  // warning.
  const certificates = useQuery(certificateWarningQuery(params.scanResult.data));
  const { isRequired: isPlatePhotoRequired, lookUp: photoDemand } = usePlatePhotoRequired(shown.data, order.id);
  const { length: tractorLength, lookUp: tractor } = useTractorLength(shown, () => {
    // A clash is possible only if a trailer was confirmed before the tractor. This alert merely
    // informs; planBind raises the same question again before anything is sent.
    if (picks.trailer) showAlert(rigidTruckQuestion(shown.data, picks.trailer.data));
  });
  // The evidence belongs to the previous vehicle and goes with it. The second-vehicle flag is
  // never reset, so from here on each confirmation leads to bind.
  const { scan, photographPlate, checkingScan } = useNextScan(navigation, leg, (vehicle) => {
    setShown(vehicle);
    setSecondVehicle(true);
    setEvidence({});
  });

  useOnShownAgain(bindings.refresh);
  const readBindings = useEvent(bindings.reload);
  // A photo and a due inventory found for the earlier order object do not carry over to a new one,
  // and the bindings are read again.
  useEffect(() => {
    setEvidence({});
    dueInventoryId.current = undefined;
    if (order.id) void readBindings();
  }, [order, readBindings]);

  const isCarHead = !isTrailerNumber(shown.data);
  const mismatched = isMismatched(shown.data, leg, isPlatePhotoRequired);
  // A 9.6 tractor, or a run that needs no trailer, goes to bind from the first vehicle; otherwise
  // the first press leads to a scan and the second to bind.
  const isBindStep = isSecondVehicle || (isCarHead && tractorLength === RIGID_LENGTH) || leg.needsNoTrailer;
  // The dock's bindings matter only where the stop's slot, or without one the order, names no trailer of its own.
  const trailerLookUps =
    (leg.startStop?.trailerNoField || isTrailerUnknown(order)) && !leg.expectedTrailerNo
      ? [photoDemand, bindings]
      : [photoDemand];

  function leave() {
    // This may run after a wait, when the driver is already on another screen, which must not be
    // closed in place of this one.
    if (navigation.isFocused()) smartGoBack(navigation);
  }

  function scanOtherVehicle() {
    scan(isCarHead ? 'HANGING' : 'HEAD');
    setEvidence({});
  }

  const [send] = useSend(modifyOrderInfo, {
    about: [order.id, leg.orderSectionId],
    reread: () => reloadOrder({ orderId: order.id }),
    tell: '绑定成功',
    // A battery warning keeps the screen open until finishBatteryWarn; otherwise it closes at
    // once.
    async onDone() {
      if (await checkBatteryWarn(picks.trailer?.data)) setBatteryWarning(true);
      else leave();
    },
  });

  async function bind() {
    const plan = planBind(picks, tractorLength, leg);
    if (plan.kind === 'refuse') return toast.error(plan.message);
    if (plan.kind === 'scanTractor') {
      // On a run without a trailer, a trailer scanned first is forgotten, so planBind will not ask
      // about it once the tractor is there.
      if (leg.needsNoTrailer) picks.trailer = undefined;
      return scanOtherVehicle();
    }
    if (plan.question && !(await askToConfirm(plan.question))) return;
    setBinding(true);
    // After success binding stays true. This keeps further presses out while the screen is on its
    // way to closing.
    if ((await send(plan.changes)) !== 'done') setBinding(false);
  }

  // goNextOrBind calls this when no inventory is due. It is also returned by itself, since
  // promptInventory ends the press without it.
  const [nextStep, stepping] = useSingleFlight(async () => {
    // Since the press the photo may have been taken anew, or dropped with a reload of the order.
    if (uploads.refuses()) return;
    if (mismatched && !evidence.photo) return setEvidence({ hint: true });
    picks[isCarHead ? 'tractor' : 'trailer'] = { ...shown, photo: evidence.photo };
    if (isBindStep) await bind();
    else scanOtherVehicle();
  });

  const [goNextOrBind, checking] = useSingleFlight(async () => {
    if (binding) return;
    if (mismatched && !evidence.photo) return setEvidence({ hint: true });
    // setShown is passed instead of the take used for scans: the vehicle is the same one with a
    // photo added, so its evidence and its place in the sequence stay. The driver then has to
    // press again.
    if (isPlatePhotoRequired && !shown.trailerIdPhoto) return photographPlate(shown, setShown);
    try {
      const { data } = await checkCarTrailerInventory.checkCarTrailer({ carTrailerIdList: [shown.data] });
      const inventory = data?.[0];
      dueInventoryId.current = isInventoryDue(inventory) ? inventory.id : undefined;
    } catch (error) {
      // A failed inventory check stops the press, so no vehicle is confirmed without an answer.
      return toast.error(messageOf(error));
    }
    // The check takes time, and neither a prompt nor a scan may start once the driver has left the
    // screen.
    if (!navigation.isFocused()) return;
    if (dueInventoryId.current) promptInventory();
    else await nextStep();
  });

  return {
    leg,
    number: shown.data,
    isCarHead,
    isBindStep,
    mismatched: mismatched && !binding,
    /** The shown vehicle's look-ups have answered. */
    isReady: isCarHead ? Boolean(tractorLength) : trailerLookUps.every(({ status }) => status === 'answered'),
    lookUps: isCarHead ? [tractor] : trailerLookUps,
    evidence,
    setPhoto: (photo?: string) => setEvidence({ photo }),
    warning: certificates.data?.warnMessage,
    // Once bound, the screen stays for the battery's state.
    loading: checkingScan || checking || stepping || certificates.isLoading || (binding && !batteryWarning),
    goNextOrBind,
    nextStep,
    leave,
    takeInventory: () => navigation.navigate('CheckCarTrailerInventory', { idFromRoute: dueInventoryId.current }),
    batteryWarning,
    finishBatteryWarn() {
      setBatteryWarning(false);
      leave();
    },
  };
}
