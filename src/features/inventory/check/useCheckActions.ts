/*
 * Gives the inventory form its two actions, opening the photo screen and submitting, along with
 * the look-ups that both depend on. As soon as a task without an address is present, an address is
 * searched for in the background and kept in a ref, which submitting reads later. Submitting goes
 * through `prepare`, which first reads the model and the form and then waits for the plate
 * reading, the place and the position, in that order. Each step that fails returns undefined in
 * place of a body, and `buildCheckBody` runs only at the end.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { askToConfirm, showAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { isLost, preferAnswers, requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { fetchCarTrailerInventoryById, updateInventory } from '../api';
import { carTrailerInventory } from '../list/model';
import { reloadList } from '../modelParts';
import { hasCompleteInventoryPhotos, slotsFor } from '../photos/slots';
import type { VehicleInventoryBody } from '../types';
import { checkCarTrailerInventory as model } from './model';
import { buildCheckBody, type CheckValues } from './rules';
import type { Vehicle } from './useVehicle';

const NO_READING = { title: '车牌照片识别失败', message: '未能核对照片中的车牌，请检查网络后重新加载' };

const sendInventory = (body: VehicleInventoryBody) => updateInventory(body);

/** Opening the photo screen and submitting, both of which need to know where the driver is. */
export function useCheckActions(form: RefObject<QuickFormHandle<CheckValues> | null>, vehicle: Vehicle) {
  const navigation = useAppNavigation();
  const task = useModel(model, (state) => state.queryInfo);
  const withAddress = useMap();
  const positionOnly = useMap('position');
  const heldAddress = useRef('');
  const { imgId, isUnread } = useModel(model, (state) => state.uploadResult);
  // A photo's plate is looked up only while there is an `imgId` still marked unread; in other
  // cases undefined stands for no query.
  const reading = useLookUp(model.readPlate, imgId && isUnread ? { imgId } : undefined, { fillsForm: true });
  const lookUps = [...vehicle.lookUps, reading];

  /** Null when the look-up has failed, which the driver has then been told; undefined when it was cancelled. */
  const locate = (source: typeof withAddress) => source.getCurrentLocationPromise().catch(() => null);

  // Shared by the effect, the photo action and `settlePlace`. A null fix raises no alert here
  // because the driver has already been told, while a cancelled look-up or a fix without an
  // address does. The result is undefined in each of these cases.
  const [findAddress] = useSingleFlight(async () => {
    const fix = await locate(withAddress);
    if (fix !== null && !fix?.address) showAlert('当前定位获取失败，请检查手机定位是否开启');
    return fix?.address;
  });

  // The address goes into a ref, so its arrival causes no render, and an empty answer leaves an
  // earlier address in place.
  useEffect(() => {
    if (task.inventoryAddress) return;
    void findAddress().then((address) => {
      if (address) heldAddress.current = address;
    });
  }, [task, findAddress]);

  // While the vehicle is moving, its look-ups must all be answered. Otherwise only the lost ones
  // are passed on, so a pending check does not hold up the photos.
  const canTakePhotos = useEvent(() =>
    requireAnswers(...(vehicle.isMoving ? vehicle.lookUps : vehicle.lookUps.filter(isLost))),
  );

  const [openPhotos] = useSingleFlight(async () => {
    // Another vehicle may be scanned while the phone looks for its position.
    if (!canTakePhotos() || !(await findAddress()) || !canTakePhotos()) return;
    // The plate in the form wins; the task's own plate serves when the form is gone or its field
    // is empty.
    const values = await form.current?.getValuesWithoutTrigger();
    const carTrailerId = values?.carTrailerId || model.getState().queryInfo.carTrailerId;
    // The waits above give the driver time to go elsewhere, and a screen that has lost the focus
    // must not push another one.
    if (navigation.isFocused()) navigation.navigate('InventoryPhotos', { carTrailerId });
  });

  /** The place of the inventory, unless the driver would rather not send one for a plate that was not accepted. */
  async function settlePlace() {
    // The address stored with the task comes first, then the one found in the background. A new
    // search is made only when both are empty.
    const place = task.inventoryAddress || heldAddress.current;
    if (!place) return findAddress();
    return vehicle.isChecked || (await askToConfirm('该车已提交盘点，确定重新提交吗？')) ? place : undefined;
  }

  async function prepare() {
    // He may leave the form while the phone looks for its position, so all that it holds is read before.
    const held = model.getState();
    // Which photos are due depends on the task, the plate and the basic data, so the slots are
    // worked out afresh for each attempt.
    const slots = slotsFor(held.queryInfo, vehicle.plate, basicData.getState());
    if (!held.id) {
      showAlert('未获取到盘点ID，请返回重试');
    } else if (!hasCompleteInventoryPhotos(slots, held.inventoryImgRange)) {
      showAlert('请补齐全部盘点照片');
    } else {
      const values = await form.current?.getValues();
      if (!values || !(await preferAnswers([reading], NO_READING))) return undefined;
      const inventoryAddress = await settlePlace();
      if (!inventoryAddress) return undefined;
      // A failed look-up gives null and ends the attempt, but a cancelled one gives undefined, and
      // the body is then built without coordinates.
      const position = await locate(positionOnly);
      if (position === null) return undefined;
      return buildCheckBody(values, { ...held, scannedPlate: vehicle.scannedPlate, inventoryAddress, position });
    }
  }

  const [submit, submitting] = useSend(sendInventory, {
    prepare,
    about: task.id,
    needs: vehicle.lookUps,
    reread: () => reloadList(carTrailerInventory),
    mark: itsFiles(({ id }) => fetchCarTrailerInventoryById({ id }), { isReplaced: true }),
    // Leaves out the coordinates, the place and the time, which the driver does not type into the
    // form.
    entriesOf: ({ inventoryLat, inventoryLng, inventoryAddress, inventoryTime, ...entered }) => entered,
    onDone() {
      model.update({ drawVisible: false });
      smartGoBack(navigation);
    },
  });

  return { lookUps, openPhotos, submit, submitting, locating: withAddress.loading || positionOnly.loading };
}
