import { isRecord } from '@/core/isSameData';

// A field goes by three names: its id in the schema ("legs[].from"), its data path in the form data
// ("legs[0].from") and its registered name in the form state ("legs/0//from"), where nothing nests.

export const ROOT = '#';

/** The id with its list markers filled by the row indexes, outermost first; markers left over are dropped. */
export function getDataPath(id: string, dataIndex: readonly number[] = []): string {
  let depth = 0;
  return id.replace(/\[\]/g, () => (depth < dataIndex.length ? `[${dataIndex[depth++]}]` : ''));
}

/** The path of the record that holds the field. */
export function getParentPath(dataPath: string): string {
  const lastDot = dataPath.lastIndexOf('.');
  return lastDot < 0 ? ROOT : dataPath.slice(0, lastDot);
}

export const getRegisteredName = (dataPath: string) => dataPath.replace(/[[\].]/g, '/');

type Step = string | number;

const stepsOf = (dataPath: string): Step[] =>
  dataPath === ROOT
    ? []
    : (dataPath.match(/\[\d+\]|[^.[\]]+/g) ?? []).map((step) => (step[0] === '[' ? Number(step.slice(1, -1)) : step));

function stepInto(holder: unknown, step: Step): unknown {
  if (Array.isArray(holder)) return holder[Number(step)];
  return isRecord(holder) && Object.hasOwn(holder, step) ? holder[step] : undefined;
}

export const getValueByPath = (formData: unknown, dataPath: string): unknown =>
  stepsOf(dataPath).reduce(stepInto, formData);

function put(holder: unknown, [step, ...deeper]: Step[], value: unknown): unknown {
  if (step === undefined) return value;
  const item = put(stepInto(holder, step), deeper, value);
  if (typeof step === 'string') return { ...(isRecord(holder) ? holder : {}), [step]: item };
  const rows: unknown[] = Array.isArray(holder) ? [...holder] : [];
  while (rows.length < step) rows.push({});
  rows[step] = item;
  return rows;
}

/** A copy of the form data with one value set. Missing rows and records on the way are created. */
export function withValueAt(formData: Record<string, unknown>, dataPath: string, value: unknown) {
  const changed = put(formData, stepsOf(dataPath), value);
  return isRecord(changed) ? changed : {};
}

/** A copy of the form data without the field at the path. */
export function withoutValueAt(formData: Record<string, unknown>, dataPath: string) {
  const parentPath = getParentPath(dataPath);
  const holder = getValueByPath(formData, parentPath);
  if (!isRecord(holder)) return formData;
  const { [lastKeyOf(dataPath)]: _dropped, ...others } = holder;
  return withValueAt(formData, parentPath, others);
}

export const lastKeyOf = (dataPath: string) => dataPath.slice(dataPath.lastIndexOf('.') + 1);

/** Where a field of the list stood before the row at `deleted` was taken out; nothing when it has not moved. */
export function pathBeforeDeletion(dataPath: string, listPath: string, deleted: number): string | undefined {
  if (!dataPath.startsWith(`${listPath}[`)) return undefined;
  const inList = dataPath.slice(listPath.length + 1);
  const row = Number.parseInt(inList, 10);
  return row < deleted ? undefined : `${listPath}[${inList.replace(/^\d+/, String(row + 1))}`;
}
