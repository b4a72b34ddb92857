/*
 * Turns a trailer record into the labelled lines of its card and lists the sizes to choose from.
 */
import type { Labelled } from '../LabelledText';
import type { TrailerInfoRecord, TrailerSize } from './types';

/**
 * `text` is the wording for the user, `name` the value that goes into the page query.
 */
export const TRAILER_SIZES: readonly { text: string; name: TrailerSize }[] = [
  { text: '12.5', name: 'SMALL' },
  { text: '13.7', name: 'MIDDLE' },
  { text: '17.5', name: 'BIG' },
];

/**
 * Without a schedule name the line is empty. A schedule 'A-B' with the business 'VIRTUAL_BUSINESS'
 * gives 'A-B{车挂修订}', and with no business type it gives 'A-B{}'.
 */
function scheduleLine({ scheduleName, businessType }: TrailerInfoRecord) {
  if (!scheduleName) return '';
  const business = businessType?.name === 'VIRTUAL_BUSINESS' ? '车挂修订' : businessType?.value;
  return `${scheduleName}{${business ?? ''}}`;
}

/**
 * Each inner array is one row of the card, and the tuple type demands at least one entry in it.
 * Missing values are passed on as undefined.
 */
export const cardLines = (trailer: TrailerInfoRecord): [Labelled, ...Labelled[]][] => [
  [
    ['挂车大小：', trailer.carTrailerSize?.value],
    ['挂车材质：', trailer.trailerMaterial?.value],
  ],
  [
    ['挂车状态：', trailer.transportStatus?.value],
    ['空闲时长：', trailer.freeTimeLengthVo],
  ],
  [['上一趟任务：', scheduleLine(trailer)]],
  [
    ['任务司机：', trailer.driverFirstName],
    ['任务车队：', trailer.driverFleetName],
  ],
  [
    ['任务车头：', trailer.carId],
    ['是否可用：', trailer.fleetStatus?.value],
  ],
  [
    ['挂车运营状态：', trailer.trailerOperateStatus?.value],
    ['挂车状态：', trailer.trailerStatus?.value],
  ],
  [['地址：', trailer.address]],
];
