import { type RefObject, useEffect, useRef } from 'react';
import { askToConfirm, showAlert } from '@/core/alerts';
import { isLost, preferAnswers, requireAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { smartGoBack } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { hasCompleteInventoryPhotos, slotsFor } from '../photos/slots';
import { checkCarTrailerInventory as model } from './model';
import { buildCheckBody, type CheckValues } from './rules';
import type { Vehicle } from './useVehicle';

const NO_READING = { title: '车牌照片识别失败', message: '未能核对照片中的车牌，请检查网络后重新加载' };

/** Opening the photo screen and submitting, both of which need to know where the driver is. */
export function useCheckActions(form: RefObject<QuickFormHandle<CheckValues> | null>, vehicle: Vehicle) {
  const navigation = useAppNavigation();
  const task = useModel(model, (state) => state.queryInfo);
  const withAddress = useMap();
  const positionOnly = useMap('position');
  const heldAddress = useRef('');
  const { imgId, isUnread } = useModel(model, (state) => state.uploadResult);
  const reading = useLookUp(model.readPlate, imgId && isUnread ? { imgId } : undefined, { fillsForm: true });
  const lookUps = [...vehicle.lookUps, reading];

  /** Null when the look-up has failed, which the driver has then been told; undefined when it was cancelled. */
  const locate = (source: typeof withAddress) => source.getCurrentLocationPromise().catch(() => null);

  const [findAddress] = useSingleFlight(async () => {
    const fix = await locate(withAddress);
    if (fix !== null && !fix?.address) showAlert('当前定位获取失败，请检查手机定位是否开启');
    return fix?.address;
  });

  useEffect(() => {
    if (task.inventoryAddress) return;
    void findAddress().then((address) => {
      if (address) heldAddress.current = address;
    });
  }, [task, findAddress]);

  const [openPhotos] = useSingleFlight(async () => {
    if (!requireAnswers(...vehicle.lookUps.filter(isLost)) || !(await findAddress())) return;
    const values = await form.current?.getValues();
    const carTrailerId = values?.carTrailerId || model.getState().queryInfo.carTrailerId;
    if (navigation.isFocused()) navigation.navigate('InventoryPhotos', { carTrailerId });
  });

  const [save, saving] = useSingleFlight(model.updateInventory);

  async function onSubmit(inventoryAddress: string) {
    // After a wait the model may hold the task of a form that was opened since.
    if (!navigation.isFocused()) return;
    const held = model.getState();
    if (!held.id) return showAlert('未获取到盘点ID，请返回重试');
    const slots = slotsFor(held.queryInfo, vehicle.plate, basicData.getState());
    if (!hasCompleteInventoryPhotos(slots, held.inventoryImgRange)) return showAlert('请补齐全部盘点照片');
    const values = await form.current?.getValues();
    if (!values || !(await preferAnswers([reading], NO_READING))) return;
    const position = await locate(positionOnly);
    if (position === null) return;

    const body = buildCheckBody(values, { ...held, scannedPlate: vehicle.scannedPlate, inventoryAddress, position });
    if ((await save(body)) && navigation.isFocused()) smartGoBack(navigation);
  }

  const [submit] = useSingleFlight(async () => {
    if (!requireAnswers(...vehicle.lookUps)) return;
    const place = task.inventoryAddress || heldAddress.current;
    if (!place) {
      const address = await findAddress();
      return address ? onSubmit(address) : undefined;
    }
    const values = await form.current?.getValues();
    const mustAsk = !vehicle.isChecked && values?.carTrailerId;
    if (!mustAsk || (await askToConfirm('该车已提交盘点，确定重新提交吗？'))) await onSubmit(place);
  });

  return { lookUps, openPhotos, submit, saving, locating: withAddress.loading || positionOnly.loading };
}
