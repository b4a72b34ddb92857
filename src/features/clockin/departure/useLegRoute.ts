/*
 * Reads the standard route of a leg and offers the two actions on it, starting navigation and
 * reporting a fault. The read data feeds useDepartureNavigation and is also returned flat, so
 * RouteActions can use its fields directly. The query runs only for a leg marked internal;
 * otherwise the data stays an empty object.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useLeadingDebounce } from '@/core/hooks/useLeadingDebounce';
import { answeredData, awaitingOf } from '@/core/http/apiQuery';
import { basicData } from '@/core/models/basicData';
import { selectGaodMpid } from '@/features/navigation/api';
import type { AmapMpIdData } from '@/features/navigation/types';
import { useDepartureNavigation } from '@/features/tasks/shared/legNavigation/useDepartureNavigation';
import type { LegSteps } from '../steps/useLegSteps';
import { useRereading } from '../steps/useRereading';

const NAVIGATION_ERROR_TYPES = '88890';
const DEBOUNCE_MS = 2000;

/** The leg's standard route: starting its navigation, and reporting a fault of it. */
export function useLegRoute(
  orderId: string,
  { orderSectionId, order, orderType, internal, stepInfo, drawers, knownOrder }: LegSteps,
) {
  // This becomes true only if knownOrder yields an order with an id.
  const [reporting, setReporting] = useState(false);
  const read = useQuery({
    queryKey: ['selectGaodMpid', { orderId, orderSectionId }],
    // react-query does not accept undefined as data, so an answer without content is stored as an
    // empty object.
    queryFn: async (query): Promise<AmapMpIdData> =>
      answeredData(await selectGaodMpid({ orderId, orderSectionId }), query) ?? {},
    enabled: internal,
    retry: false,
  });
  useRereading(drawers.allClosed, { always: [], afterDrawer: [read] });
  // void keeps the promise from being returned to React, which would take it for a clean-up
  // function.
  useEffect(() => void basicData.selectEnumsByCode({ codes: NAVIGATION_ERROR_TYPES }), []);

  const amapMpIdData = read.data ?? {};
  const { start, loading } = useDepartureNavigation({
    orderId,
    orderSectionId,
    orderType,
    order,
    knownOrder,
    stepInfo,
    amapMpIdData,
  });

  // The route data is spread first, so the fields below win over any of the same name.
  return {
    ...amapMpIdData,
    loading,
    lookUp: awaitingOf(read),
    reporting,
    start: useLeadingDebounce(start, DEBOUNCE_MS),
    report: useLeadingDebounce(async () => setReporting(Boolean((await knownOrder())?.id)), DEBOUNCE_MS),
    endReport: () => setReporting(false),
  };
}

export type LegRoute = ReturnType<typeof useLegRoute>;
