import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import type { TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { showAlert, showCancelAlert } from '@/core/alerts';
import { useEvent } from '@/core/hooks/useEvent';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { dataOf, isAnswered } from '@/core/http/envelope';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { useMap } from '@/core/location/useMap';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import * as api from './api';
import type { NearbySiteQuery, TrailerInfoRecord } from './types';

export const BY_NUMBER = 0;
export const BY_SITE = 1;

const QUICK_SITES = 6;
const alertUnknownError = () => showAlert('未知错误，请联系管理员。');

const sendCancellation = ({ id }: { id: number | string; trailerId: string }) => api.cancelMove({ id });

/** The look-ups and moves of the trailer-information screen. */
export function useTrailerInfo() {
  const { getCurrentLocationPromise } = useMap('position');
  const { getCurrentLocationPromise: locateMove } = useMap('addressIfAny');
  const [position, setPosition] = useState<LocationFix>();
  const [tab, setTab] = useState(BY_NUMBER);
  /** A trailer's number on the first tab, a site's name on the second. */
  const [queryText, setQueryText] = useState('');
  const siteList = useRef<TulvFlatListHandle<TrailerInfoRecord>>(null);

  const quickQuery = useMutation({
    mutationKey: ['TrailerInfo-FastQuery'],
    mutationFn: async (query: NearbySiteQuery) => dataOf(await api.selectDistance(query)),
    onError: alertUnknownError,
  });
  /** A reading that is lost leaves the trailer in view, or there would be nothing to press when the signal is back. */
  const known = useRef<TrailerInfoRecord>(null);
  const byNumber = useMutation({
    mutationKey: ['selectById'],
    async mutationFn(trailerId: string) {
      const answer = await api.selectById({ trailerId });
      if (isAnswered(answer) || known.current?.trailerId !== trailerId) known.current = dataOf(answer);
      return known.current;
    },
    onError: alertUnknownError,
  });
  const lookUp = byNumber.mutate;
  /** After a change the trailer in view is read again, which is not to be noticed. */
  const isReadAgain = byNumber.isPending && byNumber.variables === known.current?.trailerId;

  const refresh = useEvent(() => {
    if (tab === BY_SITE) void siteList.current?.executeRefreshAction();
    else if (queryText) lookUp(queryText);
  });
  const changing = { record: ({ trailerId }: { trailerId: string }) => trailerId, reread: refresh, tell: '' };
  // Whose move it is, the trailer does not tell.
  const [move, isMoving] = useSend(api.moveTrailer, { ...changing, entriesOf: () => undefined });
  const [cancelMove, isCancelling] = useSend(sendCancellation, { ...changing, mark: HARMLESS_TWICE });

  useEffect(() => {
    // `useMap` has told the user of a failure.
    getCurrentLocationPromise().then(setPosition, () => {});
  }, [getCurrentLocationPromise]);

  useEffect(() => {
    if (tab === BY_NUMBER && queryText) lookUp(queryText);
  }, [tab, queryText, lookUp]);

  const sitesNearby = (num: number): NearbySiteQuery => ({
    name: '',
    num,
    latitude: position?.latitude,
    longitude: position?.longitude,
  });

  function changeTab(next: number) {
    if (next === tab) return;
    setTab(next);
    setQueryText('');
    if (next === BY_SITE && position) quickQuery.mutate(sitesNearby(QUICK_SITES));
  }

  const [startMove] = useSingleFlight(
    async (trailerId: string) => {
      const fix = await locateMove().catch(() => undefined);
      if (!fix) return;
      const { latitude: lat, longitude: lng, address: addr, city, province } = fix;
      if (lat && lng) void move({ lat, lng, addr, city, province, trailerId });
      else showAlert('定位失败，请检查手机定位是否开启');
    },
    (trailerId) => trailerId,
  );

  /** The same number again repeats its look-up, which may have been lost. */
  const takeScan = useEvent((trailerId: string) => {
    if (trailerId === queryText && !byNumber.data) lookUp(trailerId);
    else setQueryText(trailerId);
  });

  function moveTrailerOnPress({ moveTrailer: openMove, trailerId }: TrailerInfoRecord) {
    const id = openMove?.id;
    if (id != null) showCancelAlert('确认取消挪挂吗？', () => cancelMove({ id, trailerId }));
    else void startMove(trailerId);
  }

  return {
    tab,
    changeTab,
    queryText,
    setQueryText,
    takeScan,
    sitesNearby,
    siteList,
    moveTrailerOnPress,
    quickSites: quickQuery.data ?? [],
    trailer: isReadAgain ? known.current : byNumber.data,
    loading: quickQuery.isPending || (byNumber.isPending && !isReadAgain) || isMoving || isCancelling,
  };
}
