/*
 * Binds the paths of the inspection calls to typed functions: the first type argument is the body,
 * the second the data of the answer where one is declared. Drafts are kept through the Temp calls
 * until `insertBatch` names them by id; the record calls then list, read and handle the stored
 * inspections.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type {
  BatchBody,
  DataType,
  DraftRow,
  HandlingBody,
  InspectionDraft,
  InspectionId,
  InspectionQuestion,
  InspectionRecord,
  NamedRecord,
  Organisation,
  RecordFilter,
  RecordRow,
} from './types';

export interface Paged<Filter> {
  page: number;
  pageSize: number;
  queryData: Filter;
}

export const checkConfigSelectPage = postJson<
  Paged<{ businessType: string; subBusinessType: string }>,
  Page<InspectionQuestion>
>('/api/checkConfig/selectPage');

export const insertTempOne = postJson<InspectionDraft>('/api/checkVehicle/insertTempOne');
export const selectPageTemp = postJson<Paged<{ dataType: DataType }>, Page<DraftRow>>(
  '/api/checkVehicle/selectPageTemp',
);
/**
 * Takes a list even for a single draft: a swipe sends `[checkId]`, a finished batch its whole
 * `tempIdList`.
 */
export const deleteTemp = postJson<InspectionId[]>('/api/checkVehicle/deleteTemp');
export const insertBatch = postJson<BatchBody>('/api/checkVehicle/insertBatch');

export const selectPage = postJson<Paged<RecordFilter>, Page<RecordRow>>('/api/checkVehicle/selectPage');
/**
 * `dataType` is optional because a vehicle's `recordDataType` is undefined, while the other kinds
 * pass theirs.
 */
export const checkVehicleSelectOne = postJson<{ checkId: InspectionId; dataType?: DataType }, InspectionRecord>(
  '/api/checkVehicle/selectOne',
);
export const checkVehicleUpdateHandle = postJson<HandlingBody>('/api/checkVehicle/updateHandle');

export const selectRecentLocation = postJson<
  { locationName: string; num: number; latitude: string; longitude: string },
  NamedRecord[]
>('/api/tyreReport/selectRecentLocation');
export const selectDriverByNameAndEmpId = postForm<{ driverData: string }, NamedRecord[]>(
  '/api/basicDataPub/driver/selectAllDriverByNameAndEmpId',
);
export const getVqInfoVoByEmpId = postForm<{ empId: string | undefined }, Organisation>(
  '/api/basicDataPub/ehr/getVqInfoVoByEmpId',
);
