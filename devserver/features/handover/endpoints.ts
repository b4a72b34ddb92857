/*
 * Runs the handover of a vehicle from one driver to another. The app fetches an id, inserts a
 * record under it, updates it while it is being filled in, and submits it; the receiver's
 * confirmation then finishes it. A pick-up skips that last step. The changes go through
 * `unfinished`, which finds the stored record and refuses it once it is finished. The records, the
 * serial and the leader's tasks are shared with the seeded state.
 */
import type { HandoverBody, HandoverRecord } from '@/features/handover/types';
import { demoCodes } from '../../demo/demoCodes';
import { drivers } from '../../fleet/people';
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { enumOf, whether } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { type PageQuery, paged } from '../../framework/rows';
import { handoverContent, handoverState, handoverStatus, handoverType } from './state';

const { HANDOVER_FILLING, HANDOVER_SUBMITTED, HANDOVER_FINISHED } = handoverStatus;
const DIESEL_YUAN_PER_LITRE = 7;

/**
 * The four enum fields follow the spread so that their records replace the names sent by the app.
 */
const toRecord = (body: HandoverBody): HandoverRecord => ({
  ...body,
  handoverType: enumOf(handoverType, body.handoverType),
  handoverContent: enumOf(handoverContent, body.handoverContent),
  handoverPromise: enumOf(whether, body.handoverPromise),
  handoverIsNormal: enumOf(whether, body.handoverIsNormal),
});

export const handoverEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  // The object itself is kept because `lastSerial` is counted up on it. A destructured copy of the
  // number would not reach the state.
  const state = use(handoverState);
  const { records } = state;
  const base = '/api/carHandover';

  const find = (id: unknown) => records.find(({ carHandoverId }) => carHandoverId === id);

  // Hands back the stored object, not a copy, so callers can change it directly. Statuses are
  // compared by key, which also works for a record that is equal but not the same object.
  function unfinished(id: unknown) {
    const record = find(id) ?? refuse('交接记录不存在');
    return record.handoverStatus?.key === HANDOVER_FINISHED.key ? refuse('交接已完成，不能修改') : record;
  }

  // `unfinished` is evaluated before the assignment, so a refused body changes nothing.
  const save = (body: HandoverBody) => Object.assign(unfinished(body.carHandoverId), toRecord(body));

  // Each call uses up a number, whether or not a record follows. The state starts at 100, so the
  // first id is 'JJ0101'.
  form(`${base}/selectInsertId`, () => `JJ0${++state.lastSerial}`);
  form(`${base}/selectId`, ({ carHandoverId }) => find(carHandoverId));

  json<HandoverBody>(`${base}/insert`, (body) => {
    if (find(body.carHandoverId)) refuse('交接记录已存在');
    records.unshift({ ...toRecord(body), handoverStatus: HANDOVER_FILLING, createTime: clock.time() });
  });

  json<HandoverBody>(`${base}/update`, (body) => void save(body));

  json<HandoverBody>(`${base}/updateSubmit`, (body) => {
    // One signature is enough here, from either side.
    if (!body.confirmImg && !body.receiverImg) refuse('请先签名');
    // A pick-up has no second driver to confirm it.
    save(body).handoverStatus = body.handoverType === 'PICK_CAR' ? HANDOVER_FINISHED : HANDOVER_SUBMITTED;
  });

  form(`${base}/updateConfirm`, ({ carHandoverId, receiverRemark, receiverImg }) => {
    const record = unfinished(carHandoverId);
    // A record that is still being filled in is refused here, and a finished one already in
    // `unfinished`.
    if (record.handoverStatus?.key !== HANDOVER_SUBMITTED.key) refuse('移交人尚未提交');
    Object.assign(record, { receiverRemark, receiverImg, handoverStatus: HANDOVER_FINISHED });
    return success({ message: '交接成功' });
  });

  // `unfinished` must refuse an unknown id before `splice` runs. Otherwise `indexOf` would give -1
  // and the last record would be removed.
  form(`${base}/delete`, ({ carHandoverId }) => void records.splice(records.indexOf(unfinished(carHandoverId)), 1));

  json<PageQuery>(`${base}/selectPage`, (query, { user }) =>
    paged(
      records.filter(({ transferorCode, receiverCode }) => [transferorCode, receiverCode].includes(user.loginName)),
      query,
    ),
  );

  // Finds a leader's task that the user has still to fill in as the handing-over side. Once it is
  // submitted, its status no longer matches and it stops being offered.
  form(`${base}/selectNotFace`, (query, { user }) =>
    records.find(
      (record) =>
        state.leadersTasks.has(record.carHandoverId) &&
        record.transferorCode === user.loginName &&
        record.handoverType?.name === query.handoverType &&
        record.handoverStatus?.key === HANDOVER_FILLING.key,
    ),
  );

  // Counts what waits for this user's confirmation as the receiver.
  form(
    `${base}/selectPendingCount`,
    (_, { user }) =>
      records.filter((it) => it.receiverCode === user.loginName && it.handoverStatus?.key === HANDOVER_SUBMITTED.key)
        .length,
  );

  form(`${base}/selectCar`, () => tractors.slice(0, 2).map(({ id }) => id));
  form(`${base}/selectTrailer`, () => trailers.slice(0, 2).map(({ id }) => id));
  form(`${base}/selectTankInfo`, ({ carId }) => {
    // The first tractor has 600 litres, worth 4200; any other has 450, worth 3150.
    const number = carId === tractors[0].id ? 600 : 450;
    return { number, cost: number * DIESEL_YUAN_PER_LITRE };
  });

  const { empId: loginName, driverName: userName } = drivers[1];
  // The id in the code, 'JJ0100', lies above the seeded ids and just below the first one that
  // `selectInsertId` gives out.
  use(demoCodes).push(() => [
    {
      label: `司机变更交接 ${userName}`,
      text: JSON.stringify({ loginName, userName, handoverType: 'CHANGE', curCarHandoverId: 'JJ0100' }),
    },
  ]);
});
