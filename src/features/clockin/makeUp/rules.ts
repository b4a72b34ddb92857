/*
 * Holds the rules of a make-up application: who may apply, which times count, and how the form's
 * texts are made and taken apart again. placeFields writes the place into the form as display
 * text, and makeUpApplication later splits the coordinates and strips the unit for the request, so
 * the two must keep the same formats.
 */
import dayjs from 'dayjs';
import type { SectionPojo } from '@/features/tasks/types';
import { finishedFileIds } from '@/media/finishedFileIds';
import { getDistanceFromLatLonInKM } from '@/platform/location/distance';
import type { PunchFacts } from '../drawer/punchRequest';
import type { SiteRecord } from '../drawer/types';
import { toPoint } from '../fenceMap/points';
import type { MakeUpApplication, MakeUpForm, MakeUpRecord, MakeUpStop } from './types';

const WINDOW_MS = 72 * 3_600_000;
const UNIT = '千米';

export const isAwaitingAudit = (record?: MakeUpRecord | null) =>
  record?.appCardAuditStatus?.name === 'DIS_AUDIT_STATUS_WAIT';

/**
 * A first application needs no record. With one, only the not-passed status allows another; a
 * record without a status does not.
 */
export const mayApply = (record?: MakeUpRecord) =>
  !record || record.appCardAuditStatus?.name === 'DIS_AUDIT_STATUS_NOPASS';

/** The message for a time that cannot be made up, else null. */
export function validate(time: string | undefined, now = dayjs()) {
  // An empty time passes here, since the form's required rule reports it.
  if (!time) return null;
  // Only the first three days need this: from the 4th at 00:00 the open 72-hour window no longer
  // reaches the month before.
  if (now.date() <= 3 && !now.isSame(time, 'month')) return '当前只能选择本月的时间';
  // In milliseconds, and negative for a future time, which the test below rejects along with zero.
  const age = now.diff(time);
  return age > 0 && age < WINDOW_MS ? null : '补卡只能选择过去72小时内的时间';
}

/** The fields that say where the driver is. The distance stays empty for a site without coordinates. */
export function placeFields({ latitude, longitude, address }: PunchFacts['position'], site: SiteRecord) {
  const there = toPoint([site.lon, site.lat]);
  // Can be 0 at the site itself, hence the comparison with undefined below instead of a test for
  // truth.
  const distance = there && getDistanceFromLatLonInKM(latitude, longitude, there.latitude, there.longitude);
  return {
    punchInPlace: address,
    latlon: `${longitude},${latitude}`,
    appCardDistance: distance === undefined ? '' : distance.toFixed(2) + UNIT,
  };
}

export function makeUpApplication(
  stop: MakeUpStop,
  section: SectionPojo | undefined,
  site: SiteRecord,
  form: MakeUpForm,
): MakeUpApplication {
  // An empty text splits into one empty part, so the defaults keep both coordinates strings.
  const [longitude = '', latitude = ''] = form.latlon.split(',');
  // longitude and latitude are the phone's, while lat and lon are the site's. The distance goes
  // out as a bare number: "146.13千米" becomes "146.13".
  return {
    ...stop,
    longitude,
    latitude,
    punchInTime: form.punchInTime,
    appCardImg: finishedFileIds(form.appCardImg),
    appCardApplyRemark: form.appCardApplyRemark,
    punchInPlace: form.punchInPlace,
    appCardDistance: (form.appCardDistance ?? '').replace(UNIT, ''),
    arriveName: section?.arriveLocationName,
    leaveName: section?.startLocationName,
    locationCode: site.code,
    locationName: site.name,
    lat: site.lat,
    lon: site.lon,
  };
}
