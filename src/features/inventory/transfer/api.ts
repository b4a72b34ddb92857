/*
 * Declares the requests of a transfer: the fleet and driver searches, and the update that names
 * the task's new driver.
 */
import type { Driver } from '@/core/api/basicData';
import { postForm, postJson } from '@/core/http/endpoints';
import type { TaskId } from '../types';

export interface Fleet {
  id: number;
  fleetName: string;
}

export interface Transfer {
  id?: TaskId;
  noticeUserEmpId?: string;
  noticeUserName?: string;
}

export const fetchFleetChoiceList = postForm<{ fleetName: string } | void, Fleet[]>(
  '/api/basicDataPub/fleet/selectEffChoiceList',
);

/**
 * The empty text is the model's `fleetId` while no fleet is chosen, so the type has to admit it.
 */
export const selectOnDutyDriverListByNameLikeAndFleetId = postForm<
  { fleetId: number | ''; driverName?: string },
  Driver[]
>('/api/basicDataPub/driver/selectOnDutyDriverListByNameLikeAndFleetId');

export const updateTurnToDo = postJson<Transfer>('/api/carTrailerInventory/updateTurnToDo');
