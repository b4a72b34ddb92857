/*
 * Prepares a vehicle check and sends its answers. The looked-up items and the safety answer shape
 * one questionnaire, which serves both the form and the records built on submit, so questions and
 * answers stay matched. On submit, prepare settles the trailer bindings, reads the form, locates
 * the phone and asks for the current order, in that order; a failure in one of the first three
 * leaves it without sections. A service check uses the maintenance task's car and an empty order
 * instead.
 */
import { useRef, useState } from 'react';
import { isPending, preferAnswers, useLookUp } from '@/core/hooks/useLookUp';
import { useUser } from '@/core/hooks/useUser';
import { useMapWithCache } from '@/core/location/useMapWithCache';
import { goBackFromNaviPage, smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { maintenanceTask } from '@/features/maintenance/tasks/model';
import { selectByOrderId } from '@/features/tasks/api';
import { orderNow } from '@/features/tasks/model';
import { isTrailerUnknown, withBoundTrailers } from '@/features/tasks/rules';
import { useScreenOrder } from '@/features/tasks/shared/withOrder';
import type { Order } from '@/features/tasks/types';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import { checkRecords } from './checkRecords';
import { carCheck } from './model';
import { type CheckValues, questionnaireOf } from './questions';
import { useSendCheck } from './useSendCheck';
import { TOO_FEW_PHOTOS } from './validators';

const TRAILER_UNKNOWN = { title: '车挂信息加载失败', message: '未能获取订单绑定的车挂，请检查网络后重新加载' };

/** Loads what a check asks and sends its answers. A driver's check is always of its order's car. */
export function useCarCheck({ navigation, route }: ScreenProps<'CarCheck'>) {
  // The default replaces only an absent orderId, so the records carry either a text or null; the
  // items query below turns null and the empty text into undefined.
  const { checkType, orderId = null, orderSectionId, from, overlaySource } = route.params;
  const form = useRef<QuickFormHandle<CheckValues>>(null);
  const user = useUser();
  const screenOrder = useScreenOrder();
  const serviceCarId = useModel(maintenanceTask, (state) => state.serviceTaskInfo.carId);
  const { getCurrentLocation } = useMapWithCache();

  const isService = checkType === 'SERVICE_PROVIDER_CHECK';
  // A service check has nothing to do with an order that was left open.
  const order: Order = isService ? {} : screenOrder;
  const carId = isService ? serviceCarId : order.carId;
  const businessType = order.orderType?.name;

  // If dispatch changes the truck meanwhile, the form goes on with its questions, and so with the driver's entries.
  const [begunFor] = useState(order.carId);

  const items = useLookUp(carCheck.getCarCheckItems, {
    carId: (isService ? carId : begunFor) ?? undefined,
    // All of a driver's checks share the dispatch check's items.
    checkType: isService ? checkType : 'DISPATCH_CAR_CHECK',
    orderId: orderId || undefined,
  });
  const safety = useLookUp(carCheck.shouldCheckSafe, { carId: begunFor });
  const bindings = useLookUp(selectByOrderId, isTrailerUnknown(order) ? { id: order.id } : undefined);
  // A service check has no safety section, whatever the answer.
  const lookUps = isService ? [items] : [items, safety];
  const questionnaire = questionnaireOf({
    checkType,
    businessType,
    checkItems: items.data ?? [],
    isCanSafeCheck: Boolean(safety.data),
  });

  // Gives a fix only when it has a city and both coordinates. A coordinate of 0 counts as missing,
  // and a rejected look-up ends in a toast, so the caller has only to test for undefined.
  async function locate() {
    try {
      const fix = await getCurrentLocation();
      if (fix?.city && fix.latitude && fix.longitude) return fix;
      toast.warning('定位信息获取中，等待数秒后再提交');
    } catch {
      toast.warning('定位失败，请检查手机网络及定位功能是否正常');
    }
  }

  function leave() {
    if (from === 'naviPage' || overlaySource === 'native_navi_more') goBackFromNaviPage(navigation);
    else smartGoBack(navigation);
  }

  async function prepare() {
    if (!(await preferAnswers([bindings], TRAILER_UNKNOWN))) return;
    const values = await form.current?.getValues();
    if (!values) {
      // The photos are far above the button, out of sight.
      if (form.current?.getErrors().safeCheckPhoto) toast.warning(`${TOO_FEW_PHOTOS} ↑↑`);
      return;
    }
    // Locating comes after the form has been read, so incomplete answers are reported without
    // waiting for a position.
    const fix = await locate();
    if (!fix) return;
    const { city, latitude: lat, longitude: lon } = fix;
    const checker = { checkerCode: user?.code, checkerName: user?.userName };
    // Car and trailer come from the order as orderNow gives it, not from begunFor. If the form
    // began for car A and the order now names car B, the questions remain those for A while the
    // records name B.
    const checked = isService ? { carId } : await orderNow(order);
    const trailerId = withBoundTrailers(checked, bindings.data).trailerNo;
    const subject = { trailerId, businessType, carId: checked.carId, orderId, orderSectionId, checkType };
    return checkRecords({ ...checker, ...subject, city, lat, lon }, questionnaire, values);
  }

  // The trailer bindings are not among the needs, since prepare deals with them itself; for the
  // same reason they do not count towards busy below.
  const [send, submitting] = useSendCheck({
    params: route.params,
    carId,
    needs: lookUps,
    prepare,
    onDone: leave,
  });
  const submit = () => send().catch(() => toast.error('提交失败，请重试'));

  return { form, questionnaire, lookUps, submit, busy: lookUps.some(isPending) || submitting };
}
