/*
 * Keeps the unsaved work of tasks by `carMaintainId` and submits a report under the same id.
 */
import { Autosaves } from '@/core/autosave/Autosaves';
import * as api from './api';
import type { TaskSubmission } from './types';

export const taskSaves = new Autosaves(api.updateEnd, ({ carMaintainId }) => carMaintainId);

export const reportTask = (report: TaskSubmission) =>
  taskSaves.submit(report.carMaintainId, () => api.updateEndPresent(report));
