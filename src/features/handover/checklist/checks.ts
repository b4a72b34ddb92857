/*
 * Holds the tables behind the check list: what is asked about each vehicle, and which answers need
 * photos or a quantity. The form rows and the request body are both built from them, so a check
 * added here reaches both. A check goes by its key in the record and by its name in the form, and
 * the two differ only where both vehicles use the same key.
 */
import type { HandoverCheckDetail, HandoverRecord } from '../types';

/**
 * Ties a question to its places in the record and in the form. The trailer's spare tyre has the
 * key spareTire and the name hanging_spareTire, so its quantity is the form field
 * hanging_spareTireNumber.
 */
export interface Check {
  /** The key in the stored record. */
  key: string;
  /** The form key of the answer; the other fields of the check add a suffix to it. */
  name: string;
  label: string;
}

/** The tractor's or the trailer's block of a form. */
export interface VehiclePart {
  /**
   * Compared with the handover's content by partsOf, where HEAD_HANGING stands for both vehicles.
   */
  content: 'HEAD' | 'HANGING';
  /**
   * The property that holds this vehicle's answers, both in the record and in the request body.
   */
  details: 'carHandoverDetail' | 'trailerHandoverDetail';
  vehicle: { name: 'carId' | 'trailerId'; label: string };
  /** The choice between all vehicles and the recently used ones. */
  scope: { name: 'allCars' | 'allTrailers'; label: string };
  checks: readonly Check[];
  /** These come first, in a pick-up only. */
  pickUpChecks: readonly Check[];
  unansweredMessage: string;
  /**
   * Record keys without a prefix. A "否" to one of these still asks for an explanation but leaves
   * the photos optional.
   */
  photoNotRequired: readonly string[];
  /**
   * Record keys of the checks that get a quantity row, whatever the answer is.
   */
  counted: readonly string[];
  acceptanceForm: { name: string; title: string };
}

/**
 * This check is treated apart: its row shows the tank figures, it takes a single photo, and its
 * annexList is stored as one id instead of a list.
 */
export const TANK = 'tank';

/** Both vehicles have these checks, so their form keys need a prefix. */
const SHARED_KEYS = ['lighting', 'tyre', 'spareTire'];

/**
 * The order of the labels becomes the order of the rows. With the prefix hanging_, tyre is named
 * hanging_tyre, while horseLeg keeps its key as its name.
 */
const checkList = (prefix: string, labels: Record<string, string>): Check[] =>
  Object.entries(labels).map(([key, label]) => ({ key, label, name: SHARED_KEYS.includes(key) ? prefix + key : key }));

/**
 * Covers the pick-up checks as well, from invoice to serviceManual.
 */
const carHandoverPhotoNotRequiredFields = [
  'driverLicense',
  'taxiLicense',
  'oilCard',
  'etcCard',
  'driverCard',
  'carKey',
  'ureaKey',
  'liftingJack',
  'towbar',
  'fireExtinguisher',
  'reflectiveVest',
  'absLine',
  'invoice',
  'certificate',
  'environmental',
  'agreementProof',
  'serviceManual',
];

const trailerHandoverPhotoNotRequiredFields = ['trailerLicense', 'trailertaxiLicense', 'toolboxKey'];

export const HEAD: VehiclePart = {
  content: 'HEAD',
  details: 'carHandoverDetail',
  vehicle: { name: 'carId', label: '车牌号' },
  scope: { name: 'allCars', label: '查询全部车辆' },
  unansweredMessage: '请选择',
  photoNotRequired: carHandoverPhotoNotRequiredFields,
  counted: ['carKey', 'ureaKey'],
  acceptanceForm: { name: 'head_acceptanceForm', title: '车头验收单拍照' },
  pickUpChecks: checkList('head_', {
    invoice: '发票是否齐全',
    certificate: '合格证是否齐全',
    environmental: '环保清单是否齐全',
    agreementProof: '一致证是否齐全',
    serviceManual: '服务手册是否齐全',
  }),
  checks: checkList('head_', {
    cab: '驾驶室是否整洁',
    driverLicense: '行驶证是否齐全',
    taxiLicense: '营运证是否齐全',
    oilCard: '油卡是否齐全',
    etcCard: 'ETC卡是否齐全',
    driverCard: '司机卡是否齐全',
    carKey: '车钥匙是否齐全',
    ureaKey: '尿素钥匙是否齐全',
    carAppearance: '车辆外观是否干净',
    lighting: '灯光是否干净',
    frontWindShield: '前挡风玻璃是否完好',
    bumper: '保险杠是否完好',
    deflector: '导流罩是否完好',
    rearAxle: '后桥是否完好',
    transmissionCase: '变速箱是否完好',
    engine: '发动机是否完好',
    waterTank: '水箱是否完好',
    fender: '挡泥板是否完好',
    tyre: '轮胎是否完好',
    spareTire: '备胎是否完好',
    liftingJack: '千斤顶是否完好',
    towbar: '拖车钩是否完好',
    fireExtinguisher: '灭火器是否完好',
    reflectiveVest: '反光背心是否齐全',
    absLine: 'ABS线是否完好',
    ureaTank: '尿素箱是否完好',
    [TANK]: '油箱是否加满',
  }),
};

/**
 * There are no extra pick-up checks here, but a pick-up still adds the acceptance photo, which
 * depends on isPickUp alone.
 */
export const HANGING: VehiclePart = {
  content: 'HANGING',
  details: 'trailerHandoverDetail',
  vehicle: { name: 'trailerId', label: '车挂号' },
  scope: { name: 'allTrailers', label: '查询全部车挂' },
  unansweredMessage: '照片不能为空',
  photoNotRequired: trailerHandoverPhotoNotRequiredFields,
  counted: ['spareTire'],
  acceptanceForm: { name: 'hanging_acceptanceForm', title: '车挂验收单拍照' },
  pickUpChecks: [],
  checks: checkList('hanging_', {
    trailerLicense: '挂车行驶证是否齐全',
    trailertaxiLicense: '挂车运营证是否齐全',
    trailerAppearance: '挂车外观是否完好',
    toolboxKey: '工具箱钥匙是否齐全',
    lighting: '灯光是否完好',
    chamberIn: '厢内是否完好',
    horseLeg: '马腿是否完好',
    tyre: '轮胎是否完好',
    spareTire: '备胎是否完好',
  }),
};

/**
 * The tractor comes before the trailer. Content that is undefined or unknown gives no parts, and
 * so neither rows nor details.
 */
export const partsOf = (content: string | undefined) =>
  [HEAD, HANGING].filter((part) => content === part.content || content === 'HEAD_HANGING');

/**
 * Rows and body must be built with the same isPickUp, or the answers to the pick-up checks would
 * be shown but not sent.
 */
export const checksOf = (part: VehiclePart, isPickUp: boolean) =>
  isPickUp ? [...part.pickUpChecks, ...part.checks] : part.checks;

/**
 * Looks up by key, not by form name. The details can also hold plain strings such as the
 * acceptance photo's id, hence the type test. A missing block or check gives an empty object,
 * which reads as unanswered.
 */
export function storedCheck(record: HandoverRecord, part: VehiclePart, { key }: Check): HandoverCheckDetail {
  const detail = record[part.details]?.[key];
  return detail && typeof detail === 'object' ? detail : {};
}
