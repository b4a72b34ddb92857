/*
 * Turns the raw values of the check list form into the request body. The chosen content decides
 * which vehicles are read; their checks are looked up by form name and written under their record
 * key. The parties and the id come from the record, not from the form.
 */
import { toWhether, WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { CheckDetails, HandoverBody, HandoverCheckDetail, HandoverRecord } from '../types';
import { type Check, checksOf, partsOf, TANK, type VehiclePart } from './checks';

/** A field that is not in the form is absent. */
export type HandoverValues = Partial<Record<string, string | string[] | null>>;

/**
 * A field may deliver a list, of which the first entry counts: ['HEAD'] becomes 'HEAD'. An empty
 * list and null become undefined, but an empty string stays.
 */
const textOf = (value: HandoverValues[string]) => (Array.isArray(value) ? value[0] : (value ?? undefined));

/**
 * Photos stay a list, except for the tank or a value that is no list, which give one id or an
 * empty string. So ['', 'a'] becomes ['a'] for the cab and 'a' for the tank.
 */
function checkDetail(values: HandoverValues, { key, name }: Check): HandoverCheckDetail {
  const photos = values[`${name}Photos`];
  return {
    whether: textOf(values[name]),
    annexList: key !== TANK && Array.isArray(photos) ? finishedFileIds(photos) : (finishedFileIds(photos)[0] ?? ''),
    explain: textOf(values[`${name}Explain`]),
    number: textOf(values[`${name}Number`]),
  };
}

/**
 * The acceptance photo's key is left out altogether until its upload has finished.
 */
function partDetails(values: HandoverValues, part: VehiclePart, isPickUp: boolean): CheckDetails {
  const [acceptanceForm] = finishedFileIds(values[part.acceptanceForm.name]);
  return {
    ...Object.fromEntries(checksOf(part, isPickUp).map((check) => [check.key, checkDetail(values, check)])),
    ...(acceptanceForm && { acceptanceForm }),
  };
}

/** The body of an autosave and, with a signature added, of the submission. */
export function processValuesFunc(
  values: HandoverValues,
  record: HandoverRecord,
  { handoverType, isPickUp }: { handoverType: string | undefined; isPickUp: boolean },
): HandoverBody {
  // Uses || so that an empty string counts as no choice too.
  const handoverContent = textOf(values.handoverContent) || undefined;
  const parts = partsOf(handoverContent);
  // Only an explicit no on a chosen vehicle is a fault; an unanswered check is not.
  const hasFault = parts.some((part) => checksOf(part, isPickUp).some(({ name }) => values[name] === WHETHER_NO.name));
  return {
    carHandoverId: record.carHandoverId ?? '',
    carId: textOf(values.carId),
    trailerId: textOf(values.trailerId),
    handoverContent,
    handoverType,
    handoverPlace: textOf(values.handoverPlace),
    receiverCode: record.receiverCode ?? '',
    receiverName: record.receiverName ?? '',
    transferorCode: record.transferorCode ?? '',
    transferorName: record.transferorName ?? '',
    transferorRemark: textOf(values.transferorRemark),
    receiverRemark: textOf(values.receiverRemark),
    handoverPromise: WHETHER_YES.name,
    handoverIsNormal: toWhether(!hasFault),
    ...Object.fromEntries(parts.map((part) => [part.details, partDetails(values, part, isPickUp)])),
  };
}
