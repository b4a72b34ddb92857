/*
 * Typed requests for maintenance tasks, which the task store and the parts editor call. The
 * provider and the driver have separate endpoints for reading tasks, with the same shapes, so the
 * store can build both sides' lists and task reads from common loaders.
 */
import { postForm, postJson } from '@/core/http/endpoints';
import type { Page } from '@/core/http/envelope';
import type {
  MaintainTask,
  PartModel,
  PartQuery,
  PartsChange,
  TaskFilter,
  TaskRef,
  TaskSave,
  TaskSubmission,
} from './types';

interface ListQuery {
  page: number;
  pageSize: number;
  id?: MaintainTask['id'];
  /**
   * The store sends `sign` 1 for the unfinished list and 0 for the finished one; the driver's list
   * sends an empty `queryData`.
   */
  queryData: TaskFilter & { sign?: number };
}

export const selectPage = postJson<ListQuery, Page<MaintainTask>>('/api/carMaintainMonitor/selectPage');
export const selectId = postForm<TaskRef, MaintainTask>('/api/carMaintainMonitor/selectId');
export const selectStayNum = postJson<void, number>('/api/carMaintainMonitor/selectStayNum', { silentError: true });
export const updateReceive = postForm<TaskRef>('/api/carMaintainMonitor/updateReceive');
export const updateReturn = postForm<TaskRef>('/api/carMaintainMonitor/updateReturn');
export const updateEnd = postJson<TaskSave>('/api/carMaintainMonitor/updateEnd');
export const updateEndPresent = postJson<TaskSubmission>('/api/carMaintainMonitor/updateEndPresent');
/**
 * The answer may be a bare array or a page. The store's `selectPartModelList` reduces both to an
 * array.
 */
export const selectPartModelList = postJson<PartQuery, PartModel[] | Page<PartModel>>(
  '/api/carMaintainMonitor/selectPartModelList',
);
export const updatePartModel = postJson<PartsChange>('/api/carMaintainMonitor/updatePartModel');

export const driverSelectId = postForm<TaskRef, MaintainTask>('/api/carMaintainMonitor/driver/selectId');
export const driverSelectList = postJson<void, MaintainTask[]>('/api/carMaintainMonitor/driver/selectList');
export const driverSelectPage = postJson<ListQuery, Page<MaintainTask>>('/api/carMaintainMonitor/driver/selectPage');
