import type { CarCheckItemGroup, CheckType } from './types';

export const SafeOptions = [
  '绕车一周检查并按要求拍照。（1）头左右外观照各一张（注意检查外观剐蹭，倒车镜等问题）；（2）挂左右两侧外观照各一张（注意检查挂车前顶出是否异常）；（3）挂厢后部全景含保险杠照片一张（注意检查保险杠缺失，反光条问题）；（4）挂车接气管处照片一张（注意检查接线管漏气，EBS插孔异常）；（5）马腿及铰链照片一张；（6）异常处照片数张。',
  '轮胎问题排查，确保轮胎无刺伤/割伤/偏磨/鼓包，胎纹间无大夹石刺伤胎冠，轮辋无变形开裂',
  '确认车辆保险杠（重点后保险杠）、反光贴、EBS接口等是否安全可靠？',
  '车辆应急物资（2个反光衣、2个灭火器、2个水桶、1个三角警示障碍牌、2个三角木）是否齐全？',
] as const;

export const AssetsOptions = ['再次确定车辆外观是否正常？', '备胎数'] as const;

export const SpecialOptions = '异常区分（可多选）';

const labelExtra = '（7）驾驶仓正对驾驶员摄像头照片（检查摄像头是否脏污）。';

const DRIVER_CAMERA_ORDERS = ['OUT_BUSINESS', 'EMPTY_BUSINESS', 'IN_BUSINESS', 'BRANCH_BUSINESS'];

const appendDriverCameraCheckText = (text: string) => text.replace(/。$/, '；') + labelExtra;

/** The safety questions that follow the walk around the vehicle. */
export const SAFETY_QUESTIONS = [
  { name: 'safeCheckHealth', text: SafeOptions[1], good: '没有问题', bad: '有问题' },
  { name: 'safeCheckCar', text: SafeOptions[2], good: '没有问题', bad: '有问题' },
  { name: 'safeCheckSupply', text: SafeOptions[3], good: '没有缺失', bad: '有缺失' },
] as const;

export const EXCEPTION = { none: '0', head: '1', trailer: '2' } as const;

/** What one check asks. The form and the records that it sends are both made from this. */
export interface Questionnaire {
  hasSafety: boolean;
  hasAssets: boolean;
  /** The first safety text, which asks for the photos. */
  walkAround: string;
  checkItems: CarCheckItemGroup[];
}

interface Circumstances {
  checkType?: CheckType;
  businessType?: string;
  isCanSafeCheck: boolean;
  checkItems: CarCheckItemGroup[];
}

export function questionnaireOf({ checkType, businessType, isCanSafeCheck, checkItems }: Circumstances): Questionnaire {
  const isByDriver = checkType !== 'SERVICE_PROVIDER_CHECK';
  const asksDriverCamera = checkType === 'DISPATCH_CAR_CHECK' && DRIVER_CAMERA_ORDERS.includes(businessType ?? '');
  return {
    hasSafety: isByDriver && isCanSafeCheck,
    hasAssets: isByDriver,
    walkAround: asksDriverCamera ? appendDriverCameraCheckText(SafeOptions[0]) : SafeOptions[0],
    checkItems,
  };
}

/** The server's items in form order. Their texts may repeat or hold "." and "[", so positions name the fields. */
export const serverQuestions = (groups: readonly CarCheckItemGroup[]) =>
  groups
    .flatMap(({ carCheckCycle, items }) => (items || []).map((text) => ({ carCheckCycle, text })))
    .map((question, position) => ({ ...question, name: `item${position}` as const }));

/** A question's answer; the empty text until it is touched. */
export type CheckAnswer = { value?: string; remark?: string; photos?: string[] } | '';

type QuestionName =
  (typeof SAFETY_QUESTIONS)[number]['name'] | 'assetsCheckTire' | 'assetsCheckSpareTire' | `item${number}`;

export type CheckValues = Partial<Record<QuestionName, CheckAnswer>> & {
  safeCheckPhoto?: string[] | '';
  /** In the order of ticking. */
  whichException: string[];
};
