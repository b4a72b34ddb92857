import { toWhether } from '@/core/enums';
import { isTrailerNumber } from '@/features/tasks/rules';
import { AWAITING_AUDIT, type Choice, chosen, getEnumName, isSimplified } from '../rules';
import type { InventoryTask, TaskId, VehicleInventoryBody } from '../types';
import type { HeldPhotos } from './heldPhotos';

/** The inventory type whose hubs and spare tyres are chosen from 0, 1 and 2. */
const COUNTED_BY_RADIO_KEY = 46302;
const MAX_SPARE_TYRES = 10;
const MAX_KILOMETRES = 2_000_000;

/** A hidden field is absent. */
export interface CheckValues {
  carTrailerId?: string;
  fleetName?: string;
  headDrivingLicense?: Choice;
  headOperateLicense?: Choice;
  headSpareKey?: Choice;
  businessStatus?: Choice;
  shipmentScheduleName?: string;
  remark?: string;
  spareTireNum?: number | string;
  hubNum?: number;
  meterKilometers?: string;
  /** Only says whether photos are held. */
  photos?: string;
}

/** A claimed task counts as one with a settled plate until it has been loaded again. */
export const asClaimed = (task: InventoryTask): InventoryTask => ({
  ...task,
  status: { key: 0, value: '', ...task.status, name: AWAITING_AUDIT },
});

const hasOdometer = (plate: string | undefined) => Boolean(plate && !isTrailerNumber(plate));

const typesSpareTyres = (task: InventoryTask) => task.carKind?.name === 'CAR_KIND1';

export function shownFields(task: InventoryTask, asksSpareKey: boolean) {
  const radios = task.inventoryType?.key === COUNTED_BY_RADIO_KEY;
  return {
    fullQuestions: !isSimplified(task),
    spareKey: Boolean(task.headSpareKey) || asksSpareKey,
    spareTyreInput: typesSpareTyres(task),
    // Both spare-tyre rows are one field, so the input, which has the wider range, takes precedence.
    spareTyreRadio: radios && !typesSpareTyres(task),
    hubs: radios,
    odometer: hasOdometer(task.carTrailerId),
  };
}

const isWhole = (text: string) => Number.isFinite(Number(text)) && !text.includes('.') && text.trim() !== '';

export function validateSpareTyres(value: number | string) {
  const count = Number(value);
  return isWhole(String(value)) && count >= 0 && count <= MAX_SPARE_TYRES ? undefined : '请输入0-10之间正整数';
}

export function validateKilometres(value: number | string) {
  const kilometres = Number(value);
  if (Number.isFinite(kilometres) && kilometres > MAX_KILOMETRES) return '请输入2000000以下正整数';
  return isWhole(String(value)) && kilometres > 0 ? undefined : '请输入大于0正整数';
}

export interface Submission extends Omit<HeldPhotos, 'photoList'> {
  id: TaskId;
  queryInfo: InventoryTask;
  /** The plate that was scanned or claimed, unless its check has failed. */
  scannedPlate?: string;
  inventoryAddress: string;
  position?: { latitude: number; longitude: number };
}

function isSameCar(plate: string | undefined, { uploadResult: { data }, scannedPlate }: Submission) {
  const photographed = data?.carChangeAfter || data?.number;
  // A stored photo is not read again, and may show another vehicle than the one that he stands at.
  return photographed ? photographed === plate : !scannedPlate;
}

export function buildCheckBody(values: CheckValues, submission: Submission): VehicleInventoryBody {
  const { queryInfo: task, position } = submission;
  return {
    id: submission.id,
    businessStatus: chosen(values.businessStatus),
    carTrailerId: values.carTrailerId,
    fleetName: values.fleetName,
    inventoryTime: task.inventoryTime ?? undefined,
    inventoryAddress: submission.inventoryAddress,
    remark: values.remark,
    shipmentScheduleName: values.shipmentScheduleName,
    inventoryImgRange: submission.inventoryImgRange,
    isSameCar: toWhether(isSameCar(values.carTrailerId, submission)),
    carIdGetType: submission.scannedPlate ? 'QR_CODE_SCAN' : undefined,
    inventoryLat: position?.latitude,
    inventoryLng: position?.longitude,
    headDrivingLicense: chosen(values.headDrivingLicense),
    headOperateLicense: chosen(values.headOperateLicense),
    spareTireNum: values.spareTireNum,
    whetherSimplify: getEnumName(task.whetherSimplify) ?? null,
    headSpareKey: chosen(values.headSpareKey) || undefined,
    hubNum: typesSpareTyres(task) ? undefined : values.hubNum,
    meterKilometers: hasOdometer(values.carTrailerId) ? values.meterKilometers : undefined,
  };
}
