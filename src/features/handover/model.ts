/*
 * Defines the two stores of the hand-over screens, one for a driver change and one for a
 * departure. Both take their shared effects from handoverEffects, which finds each store's current
 * ids through idField because the stores name them differently. The first store also holds the
 * pick-up, the pending count, the tank, the recent vehicles and the paged records. A HandoverKind
 * bundles a store with its ids, so that a screen can serve either.
 */
import { latestOnly } from '@/core/async/latestOnly';
import { type SelectOption, textOption } from '@/core/helpers/options';
import { isSuccess } from '@/core/http/envelope';
import { readPage } from '@/core/paging/readPage';
import { defineModel, type ModelContext, type ModelHandle } from '@/core/store/defineModel';
import * as api from './api';
import { type CurrentIds, type HeldRecords, handoverEffects, idField, noRecords } from './handoverEffects';
import type { HandoverRecord, TankInfo } from './types';

/**
 * An empty id means that no hand-over is current; openPickUp then creates one.
 */
const changeState = {
  ...noRecords,
  curCarHandoverId: '',
  curBindCarHandoverId: '',
  curRedavozurHandoverId: '',
  recordCount: 0,
  tankInfo: null as (TankInfo & { carId: string }) | null,
  recentCars: [] as SelectOption[],
  recentTrailers: [] as SelectOption[],
  dataSource: [] as HandoverRecord[],
  total: 0,
  pageSize: 10,
};

const departureState = { ...noRecords, curReceiverBindHandoverId: '', curTransferorBindCarHandoverId: '' };

/**
 * Used inside the effects and again for DRIVER_CHANGE. Each get reads the state afresh, so the two
 * sets of ids cannot drift apart.
 */
const changeIds = (model: ModelContext<typeof changeState>): CurrentIds => ({
  receiver: idField(model, 'curCarHandoverId'),
  transferor: idField(model, 'curBindCarHandoverId'),
  redavozur: idField(model, 'curRedavozurHandoverId'),
});

/**
 * There is no pick-up id here, which is why the shared effects reach ids by role with ?.
 * throughout.
 */
const departureIds = (model: ModelContext<typeof departureState>): CurrentIds => ({
  receiver: idField(model, 'curReceiverBindHandoverId'),
  transferor: idField(model, 'curTransferorBindCarHandoverId'),
});

/** The driver change, the pick-up, and what all hand-over screens share. */
export const carHandover = defineModel('carHandover', {
  state: changeState,
  effects: (model) => {
    const { update, getState, resetState } = model;
    return {
      ...handoverEffects(model, changeIds(model)),

      insertCarHandover: api.insertCarHandover,

      // Id and record go together: openPickUp would try to resume an id that was left behind.
      clearRedavozurData: async () => resetState('curRedavozurHandoverId', 'redavozurData'),

      async selectPendingCount() {
        const answer = await api.selectPendingCount();
        // A failed call keeps the last count; a success without data counts as 0.
        if (isSuccess(answer)) update({ recordCount: answer.data ?? 0 });
      },

      selectTankInfo: latestOnly(async (query: { carId: string; province: string }, isCurrent) => {
        const answer = await api.selectTankInfo(query);
        // Tagged with the car that was asked for, so that ReceiverForm can tell whether the tank
        // belongs to its record.
        if (isSuccess(answer) && isCurrent()) update({ tankInfo: { ...answer.data, carId: query.carId } });
      }),

      async selectRecentCar() {
        const answer = await api.selectRecentCar();
        if (isSuccess(answer)) update({ recentCars: (answer.data ?? []).map(textOption) });
      },

      async selectRecentTrailer() {
        const answer = await api.selectRecentTrailer();
        if (isSuccess(answer)) update({ recentTrailers: (answer.data ?? []).map(textOption) });
      },

      selectCarHandoverPage: latestOnly(
        async ({ isRefresh, page, pageSize }: { page: number; pageSize: number; isRefresh?: boolean }, isCurrent) => {
          const answer = await api.selectCarHandoverPage({ queryData: {}, page, pageSize });
          const loaded = readPage(answer);
          // The answer is returned even when it is not stored, so the caller can still see how the
          // call ended.
          if (!loaded || !isCurrent()) return answer;
          // Read after the call, so rows are added to the list as it is now. With 10 rows held, a
          // further page of 10 makes 20, while a refresh leaves just the 10 loaded.
          const before = isRefresh ? [] : getState().dataSource;
          update({ dataSource: [...before, ...loaded.rows], total: loaded.total });
          return answer;
        },
      ),
    };
  },
});

export const dimissionCarHandover = defineModel('dimissionCarHandover', {
  state: departureState,
  effects: (model) => handoverEffects(model, departureIds(model)),
});

/**
 * What both stores have in common; code that takes this cannot use the extras of carHandover.
 */
export type HandoverModel = ModelHandle<HeldRecords> & ReturnType<typeof handoverEffects>;

/** What tells the screens of a driver change from those of a departure. */
export interface HandoverKind {
  title: string;
  model: HandoverModel;
  ids: CurrentIds;
  tabAutosaveMs: number;
}

export const DRIVER_CHANGE: HandoverKind = {
  title: '司机变更交接',
  model: carHandover,
  ids: changeIds(carHandover),
  tabAutosaveMs: 20_000,
};

export const DRIVER_DEPARTURE: HandoverKind = {
  title: '司机离职交接',
  model: dimissionCarHandover,
  ids: departureIds(dimissionCarHandover),
  tabAutosaveMs: 10_000,
};

/**
 * Does not wait for either list. Both live in carHandover, also for the departure screens, since
 * useVehicleSources reads them there.
 */
export function loadRecentVehicles() {
  void carHandover.selectRecentCar();
  void carHandover.selectRecentTrailer();
}
