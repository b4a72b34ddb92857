import type { Endpoint } from '@/core/http/endpoints';
import { insertAttendance, insertMoveTrailer } from '../api';
import type { ClockInBody, ClockType, MakeUpType } from '../types';

export interface ClockKind {
  subTabs: readonly [clockIn: string, makeUp: string];
  buttonText: string;
  insert: Endpoint<ClockInBody>;
  makeUpType: MakeUpType;
  /** Names of the statuses in which the button works. */
  allowedStatuses: readonly string[];
  /** The text of a status that the view does not announce. */
  unannouncedStatus?: string;
  /** Drivers of this job type normally use the other kind, and are asked first. */
  otherJob: { key: number; question: string };
}

const ALWAYS_ALLOWED = ['NO_STATUS', 'QUARANTINE', 'INJURY', 'BUSINESS_TRIP', 'FLEET_CHANGE'];

export const CLOCK_KINDS: Record<ClockType, ClockKind> = {
  ATTENDANCE: {
    subTabs: ['打卡', '补打卡'],
    buttonText: '出勤打卡',
    insert: insertAttendance,
    makeUpType: 'ADD_ATTENDANCE',
    allowedStatuses: [...ALWAYS_ALLOWED, 'INJOB_SICK'],
    unannouncedStatus: '异动',
    otherJob: { key: 80201, question: '您的编制为挪挂驾驶员，请确认是否打正班卡？' },
  },
  MOVE_TRAILER: {
    subTabs: ['挪挂', '挪挂补打卡'],
    buttonText: '场地挪挂',
    insert: insertMoveTrailer,
    makeUpType: 'ADD_MOVE_TRAILER',
    allowedStatuses: [...ALWAYS_ALLOWED, 'SICK_LEAVE'],
    otherJob: { key: 80202, question: '您的编制为正班驾驶员，请确认是否打挪挂卡？' },
  },
};
