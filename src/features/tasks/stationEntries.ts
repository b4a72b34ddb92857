/*
 * Turns an order into the stations that its card draws. An internal order takes its own stop list,
 * with repeated neighbours merged, and gets planned times, trailer details and the leg on which
 * each trailer runs. Any other order gets plain place texts, with its source and destination put
 * around the stops between them.
 */
import { isYes } from '@/core/enums';
import { uniqAdjoinBy } from '@/core/helpers/lists';
import { formatTime } from '@/core/helpers/time';
import { isInternalOrder, isNineMetersSix } from './rules';
import type { Order, OrderStopDetail, StationEntry } from './types';

/**
 * Returns a list of one or none, so that the caller can spread it and a missing time leaves no
 * empty label behind.
 */
function timeLabel(label: string, time: string | null | undefined) {
  const labelDesc = formatTime(time, 'MM-DD  HH:mm');
  return labelDesc ? [{ label, labelDesc }] : [];
}

function internalStations(order: Order): StationEntry[] {
  // Only neighbours of the same name merge: A A B A becomes A B A. The first and last flags and
  // the search below count positions in this merged list.
  const stops = uniqAdjoinBy(order.appInBusinessOrderStopDetailVos ?? [], 'locationName');
  // Looks only past the given stop and falls back to the last one. With changes at B and D in A B
  // C D E, A leads to B, B to D and D to E.
  const nextTrailerChange = (index: number) =>
    stops.slice(index + 1).find((stop) => isYes(stop.dropTrailer)) ?? stops.at(-1);

  return stops.map((stop, index) => {
    const isDropTrailer = isYes(stop.dropTrailer);
    const isFirstStation = index === 0;
    return {
      title: stop.locationName,
      labels: [...timeLabel('到达', stop.planArriveTime), ...timeLabel('出发', stop.planDepartTime)],
      isNineMetersSix: isNineMetersSix(order),
      isInternalBusiness: true,
      trailerNoValue: stop.trailerNoValue,
      trailerNoField: stop.trailerNoField,
      auditStatusColor: isYes(stop.trailerAuditStatus) ? '#333' : '#E50113',
      isOrderDropTrailer: isYes(order.dropTrailer),
      isDropTrailer,
      isFirstStation,
      isLastStation: index === stops.length - 1,
      via: {
        startLocationName: stop.locationName,
        endLocationName: isFirstStation || isDropTrailer ? nextTrailerChange(index)?.locationName : '',
      },
      address: stop.address,
    };
  });
}

function otherStations(order: Order): StationEntry[] {
  const source = { province: order.sourceProvince, city: order.sourceCity, address: order.sourceAddress };
  const destination = { province: order.destProvince, city: order.destCity, address: order.destAddress };
  // The province decides whether an end is listed at all; an end with only a city or an address is
  // left out.
  const stops: OrderStopDetail[] = [
    ...(source.province ? [source] : []),
    ...(order.appOutBusinessOrderStopDetailVos ?? []),
    ...(destination.province ? [destination] : []),
  ];
  return stops.map(({ province, city, address }) => ({ title: province, label: city, labelDesc: address }));
}

export const stationEntries = (order: Order) =>
  isInternalOrder(order) ? internalStations(order) : otherStations(order);
