/*
 * Keeps the log of trailer moves in one shared list and serves it to the driver who owns each
 * entry. Saving and submitting run through the same handler, which differs only in the status it
 * stamps, and both put the new record at the front. A saved record is a draft that can be loaded,
 * replaced or cleared; a submitted one is no longer matched by the removal code. Loading and
 * listing first narrow the list to the signed-in user.
 */
import type { MoveTrailerRecord, MoveTrailerRecordBody } from '@/features/trailers/registration/types';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEnum, type EnumRecord, enumOf } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { cycle, type PageQuery, paged, times } from '../../framework/rows';
import type { User } from '../../framework/User';

const identifyModes = defineEnum(76700, { OCR: '图片识别', QR_CODE: '二维码扫描', MANUAL_WRITE: '手工填写' });
/**
 * Statuses are compared with === below, so a record must hold these very objects and not equal
 * copies.
 */
const { SAVED, SUBMITTED } = defineEnum(76800, { SAVED: '暂存', SUBMITTED: '已提交' });

interface Registration extends MoveTrailerRecord {
  moveTrailerRecordId: number;
  driver: string;
}

/** The newest first. */
export const registrations = defineState(({ clock, files }) => {
  // Joins three pictures into one comma-separated string; for 挪挂前 the first is captioned 挪挂前正面.
  const photos = (when: string) =>
    ['正面', '左侧', '右侧'].map((view) => files.picture('trailer', `${when}${view}`)).join(',');
  const images = { beforeImage: photos('挪挂前'), afterImage: photos('挪挂后') };
  // Index 0 gives id 3 and a move begun 26 hours ago that took 18 minutes; index 2 gives id 1,
  // begun 78 hours ago.
  return times(
    3,
    (index): Registration => ({
      ...images,
      moveTrailerRecordId: 3 - index,
      driver: drivers[0].empId,
      status: SUBMITTED,
      carId: tractors[0].id,
      trailerId: cycle(trailers, index + 2).id,
      beforeDate: clock.time(-26 * 60 * (index + 1), 'minute'),
      afterDate: clock.time(-26 * 60 * (index + 1) + 18, 'minute'),
      beforePlace: centres.shanghai.address,
      afterPlace: centres.shanghai.address,
      beforeIdentifyMode: identifyModes.QR_CODE,
      afterIdentifyMode: cycle<EnumRecord>([identifyModes.OCR, identifyModes.MANUAL_WRITE], index),
    }),
  );
});

export const registrationEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const records = use(registrations);
  // The seeded records carry drivers[0].empId, so they show only for a user whose login name
  // equals it.
  const ownedBy = (user: User) => records.filter(({ driver }) => driver === user.loginName);
  // The seeds use ids 1 to 3, so the first new record gets 4. Counting up, instead of reading the
  // length each time, keeps a removal from causing a repeated id.
  let lastId = records.length;

  // Accepts the id as a number or as form text. Only drafts match, so the id of a submitted record
  // is refused like an unknown one.
  function removeSaved(id: number | string) {
    const index = records.findIndex(
      ({ moveTrailerRecordId, status }) => moveTrailerRecordId === Number(id) && status === SAVED,
    );
    // This relies on refuse not returning: with index -1, splice would drop the last record.
    if (index < 0) refuse('暂存记录不存在');
    records.splice(index, 1);
  }

  // Builds the handler for one status. A draft sent again with id 4 is taken out and comes back at
  // the front, still with id 4; without an id the next number is used.
  const storeAs =
    (status: EnumRecord) =>
    ({ trailerIdOne, moveTrailerRecordId, ...body }: MoveTrailerRecordBody, { user }: { user: User }) => {
      // Comes before the insert, so an id that matches no draft is refused while the list is still
      // unchanged.
      if (moveTrailerRecordId) removeSaved(moveTrailerRecordId);
      // The fields after the spread win over the body's, so status and driver come from the server
      // side.
      records.unshift({
        ...body,
        status,
        moveTrailerRecordId: Number(moveTrailerRecordId ?? ++lastId),
        driver: user.loginName,
        trailerId: trailerIdOne,
        beforeIdentifyMode: enumOf(identifyModes, body.beforeIdentifyMode),
        afterIdentifyMode: enumOf(identifyModes, body.afterIdentifyMode),
      });
    };

  // With the newest first, find gives the latest draft, or null when the driver has none.
  none('/api/moveTrailerRecord/load', (_, { user }) => ownedBy(user).find(({ status }) => status === SAVED) ?? null);
  json('/api/moveTrailerRecord/save', storeAs(SAVED));
  json('/api/moveTrailerRecord/submit', storeAs(SUBMITTED));
  form('/api/moveTrailerRecord/clear', ({ moveTrailerRecordId = '' }) => removeSaved(moveTrailerRecordId));
  json<PageQuery>('/api/moveTrailerRecord/list', (query, { user }) => paged(ownedBy(user), query));
});
