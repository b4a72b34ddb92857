type Maybe = string | null | undefined;

/** The trailers bound to an order, by slot. */
interface BoundTrailers {
  trailerNoFirst?: Maybe;
  trailerNoSecond?: Maybe;
  trailerNoThird?: Maybe;
}

interface Stop {
  trailerNoField?: { field?: Maybe } | null;
  trailerNoValue?: Maybe;
}

const SLOTS: Partial<Record<string, keyof BoundTrailers>> = {
  ORDER_TRAILER: 'trailerNoFirst',
  ORDER_TRAILER_SECOND: 'trailerNoSecond',
  ORDER_TRAILER_THIRD: 'trailerNoThird',
};

/** The trailer that should leave a stop: its own, else the one bound to its slot. Without a slot it is the order's. */
export function expectedTrailer(stop: Stop | undefined, bound: BoundTrailers | undefined, orderTrailerNo: Maybe) {
  const slot = SLOTS[stop?.trailerNoField?.field ?? ''];
  return (slot ? stop?.trailerNoValue || bound?.[slot] : orderTrailerNo) || undefined;
}

/** The line that names the order's own vehicle of the shown kind. */
export function referenceLine(isCarHead: boolean, expected: Maybe, slotLabel: Maybe) {
  if (isCarHead) return `车牌号 ${expected ?? ''}`;
  return expected ? `${slotLabel || '车挂号'} ${expected}` : '';
}
