/*
 * Reads the order, the step record and the make-up application for one end of a leg, and derives
 * from them the states and actions that its screen needs. The order yields the type and the stop,
 * the step record yields `clockState`, and that state decides whether the scan setting is looked
 * up. The query cache is the shared state: a clock-in is written into the step record there, and
 * rereads replace it. Actions that need the order go through `knownOrder`, which fetches it if it
 * is missing.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useReadOnReturnToApp } from '@/core/hooks/useReadOnReturnToApp';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import { type Answer, SUCCESS } from '@/core/http/envelope';
import { refreshQuery } from '@/core/http/queryClient';
import type { Navigation } from '@/core/navigation/types';
import { selectSectionInfo } from '@/features/tasks/api';
import { holdOrder } from '@/features/tasks/model';
import { isInternalOrder, ORDER_MISSING, sectionOf } from '@/features/tasks/rules';
import { orderQuery } from '@/features/tasks/shared/orderQuery';
import type { Order, SectionStepInfo } from '@/features/tasks/types';
import { toast } from '@/platform/toast';
import { legStop } from '../drawer/legStop';
import { isClockedAt } from '../drawer/timeOfDay';
import type { ClockType } from '../drawer/types';
import { useForceQRScan } from '../drawer/useForceQRScan';
import { selectUpdatePunchStatus } from '../makeUp/api';
import { APP_CARD_STATUS, type MakeUpRecord } from '../makeUp/types';
import { arrivalStates, departureStates } from './rules';
import type { StepScreenParams } from './types';
import { useRereading, useStepDrawers } from './useRereading';

/**
 * What differs between the two ends. `clockedText` names the field that marks an end as clocked,
 * and `clockedTime` the one that is compared with a press. `verdictLifetime` becomes the stale
 * time of the scan setting: none on departure, a minute on arrival.
 */
const ENDS = {
  DEPART_APP: {
    checkType: 'DISPATCH_CAR_CHECK',
    title: '出车检查',
    states: departureStates,
    clockedTime: 'appLeaveTime',
    clockedText: 'appLeaveTimeStr',
    verdictLifetime: 0,
  },
  ARRIVE_APP: {
    checkType: 'RECEIVE_CAR_CHECK',
    title: '收车检查',
    states: arrivalStates,
    clockedTime: 'appArriveTime',
    clockedText: 'appArriveTimeStr',
    verdictLifetime: 60_000,
  },
} as const;

/** What the departure and the arrival screen share: the order, the leg's step record and the clock-in step. */
export function useLegSteps(
  type: ClockType,
  params: StepScreenParams,
  navigation: Pick<Navigation, 'navigate' | 'isFocused'>,
) {
  const { orderId, orderSectionId, intermediateSiteFlag, isView = false } = params;
  const { checkType, title, states, clockedTime, clockedText, verdictLifetime } = ENDS[type];
  const queryClient = useQueryClient();

  const orderRead = useQuery(orderQuery(orderId));
  const order: Order = orderRead.data ?? {};
  // Until the order is read, the type from the parameters serves. If the order then names another,
  // `stepBody` and with it the query key change, and the steps are read anew.
  const orderType = order.orderType ?? params.orderType;
  const internal = isInternalOrder({ orderType });
  const section = sectionOf(order, orderSectionId);
  const { locationCode, stopSeq } = legStop(section, type === 'ARRIVE_APP');

  // These two are not kept between visits: a state from the last one would open a step that is already done.
  const stepBody = { orderSectionId, checkType, businessType: orderType?.name, intermediateSiteFlag };
  // `holdClocked` and the return to the app address the record by this same key, so it must stay
  // the key of the query below.
  const stepKey = ['selectSectionInfo', stepBody];
  const stepRead = useQuery({
    queryKey: stepKey,
    // A query may not resolve to undefined, so an empty answer becomes `{}`, for which all steps
    // read as 'NOT_STARTED'.
    queryFn: async (query): Promise<SectionStepInfo> => answeredData(await selectSectionInfo(stepBody), query) ?? {},
    retry: false,
    gcTime: 0,
  });
  const stop = { orderId, stopSeq, appCardStatus: APP_CARD_STATUS[type] };
  const makeUpRead = useQuery({
    queryKey: ['selectUpdatePunchStatus', stop],
    queryFn: async (query): Promise<MakeUpRecord> => answeredData(await selectUpdatePunchStatus(stop), query) ?? {},
    retry: false,
    enabled: internal && stopSeq !== undefined,
    gcTime: 0,
  });

  const stepInfo = stepRead.data ?? {};
  const clockState = states(stepInfo, intermediateSiteFlag).clockIn;
  const { forceQRScan, lookUp: scanSetting } = useForceQRScan(locationCode, {
    enabled: clockState !== 'ALREADY_FINISHED',
    staleTime: verdictLifetime,
  });

  // The flag is not needed here: it can only trade 'NOT_FINISHED' with 'NOT_STARTED', and neither
  // counts as clocked.
  const isClocked = (info: SectionStepInfo) =>
    states(info).clockIn === 'ALREADY_FINISHED' || Boolean(info[clockedText]);

  /** The clock-in that the driver has been told of stands, also while the steps cannot be read again. */
  const holdClocked = (time: string) =>
    queryClient.setQueryData<SectionStepInfo>(stepKey, (info = {}) =>
      isClocked(info) ? info : { ...info, [clockedText]: time },
    );

  /** Whether the press of that time has clocked this end. Undefined where a colleague may have been first. */
  const isClockedBy = (info: SectionStepInfo, pressedAt: string) =>
    isClocked(info) ? isClockedAt(info[clockedTime], pressedAt) || undefined : false;

  async function rereadSteps(): Promise<Answer<SectionStepInfo>> {
    // `refetch` does not reject by default, and after a failure `data` still holds the earlier
    // record. Without the check on `isError`, that old record would pass for a fresh success.
    const { data, isError } = await stepRead.refetch();
    return isError || !data ? undefined : { code: SUCCESS, data };
  }

  // With `cancelRefetch: false` a read that is already running is joined; by default it is
  // cancelled and started again. The warning is left out if the driver has moved to another screen
  // meanwhile.
  async function rereadOrder(options?: { cancelRefetch: boolean }) {
    const { data } = await orderRead.refetch(options);
    if (!data?.id && navigation.isFocused()) toast.warning(ORDER_MISSING);
    return data;
  }

  /** No step works without the order, so while it is missing each press on a step asks again. */
  const knownOrder = async () => (order.id ? order : rereadOrder({ cancelRefetch: false }));

  async function openCarCheck() {
    const checked = await knownOrder();
    // The wait for the order may outlast the driver's stay on this screen. Without the focus
    // check, the car check would then open over another one.
    if (!checked?.id || !navigation.isFocused()) return;
    holdOrder(checked);
    navigation.navigate('CarCheck', { checkType, orderId, title, orderSectionId });
  }

  const drawers = useStepDrawers(knownOrder);
  useRereading(drawers.allClosed, { always: [orderRead, stepRead], afterDrawer: [makeUpRead] });
  useReadOnReturnToApp(() => {
    refreshQuery(orderQuery(orderId).queryKey);
    refreshQuery(stepKey);
  });

  // `makeUpKnown` tells a stop without an application from one that is not read yet: an empty
  // record leaves `makeUp` undefined but counts as known. Where the order is not internal, that
  // read is disabled, so it counts as known at once.
  return {
    type,
    orderSectionId,
    isView,
    order,
    orderType,
    internal,
    section,
    stepInfo,
    clockState,
    /** The stop's make-up application, if there is one. */
    makeUp: Object.keys(makeUpRead.data ?? {}).length > 0 ? makeUpRead.data : undefined,
    makeUpKnown: !internal || makeUpRead.data !== undefined,
    lookUps: [...[orderRead, stepRead, makeUpRead].map(awaitingOf), scanSetting],
    forceQRScan,
    drawers,
    loading: orderRead.isLoading || stepRead.isLoading,
    rereadSteps,
    isClockedBy,
    holdClocked,
    rereadOrder,
    knownOrder,
    openCarCheck,
  };
}

/**
 * Derived from the hook's result, so a change there reaches the components that take a `leg`.
 */
export type LegSteps = ReturnType<typeof useLegSteps>;
