/*
 * Carries an inspection from draft to finished record. Drafts are saved one per kind of object,
 * listed for their author, and submitted together as a batch, which turns each into a record with
 * a new id and a status worked out from its answers. Records can then be listed, opened and
 * handled. Lists leave out the questions; only the single-record route returns them.
 */
import type { Paged } from '@/features/inspections/api';
import type { BatchBody, DataType, InspectedObject, RecordFilter, StoredQuestion } from '@/features/inspections/types';
import { drivers } from '../../fleet/people';
import { tractors } from '../../fleet/vehicles';
import { refuse, success } from '../../framework/answers';
import { type EnumRecord, whether } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { paged } from '../../framework/rows';
import { choiceTypes, questionnaires } from './questions';
import { type Inspection, inspectionState, inspectionStatus } from './state';

const VEHICLE = 'CHECK_CAR_TRAILER_INSPECTION';
/**
 * Keyed by enum name and typed `unknown`, so any value of a JSON tree can be looked up and simply
 * misses if it is not a name.
 */
const ENUMS = new Map<unknown, EnumRecord>(Object.entries({ ...whether, ...choiceTypes }));

/** The app sends enum names, and expects whole records back. */
const withEnumRecords = (questions: unknown): StoredQuestion[] =>
  JSON.parse(JSON.stringify(questions), (_, value) => ENUMS.get(value) ?? value);

/**
 * A question is open if one and the same option is both a problem and selected, and no one has
 * handled it. Selecting a harmless option next to an unselected problem does not count.
 */
const isOpenProblem = ({ optionList, handleUserPojoList }: StoredQuestion) =>
  !handleUserPojoList?.length &&
  optionList?.some((option) =>
    [option.problemItem, option.selectedCurrent].every((flag) => flag?.name === 'WHETHER_YES'),
  );

/**
 * Tries the tractor first and then the driver. An object that matches neither, such as a
 * dormitory, has no fleet.
 */
const fleetOf = ({ carTrailerId, driverEmpId }: InspectedObject) =>
  (tractors.find(({ id }) => id === carTrailerId) ?? drivers.find(({ empId }) => empId === driverEmpId))?.fleetName;

/**
 * Copies the row without its questions and leaves the stored record whole.
 */
const listed = ({ checkOptionPojoList: _, ...row }: Inspection) => row;

/**
 * The id and the kind are matched together. Without a kind, `recordOf` assumes a vehicle
 * inspection.
 */
interface RecordKey {
  checkId: number;
  dataType?: DataType;
}

interface Handling extends RecordKey {
  checkOptionPojoList: { checkConfigId: number; handleContent?: string; annexList?: string[] }[];
}

export const inspectionEndpoints = defineEndpoints(({ json, use, clock }) => {
  // `drafts` is replaced as a whole on deletion, so it has to be read through `state` each time. A
  // destructured reference would go stale.
  const state = use(inspectionState);

  const recordOf = ({ checkId, dataType = VEHICLE }: RecordKey) =>
    state.records.find((record) => record.checkId === checkId && record.dataType === dataType) ??
    refuse('巡检记录不存在');

  json<Paged<{ subBusinessType: keyof typeof questionnaires }>>('/api/checkConfig/selectPage', (query) =>
    paged(questionnaires[query.queryData.subBusinessType], query),
  );

  json<{ contentRange: Record<DataType, InspectedObject & { checkOptionPojoList: unknown }> }>(
    '/api/checkVehicle/insertTempOne',
    ({ contentRange }, { user }) => {
      // The keys of `contentRange` are the kinds. Drafts and records draw their ids from the same
      // counter, so their new ids never coincide.
      for (const [dataType, draft] of Object.entries(contentRange)) {
        state.drafts.push({
          ...draft,
          checkId: ++state.lastId,
          dataType: dataType as DataType,
          checkOptionPojoList: withEnumRecords(draft.checkOptionPojoList),
          reviewedFleetName: fleetOf(draft),
          createCode: user.code,
          createName: user.userName,
          createTime: clock.time(),
        });
      }
    },
  );

  json<Paged<RecordFilter>>('/api/checkVehicle/selectPageTemp', (query, { user }) => {
    // Drafts are private to their author, while the record list further down filters by author
    // only on request.
    const own = state.drafts.filter(
      ({ dataType, createCode }) => dataType === query.queryData.dataType && createCode === user.code,
    );
    return paged(own.map(listed), query);
  });

  json<number[]>('/api/checkVehicle/deleteTemp', (ids) => {
    state.drafts = state.drafts.filter(({ checkId }) => !ids.includes(checkId));
  });

  json<BatchBody>('/api/checkVehicle/insertBatch', ({ tempIdList, peersWhoPojoList }) => {
    const drafts = state.drafts.filter(({ checkId }) => tempIdList.includes(checkId));
    if (drafts.length === 0) refuse('没有可提交的巡检');
    const createTime = clock.time();
    for (const draft of drafts) {
      // This loop has to run before the status is worked out. A problem rectified on the spot gets
      // a handling entry here, so `isOpenProblem` passes over it and the record can go straight to
      // END.
      for (const question of draft.checkOptionPojoList) {
        if (!question.modifyInPlaceDetails) continue;
        const { content: handleContent, photos: handleAnnexList } = question.modifyInPlaceDetails;
        question.handleUserPojoList = [
          { handleType: 4, handleName: draft.createName, handleTime: createTime, handleContent, handleAnnexList },
        ];
      }
      // Each record is put in front, so the last draft of the batch ends up first. The batch
      // number goes down to the minute only, and batches submitted within the same minute share
      // it.
      state.records.unshift({
        ...draft,
        checkId: ++state.lastId,
        checkStatus: draft.checkOptionPojoList.some(isOpenProblem) ? inspectionStatus.PENDING : inspectionStatus.END,
        batchNumber: `XJ${clock.now().format('YYYYMMDDHHmm')}`,
        peersWhoPojoList,
        createTime,
      });
    }
    return success({ messge: '提交成功' });
  });

  json<Paged<RecordFilter>>('/api/checkVehicle/selectPage', (query) => {
    const { dataType = VEHICLE, checkStatus, createCode, reviewedFleetName } = query.queryData;
    // The kind always has to match; each of the other filters applies only if it is given.
    const found = state.records.filter(
      (record) =>
        record.dataType === dataType &&
        (!checkStatus || record.checkStatus?.name === checkStatus) &&
        (!createCode || record.createCode === createCode) &&
        (!reviewedFleetName || record.reviewedFleetName === reviewedFleetName),
    );
    return paged(found.map(listed), query);
  });

  json<RecordKey>('/api/checkVehicle/selectOne', recordOf);

  json<Handling>('/api/checkVehicle/updateHandle', (body, { user }) => {
    const record = recordOf(body);
    for (const { checkConfigId, handleContent, annexList } of body.checkOptionPojoList) {
      const question = record.checkOptionPojoList.find((stored) => stored.checkConfigId === checkConfigId);
      // Entries without text, or for a question the record does not have, are passed over.
      if (!question || !handleContent) continue;
      const entry = {
        handleType: 1,
        handleName: user.userName,
        handleTime: clock.time(),
        handleContent,
        handleAnnexList: annexList,
      };
      // Earlier handlings are kept and the new one is appended. `handleUserPojo` ends up as the
      // last entry of the request.
      question.handleUserPojoList = [...(question.handleUserPojoList ?? []), entry];
      record.handleUserPojo = entry;
    }
    record.checkStatus = inspectionStatus.HANDLED;
    return success({ message: '处理成功' });
  });
});
