/*
 * Decides what a record card shows and where its actions lead, without touching a store or the
 * navigation. kindOf sorts a record into one of three kinds, which picks its pair of detail
 * routes. cardActions combines that kind with the viewer's role and the record's status, while
 * cardPairs turns the record's fields into labelled values.
 */
import { CONTENT_KEY, hasStatus, TYPE_KEY } from '../rules';
import type { DetailParams, HandoverRecord } from '../types';

/**
 * Both roles of a pick-up share one screen. The literal types kept here also form the route type
 * of CardAction, so a new route is added in this table.
 */
const DETAIL_ROUTES = {
  pickUp: { receiver: 'RedavozurCarHandoverDetail', transferor: 'RedavozurCarHandoverDetail' },
  departure: { receiver: 'DimissionHandoverRecipientDetail', transferor: 'DimissionHandoverTurnoverDetail' },
  change: { receiver: 'CarHandoverRecipientDetail', transferor: 'CarHandoverTurnoverDetail' },
} as const;

type Kind = keyof typeof DETAIL_ROUTES;

/**
 * A missing or unlisted type counts as "change", which is also how 66403 gets there.
 */
function kindOf({ handoverType }: HandoverRecord): Kind {
  if (handoverType?.key === TYPE_KEY.PICK_CAR) return 'pickUp';
  return handoverType?.key === TYPE_KEY.QUIT ? 'departure' : 'change';
}

export function cardPairs(record: HandoverRecord) {
  const content = record.handoverContent;
  const isBoth = content?.key === CONTENT_KEY.HEAD_HANGING;
  // The order of these keys is the order on the card. Content 66003 lets both the carId and
  // trailerId entries through, while 66001 lets through carId alone.
  const values = {
    交接类型: kindOf(record) === 'pickUp' && record.handoverType?.value,
    车牌号: (isBoth || content?.key === CONTENT_KEY.HEAD) && record.carId,
    车挂号: (isBoth || content?.name === 'HANGING') && record.trailerId,
    交接内容: content?.value,
    移交人: record.transferorName,
    接收人: record.receiverName,
    交接地点: record.handoverPlace,
    创建时间: record.createTime,
  };
  // Empty text, null, undefined and false are all dropped here, so a failed condition above simply
  // leaves its label out.
  return Object.entries(values).flatMap(([label, value]) => (value ? [{ label, value }] : []));
}

export interface CardAction {
  label: string;
  route: (typeof DETAIL_ROUTES)[Kind]['receiver' | 'transferor'];
  params: DetailParams;
  /** The record becomes the current one of the driver-change receiver's tab. */
  becomesCurrent?: boolean;
}

export function cardActions(record: HandoverRecord, loginName: string | undefined): CardAction[] {
  const { carHandoverId } = record;
  const kind = kindOf(record);
  const routes = DETAIL_ROUTES[kind];
  const isPickUp = kind === 'pickUp';
  // Without the check on loginName, an unknown user would match a record whose code is undefined
  // too.
  const isReceiver = Boolean(loginName) && loginName === record.receiverCode;
  const isTransferor = Boolean(loginName) && loginName === record.transferorCode;
  const isOpen = !hasStatus(record, 'finished');
  // A viewer who is neither party gets the transferor's route, without a prefix unless it is a
  // pick-up.
  const role = isReceiver ? 'receiver' : 'transferor';
  const prefix = (isPickUp && '常山-') || (isTransferor && '移交人-') || (isReceiver && '接收人-') || '';

  const actions: CardAction[] = [
    {
      label: `${prefix}查看交接信息`,
      route: routes[role],
      params: { mode: 'view', role, carHandoverId },
      becomesCurrent: isReceiver && isOpen && kind === 'change',
    },
  ];
  // An open pick-up can be edited whatever the viewer's role. For the other kinds it takes the
  // transferor and a status that is neither finished nor locked, so 66104 leaves him the view
  // action alone.
  if (isOpen && isPickUp) actions.push({ label: '修改交接信息', route: routes.receiver, params: { carHandoverId } });
  else if (isOpen && isTransferor && !hasStatus(record, 'locked'))
    actions.push({ label: '修改交接信息', route: routes.transferor, params: { mode: 'updateInfo', carHandoverId } });
  // Confirming needs exactly the submitted status: the receiver gets it at 66103, but not at 66102
  // or 66104.
  if (isReceiver && !isPickUp && hasStatus(record, 'submitted'))
    actions.push({ label: '确认交接信息', route: routes.receiver, params: { mode: 'confirmInfo', carHandoverId } });
  return actions;
}
