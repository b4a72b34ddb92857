/*
 * Keeps the state of a transfer: the task, the drawer flag, the chosen fleet and driver, and the
 * results of both searches. Each search stores its rows and the options made from them in one
 * update, so a chosen option can be traced back to its row. Answers that fail or have been
 * overtaken by a newer search leave the state as it was.
 */
import type { Driver } from '@/core/api/basicData';
import { createLatest } from '@/core/async/latestOnly';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { isSuccess } from '@/core/http/envelope';
import { defineModel } from '@/core/store/defineModel';
import type { InventoryTask } from '../types';
import * as api from './api';

/** Tells drivers of the same name apart. */
export const driverKey = ({ driverName, empId }: Driver) => `${driverName}|${empId}`;

export const inventoryTurnToDo = defineModel('inventoryTurnToDo', {
  state: {
    /** The task that is being handed on. */
    queryInfo: {} as InventoryTask,
    drawVisible: false,
    fleetListRowData: [] as api.Fleet[],
    fleetListOptions: [] as SelectOption[],
    fleetId: '' as number | '',
    driverListRowData: [] as Driver[],
    driverListOptions: [] as SelectOption[],
    currentDriver: {} as Partial<Driver>,
  },
  effects: ({ update, getState }) => {
    // Two separate trackers, so that a driver search does not make a running fleet search
    // outdated.
    const beginFleetSearch = createLatest();
    const beginDriverSearch = createLatest();

    return {
      async fetchFleetChoiceList(filter?: { fleetName: string }) {
        // Has to be taken before the await: it marks this call as the newest, and `isCurrent`
        // later tells whether it still is.
        const isCurrent = beginFleetSearch();
        const answer = await api.fetchFleetChoiceList(filter);
        if (!isSuccess(answer) || !isCurrent()) return;
        const fleets = answer.data ?? [];
        update({ fleetListRowData: fleets, fleetListOptions: fleets.map(({ fleetName }) => textOption(fleetName)) });
      },

      async selectOnDutyDriverListByNameLikeAndFleetId(filter?: { driverName: string }) {
        const isCurrent = beginDriverSearch();
        // The fleet is read at call time, so the caller must have stored it already. Without a
        // filter the spread adds nothing and the request has no name.
        const answer = await api.selectOnDutyDriverListByNameLikeAndFleetId({ fleetId: getState().fleetId, ...filter });
        if (!isSuccess(answer) || !isCurrent()) return;
        const drivers = answer.data ?? [];
        // The label may repeat, the value may not: drivers 'A' with ids 1 and 2 become 'A|1' and
        // 'A|2'.
        update({
          driverListRowData: drivers,
          driverListOptions: drivers.map((driver) => ({ label: driver.driverName, value: driverKey(driver) })),
        });
      },
    };
  },
});
