import { resolveEmunArray } from '@/core/helpers/options';
import { finishedFileIds, isSameIdList } from '@/media/finishedFileIds';
import { splitIdName } from '../../shared/idName';
import type { MaintainTask, PartPhotoEntry, Photos, PlannedPart, TaskRef, TaskSave, TaskSubmission } from '../types';

export type LoadedTask = MaintainTask & TaskRef;

export interface ReportValues {
  timerAttach?: Photos;
  servicerSiteConfig?: string[] | '' | null;
  remark?: string;
  [partField: `${string}-${string}`]: Photos | undefined;
}

/** The form reads dots, brackets, bars and quotes in a name as a path, and parts have names like "机油 1.5L". */
export const partFieldName = ({ partName = '', maintainDetailId }: PlannedPart) =>
  `${String(partName).replace(/[.[\]|'"]/g, '_')}-${maintainDetailId}` as const;

function photosOf(value: Photos | null | undefined): Photos {
  const ids = finishedFileIds(value);
  return ids.length > 0 ? ids : '';
}

/** The stored photos of each part, in the parts' order. Positions count only when no stored id names a part. */
export function storedEntries({ maintainDetailList, attachInfo }: MaintainTask) {
  const parts = maintainDetailList ?? [];
  const stored = attachInfo?.afterAttach ?? [];
  const byId = parts.map((part) => stored.find(({ id }) => String(id) === String(part.maintainDetailId)));
  return byId.some(Boolean) ? byId : parts.map((_, position) => stored[position]);
}

const resolveAttach = (task: MaintainTask, values: ReportValues): PartPhotoEntry[] =>
  (task.maintainDetailList ?? []).map((part) => ({
    name: part.partName,
    id: String(part.maintainDetailId),
    pic: photosOf(values[partFieldName(part)]),
  }));

/** Only parts with a stored entry count: a task's first photos, and the odometer's, wait for "保存" or "提报". */
export function needsAutosave(task: MaintainTask, values: ReportValues) {
  const entered = resolveAttach(task, values);
  return storedEntries(task).some(
    (stored, position) => stored && !isSameIdList(stored.pic || [], entered[position]?.pic || []),
  );
}

export function saveBody(task: LoadedTask, values: ReportValues): TaskSave {
  const site = splitIdName(values.servicerSiteConfig);
  return {
    attachInfo: {
      ...task.attachInfo,
      timerAttach: photosOf(values.timerAttach),
      afterAttach: resolveAttach(task, values),
    },
    carMaintainId: task.carMaintainId,
    servicerStatus: task.servicerStatus?.name,
    remark: values.remark,
    servicerZoneId: site.id ? Number(site.id) : null,
    servicerSiteName: site.id ? site.name : undefined,
  };
}

export function submissionBody(task: LoadedTask, values: ReportValues): TaskSubmission {
  const { cost, carId, servicerId, totalMileage, maintainMileage } = task;
  const maintainDetailList = resolveEmunArray(task.maintainDetailList ?? []);
  return { ...saveBody(task, values), cost, carId, servicerId, totalMileage, maintainMileage, maintainDetailList };
}
