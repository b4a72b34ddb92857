/*
 * Turns a press on a leg's button into the screen that records its departure or arrival. Grey
 * buttons open that screen directly; others ask first, and cancelling changes nothing. Both ways
 * run through the same `open`, which hands the order to `holdOrder` before it navigates.
 */
import dayjs from 'dayjs';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { alert } from '@/platform/alert';
import { holdOrder } from '../model';
import type { Order, SectionPojo } from '../types';
import { getTrailerId, type LegButton, offScheduleText } from './rules';

/** Opens the departure and arrival steps of a leg, after a question unless they are done. */
export function useLegSteps(order: Order, section: SectionPojo, isView: boolean) {
  const navigation = useAppNavigation();
  const leg = { orderId: order.id ?? '', orderSectionId: section.orderSectionId, isView, orderType: order.orderType };

  function changeTransStatus({ grey }: LegButton, title: string, message: string, navigate: () => void) {
    const open = () => {
      holdOrder(order);
      navigate();
    };
    if (grey) open();
    else
      alert({
        title,
        message,
        buttons: [
          { text: '取消', style: 'cancel' },
          { text: '确认', onPress: open },
        ],
      });
  }

  // The time is taken at the press, not at render, so the question states the delay as it is then.
  // With a plan of 08:30, a press at 10:40 reports 2 hours, one at 10:20 leaves the message empty.
  return {
    depart: (button: LegButton) =>
      changeTransStatus(button, '确认发车？', offScheduleText(order, section.planDepartTime, dayjs()), () =>
        navigation.navigate('DepartureConfirmation', {
          ...leg,
          trailerId: getTrailerId(order, section),
          intermediateSiteFlag: button.intermediateSiteFlag,
        }),
      ),
    arrive: (button: LegButton) =>
      changeTransStatus(button, '确认到达？', '', () =>
        navigation.navigate('ArrivalConfirmation', { ...leg, intermediateSiteFlag: button.intermediateSiteFlag }),
      ),
  };
}
