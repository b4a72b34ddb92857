import { isSimplified, isTrailerTask } from '../rules';
import type { InventoryTask, PhotoMap } from '../types';

const LABELS = {
  carPlatePhoto: '车牌照片',
  trailerFrontCenter: '正前方照片',
  trailerBody: '车体照片',
  boxNameplate: '箱体铭牌照片',
  chassisFrameNameplate: '骨架铭牌照片',
  trailerVinChassis: '车架号照片',
  spareTire: '备胎照片',
  wheelHubPhoto: '轮毂照片',
  wheelEndCapLube: '轮端盖润滑油照片',
  trailerDoubleCert: '车辆双证照片',
  tractorBody: '车体照片',
  cabInterior: '驾驶室内照片',
  vinChassis: '车架号照片',
  instrumentCluster: '码表照片',
  vehicleNameplate: '车辆铭牌照片',
  doubleCertAndSpareKey: '车辆双证照片及备用钥匙',
};

export type PhotoKey = keyof typeof LABELS;

/** The slots of two photos, each of which has its own example. */
const PAIRS: readonly PhotoKey[] = ['trailerBody', 'spareTire', 'tractorBody', 'cabInterior'];
const MAX_HUB_PHOTOS = 6;

const SETS: Record<'trailer' | 'tractor', Record<'full' | 'simplified', readonly PhotoKey[]>> = {
  trailer: {
    full: [
      'trailerFrontCenter',
      'trailerBody',
      'boxNameplate',
      'chassisFrameNameplate',
      'trailerVinChassis',
      'spareTire',
      'wheelHubPhoto',
      'wheelEndCapLube',
      'carPlatePhoto',
      'trailerDoubleCert',
    ],
    simplified: ['spareTire', 'wheelHubPhoto', 'carPlatePhoto'],
  },
  tractor: {
    full: [
      'carPlatePhoto',
      'tractorBody',
      'cabInterior',
      'vinChassis',
      'instrumentCluster',
      'vehicleNameplate',
      'doubleCertAndSpareKey',
      'wheelEndCapLube',
    ],
    simplified: ['carPlatePhoto', 'instrumentCluster'],
  },
};

export interface InventoryPhotoSlot {
  photoSubmitKey: PhotoKey;
  label: string;
  /** The photos required, or the places offered. Absent while the server has not named it. */
  count?: number;
  /** Marks a count that is an upper limit. */
  maxCount?: number;
  required: boolean;
  examplePhotos: string[];
}

/** The last answer to the request for example pictures, as model `basicData` keeps it. */
export interface Examples {
  examplePic: Partial<Record<string, string>>;
  exampleUploadCount: Partial<Record<string, number | string | null>>;
  exampleCarTrailerId?: string;
}

function demandOf(key: PhotoKey, wheelEnds: number | undefined) {
  if (key === 'wheelHubPhoto') return { count: MAX_HUB_PHOTOS, maxCount: MAX_HUB_PHOTOS, required: false };
  if (key === 'wheelEndCapLube') return { count: wheelEnds, required: (wheelEnds ?? 0) > 0 };
  return { count: PAIRS.includes(key) ? 2 : 1, required: true };
}

export function slotsFor(task: InventoryTask, plate: string | undefined, examples: Examples): InventoryPhotoSlot[] {
  // The number of wheel ends is one vehicle's; the pictures serve for all.
  const named = examples.exampleCarTrailerId === plate ? examples.exampleUploadCount.wheelEndCapLube1 : undefined;
  const wheelEnds = named == null ? undefined : Number(named);
  const keys = SETS[isTrailerTask(task) ? 'trailer' : 'tractor'][isSimplified(task) ? 'simplified' : 'full'];
  return keys.map((key) => ({
    photoSubmitKey: key,
    label: LABELS[key],
    ...demandOf(key, wheelEnds),
    examplePhotos: (PAIRS.includes(key) ? [1, 2] : [1]).flatMap((place) => examples.examplePic[key + place] || []),
  }));
}

export const usableIds = (ids: PhotoMap[string]) => (ids || []).filter((id) => id && String(id).trim() !== '');

/** Drops the empty places, and the slots that are then empty. */
export const formatInventoryImgRange = (photos: PhotoMap): PhotoMap =>
  Object.fromEntries(
    Object.entries(photos)
      .map(([key, ids]) => [key, usableIds(ids)] as const)
      .filter(([, ids]) => ids.length > 0),
  );

/** What is missing, one message each. */
export function validateInventoryData(slots: readonly InventoryPhotoSlot[], photos: PhotoMap) {
  const messages: string[] = [];
  let needed = 0;
  let taken = 0;
  for (const { photoSubmitKey, label, count = 0 } of slots.filter(({ required }) => required)) {
    const held = usableIds(photos[photoSubmitKey]).length;
    if (held === 0) messages.push(`缺少必拍照片：${label}`);
    else if (held < count) messages.push(`${label}照片数量不足，需要${count}张，当前${held}张`);
    needed += count;
    taken += held;
  }
  if (taken < needed) messages.push(`照片总数不足，需要${needed}张，当前已上传${taken}张`);
  return messages;
}

export const hasCompleteInventoryPhotos = (slots: readonly InventoryPhotoSlot[], photos: PhotoMap) =>
  validateInventoryData(slots, photos).length === 0;

/** The photos that belong to these slots. */
export const photosOf = (slots: readonly InventoryPhotoSlot[], photos: PhotoMap): PhotoMap =>
  Object.fromEntries(
    slots.flatMap(({ photoSubmitKey: key }) => (Array.isArray(photos[key]) ? [[key, photos[key]]] : [])),
  );
