import { showAlert } from '@/core/alerts';
import { createLatest } from '@/core/async/latestOnly';
import { Autosaves } from '@/core/autosave/Autosaves';
import { dataOf, isAnswered, isSuccess } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import * as api from './api';
import { CONTENT_ENUM_CODE, hasId, hasStatus, withSavedEntries } from './rules';
import type { HandoverBody, HandoverRecord, HandoverType } from './types';

export const noRecords = {
  transferorData: null as HandoverRecord | null,
  receiverData: null as HandoverRecord | null,
  redavozurData: null as HandoverRecord | null,
  /** The record of a detail screen. */
  queryData: null as HandoverRecord | null,
};

export type HeldRecords = typeof noRecords;

/** The screen that a call is made for. Without a role it is a detail screen. */
export type Role = 'transferor' | 'receiver' | 'redavozur';
type ForRole<Payload> = Payload & { role?: Role };
const ROLES: readonly Role[] = ['transferor', 'receiver', 'redavozur'];

const FIELD_OF = { transferor: 'transferorData', receiver: 'receiverData', redavozur: 'redavozurData' } as const;

interface Holder<State> {
  getState(): State;
  update(patch: Partial<State>): void;
}

/** One of a model's current ids, whatever that model calls it. */
export function idField<Key extends string>(model: Holder<Record<NoInfer<Key>, string>>, key: Key) {
  return {
    get: (): string => model.getState()[key],
    set(id: string) {
      const patch: Partial<Record<Key, string>> = {};
      patch[key] = id;
      model.update(patch);
    },
  };
}

type IdField = ReturnType<typeof idField>;
export type CurrentIds = { transferor: IdField; receiver: IdField; redavozur?: IdField };

export const handoverAutosaves = new Autosaves(api.updateCarHandover, ({ carHandoverId }) => carHandoverId);

const withEntries = (record: HandoverRecord, entries: HandoverBody | undefined) =>
  entries ? withSavedEntries(record, entries, basicData.getState().enumDatas[CONTENT_ENUM_CODE]) : record;

/** A record just read, with the entries that the server did not have yet. Whose it is the office may have changed since. */
function asEntered(record: HandoverRecord, takeUnsaved: () => HandoverBody | undefined) {
  const { transferorCode, transferorName, receiverCode, receiverName } = record;
  if (!hasStatus(record, 'finished')) {
    const unsaved = takeUnsaved();
    return withEntries(record, unsaved && { ...unsaved, transferorCode, transferorName, receiverCode, receiverName });
  }
  handoverAutosaves.end(record.carHandoverId);
  return record;
}

/** What the driver-change and the departure model both do. */
export function handoverEffects({ getState, update }: Holder<HeldRecords>, ids: CurrentIds) {
  const loads = {
    transferorData: createLatest(),
    receiverData: createLatest(),
    redavozurData: createLatest(),
    queryData: createLatest(),
  };

  const issues = { transferor: createLatest(), receiver: createLatest(), redavozur: createLatest() };

  /** The transferor's tab or the pick-up screen, if it holds this record. */
  const editorOf = (carHandoverId: string) =>
    (['transferor', 'redavozur'] as const).find((role) => hasId(getState()[FIELD_OF[role]], carHandoverId));

  /** For want of a fresh read: a form that started from the record as last read would autosave over later saves. */
  function catchUp(field: keyof HeldRecords) {
    const held = getState()[field];
    if (held) update({ [field]: withEntries(held, handoverAutosaves.entered(held.carHandoverId)) });
  }

  function forget(role: Role) {
    ids[role]?.set('');
    update({ [FIELD_OF[role]]: null });
  }

  /** The record was submitted, confirmed or deleted. A screen that has another one in hand keeps that. */
  function release(carHandoverId: string) {
    handoverAutosaves.end(carHandoverId);
    for (const role of ROLES) {
      if (ids[role]?.get() === String(carHandoverId) || hasId(getState()[FIELD_OF[role]], carHandoverId)) forget(role);
    }
    if (hasId(getState().queryData, carHandoverId)) update({ queryData: null });
  }

  /** Only a detail screen shows a finished record; to the others it is as good as none. Undefined when lost. */
  async function selectCarHandoverById({ role, carHandoverId }: ForRole<{ carHandoverId: string }>) {
    const field = role ? FIELD_OF[role] : 'queryData';
    const isCurrent = loads[field]();
    if (!role) update({ queryData: null });
    const unsaved = await handoverAutosaves.reading(carHandoverId);
    const answer = await api.selectCarHandoverById({ carHandoverId });
    if (!isSuccess(answer)) {
      if (isCurrent()) catchUp(field);
      return isAnswered(answer) ? null : undefined;
    }
    const record = answer.data?.carHandoverId ? asEntered(answer.data, unsaved) : null;
    if (!isCurrent()) return record;
    const held = role && hasStatus(record, 'finished') ? null : record;
    if (role === 'redavozur' && !held) forget(role);
    else update({ [field]: held });
    if (role === 'transferor' && held) ids.transferor.set(carHandoverId);
    return record;
  }

  return {
    selectCarHandoverById,

    /** Null when refused or overtaken, undefined when lost. */
    async selectInsertId({ role = 'receiver' }: { role?: Role } = {}) {
      const isCurrent = issues[role]();
      const answer = await api.selectInsertId();
      if (!isAnswered(answer)) return undefined;
      const issued = dataOf(answer);
      if (!issued || !isCurrent()) return null;
      ids[role]?.set(String(issued));
      return String(issued);
    },

    /** A detail screen has saved the record that a form beneath it shows. */
    async catchUpHeld(carHandoverId: string) {
      const role = editorOf(carHandoverId);
      if (role) catchUp(FIELD_OF[role]);
    },

    /** A lost connection keeps the form, since the next save may get through. */
    async updateCarHandover({ role, ...body }: ForRole<HandoverBody>) {
      const answer = await handoverAutosaves.save(body);
      const isRefused = isAnswered(answer) && !isSuccess(answer);
      if (!isRefused || role !== 'transferor' || !hasId(getState().transferorData, body.carHandoverId)) return;
      handoverAutosaves.close(body.carHandoverId);
      update({ transferorData: null });
    },

    submitCarHandover: (body: HandoverBody) =>
      handoverAutosaves.submit(body.carHandoverId, () => api.submitCarHandover(body)),

    confirmCarHandover: api.confirmCarHandover,

    async deleteCarHandover({ carHandoverId }: { carHandoverId: string }) {
      const answer = await handoverAutosaves.submit(carHandoverId, () => api.deleteCarHandover({ carHandoverId }));
      if (isSuccess(answer)) release(carHandoverId);
      return answer;
    },

    release: async (carHandoverId: string) => release(carHandoverId),

    async selectNotFace(query: { handoverType: HandoverType }) {
      const isCurrent = loads.transferorData();
      const answer = await api.selectNotFace(query);
      if (!isSuccess(answer) || !isCurrent()) return;
      const task = answer.data;
      if (!task) return showAlert('当前车队长未创建交接任务');
      ids.transferor.set(task.carHandoverId ?? '');
      update({ transferorData: asEntered(task, await handoverAutosaves.reading(task.carHandoverId)) });
    },

    clearData: async () => forget('transferor'),
    clearReceiverData: async () => forget('receiver'),
  };
}
