import type { ProvincePair, RouteLeg } from '@/core/api/orderPlanning';
import { type PlaceRole, pointOf } from './places';
import { type Direction, type PlaceValues, placeOf, type RunValues } from './values';

/** The texts by which the distance service finds a route's origin, stops and destination. */
export interface AddressChain {
  start: string;
  list: string[];
  end: string;
}

const cityText = ({ locationName_config_3: levels = [] }: PlaceValues) => levels.map(({ label }) => label).join('');

/** A site's address is sent behind its province and city; a centre's alone. */
function listenerLocationAddress(role: PlaceRole, place: PlaceValues) {
  if (place.locationStatus === '3') return cityText(place) + (place.locationAddress_3 ?? '');
  const { province, city, address } = pointOf(role, place) ?? {};
  return (place.locationStatus === '2' ? [province, city, address] : [address]).join('');
}

/** At the ends of a listed leg, a site too goes by its address alone. */
const listenerEmptyLocationAddress = (direction: Direction, place: PlaceValues) =>
  place.locationStatus === '2' ? (pointOf(direction, place)?.address ?? '') : listenerLocationAddress(direction, place);

const stopText = (row: PlaceValues) =>
  row.locationStatus === '3' ? row.locationAddress_3 || cityText(row) : listenerLocationAddress('stop', row);

export function addressChainOf(run: RunValues, isListedLeg: boolean): AddressChain {
  const textOf = isListedLeg ? listenerEmptyLocationAddress : listenerLocationAddress;
  return {
    start: textOf('start', placeOf(run, 'start')),
    list: (run.ordersStopList ?? []).filter((row) => pointOf('stop', row)).map(stopText),
    end: textOf('end', placeOf(run, 'end')),
  };
}

export const getDistanceAddressList = ({ start, list, end }: AddressChain): RouteLeg[] =>
  [start, ...list].map((sourceAddress, index) => ({ sourceAddress, destAddress: list[index] ?? end }));

export const provincesOf = (run: RunValues): Required<ProvincePair> => ({
  sourceProvince: pointOf('start', placeOf(run, 'start'))?.province ?? '',
  destProvince: pointOf('end', placeOf(run, 'end'))?.province ?? '',
});
