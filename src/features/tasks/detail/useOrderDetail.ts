import { useQueries, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { useFocus } from '@/components/hooks/useScreenFocused';
import { quietly } from '@/core/async/quietly';
import { useEvent } from '@/core/hooks/useEvent';
import { useReadOnReturnToApp } from '@/core/hooks/useReadOnReturnToApp';
import { apiQuery } from '@/core/http/apiQuery';
import { selectGaodMpid } from '@/features/navigation/api';
import { NO_ORDER } from '../rules';
import { applyInfoQuery } from '../shared/applyInfoQuery';
import { orderQuery } from '../shared/orderQuery';
import type { Order } from '../types';
import { loadOrderDetail } from './loadOrderDetail';

/** Copies into the cached order the navigation ids that the departure screen fetches for its leg. */
function useCachedNavigationIds(orderId: string, order: Order) {
  const client = useQueryClient();
  const entries = useQueries({
    queries: (order.sectionPojoList ?? []).map(({ orderSectionId }) => ({
      ...apiQuery('selectGaodMpid', selectGaodMpid, { orderId, orderSectionId }),
      enabled: false,
    })),
  });
  const settled = entries.some(({ data }) => data) && !entries.some(({ isFetching }) => isFetching);
  const answers = settled ? JSON.stringify(entries.map(({ data }) => data)) : undefined;

  const copyAnswers = useEvent(() => {
    const sectionPojoList = order.sectionPojoList?.map((section, index) => ({
      ...section,
      amapMpIdData: entries[index]?.data ?? section.amapMpIdData,
    }));
    client.setQueryData(orderQuery(orderId).queryKey, { ...order, sectionPojoList });
  });
  useEffect(() => {
    if (answers) copyAnswers();
  }, [answers, copyAnswers]);
}

/** The shown order and its mileage application, kept fresh while the screen is in view and not `paused`. */
export function useOrderDetail(orderId = '', paused = false) {
  const client = useQueryClient();
  // A page that lies over the app takes no focus: what is beneath stays as it was left.
  const active = useFocus() && orderId !== '' && !paused;
  const {
    data,
    isLoading,
    isFetching,
    refetch: refetchOrder,
  } = useQuery({
    ...orderQuery(orderId),
    queryFn: ({ signal }) => loadOrderDetail(orderId, signal, client.getQueryData(orderQuery(orderId).queryKey)),
    enabled: false,
  });
  // A failed first load is no change of the record, which would ask again at once.
  const order = data?.id ? data : NO_ORDER;
  const { data: applyInfo, refetch: refetchApplyInfo } = useQuery({ ...applyInfoQuery(orderId), enabled: false });
  useCachedNavigationIds(orderId, order);

  const readings = useRef(0);
  function read(count: number) {
    readings.current = count;
    void refetchOrder();
    void refetchApplyInfo();
  }
  const readAfterChange = useEvent(() => {
    // Other screens write the plain order into the same entry.
    const isPlain = order.id && order.isShowCheckBtn === undefined;
    if (readings.current === 0 || isPlain) read(1);
    // One more reading follows, and no further: a record may hold what differs each time, such as the server's time.
    else if (readings.current === 1) quietly(() => read(2));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the id and the record are the triggers
  useEffect(() => {
    if (active) readAfterChange();
  }, [active, orderId, order, readAfterChange]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each order, and each visit to it, begins anew
  useEffect(
    () => () => {
      readings.current = 0;
    },
    [active, orderId],
  );
  useReadOnReturnToApp(() => active && read(1));

  const dropEntries = useEvent(() => {
    client.removeQueries({ queryKey: orderQuery(orderId).queryKey });
    client.removeQueries({ queryKey: applyInfoQuery(orderId).queryKey });
  });
  useEffect(() => dropEntries, [dropEntries]);

  function reload() {
    if (!order.id) void refetchOrder();
    if (!applyInfo) void refetchApplyInfo();
  }

  return { order, applyInfo, isLoading, isFetching, reload };
}
