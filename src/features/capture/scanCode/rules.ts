import dayjs, { type Dayjs } from 'dayjs';
import { isObject, parseJson } from '@/core/json';
import type { Dispenser, FirmName } from '@/features/costs/urea/types';
import type { TrainingCheckInQrPayload } from '@/features/training/course/types';

const CHECK_IN_MARGIN_MINUTES = 30;

/** The content of a driver's fuel code; nothing for any other text. */
export function readFuelCode(text: string) {
  const payload = text.includes('carId') && text.includes('time') ? parseJson(text) : undefined;
  return isObject(payload) ? payload : undefined;
}

/** The dispenser that a code names; nothing unless it bears a vendor's marker. */
export function readUreaCode(text: string, markers: Record<FirmName, string>): Dispenser | undefined {
  const firmName = (['hy', 'bm'] as const).find((firm) => markers[firm] && text.includes(markers[firm]));
  if (!firmName) return undefined;
  const isNamedByPath = firmName === 'bm' && !text.includes('=');
  return { firmName, deviceId: isNamedByPath ? text.split('/').at(-1)?.split('.')[0] : text.split('=')[1] };
}

const isCheckInPayload = (value: unknown): value is TrainingCheckInQrPayload =>
  isObject(value) && Boolean(value.courseId || value.zoneCourseId);

/** The meeting that is open for check-in, or why none is; nothing for a code that names no course. */
export function readCheckInCode(
  text: string,
  now: Dayjs,
): { meeting: TrainingCheckInQrPayload } | { refusal: string } | undefined {
  const meeting = parseJson(text);
  if (meeting === undefined) return { refusal: '二维码内容无效' };
  if (!isCheckInPayload(meeting)) return undefined;
  // The check-in screen draws these two as they are.
  const isGarbled = [meeting.zoneCourseName, meeting.courseIntro].some((shown) => shown && typeof shown === 'object');
  if (isGarbled) return { refusal: '二维码内容无效' };

  // A time that cannot be read gives not-a-number, which passes both tests.
  const minutesSince = (time?: string) => now.diff(dayjs(time ?? now), 'minute');
  if (minutesSince(meeting.courseEndTime) > CHECK_IN_MARGIN_MINUTES) return { refusal: '当前培训会议已经结束' };
  if (minutesSince(meeting.courseStartTime) < -CHECK_IN_MARGIN_MINUTES) return { refusal: '当前培训会议未开始' };
  return { meeting };
}
