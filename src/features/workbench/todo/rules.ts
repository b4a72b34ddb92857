import {
  ADD_DRIVER_LICENSE_CODE,
  ADD_JOB_CERTIFICATE_CODE,
  CAR_INVENTORY_CODE,
  CAR_MAINTAIN_CODE,
  EMERGENCY_SUPPLIES_INVENTORY_CODE,
  EXPIRE_DRIVER_LICENSE_CODE,
  EXPIRE_JOB_CERTIFICATE_CODE,
  TRAILER_INVENTORY_CODE,
  WHETHER_NO_KEY,
  WHETHER_YES_KEY,
} from '@/core/enums';
import type { MaintainTask } from '@/features/maintenance/tasks/types';
import type { ZoneCourse } from '@/features/training/course/types';
import type { ReminderRecord } from './types';

export type TodoAction = 'certificate' | 'vehicleInventory' | 'emergencyInventory' | 'maintenance';

interface Kind {
  action: TodoAction;
  button: string;
  status: [open: string, closed: string];
  noDeadline?: string;
  describe(deadline: string): string[];
}

const renewal = (certificate: string): Kind => ({
  action: 'certificate',
  button: '去更新证件',
  status: ['待处理', '已处理'],
  describe: (deadline) => [`请于 ${deadline} 前处理${certificate}到期更新证件信息`],
});

const firstUpload = (certificate: string, photos: string): Kind => ({
  action: 'certificate',
  button: '去上传证件',
  status: ['待处理', '已处理'],
  noDeadline: `请尽快上传${certificate}信息`,
  describe: () => [`准备好${certificate}，点击`, '去上传证件', `去上传${certificate}${photos}，并通知车队长审核`],
});

const inventory = (action: TodoAction, button: string): Kind => ({
  action,
  button,
  status: ['待盘点', '已盘点'],
  describe: (deadline) => [`请于 ${deadline} 前去执行盘点任务，上传相应的照片数量，务必保证录入信息，准确有效`],
});

/**
 * A key that is missing here is not an error: the card still shows its title and countdown, but no
 * status or button.
 */
const KINDS: Partial<Record<number, Kind>> = {
  [EXPIRE_JOB_CERTIFICATE_CODE]: renewal('从业证'),
  [EXPIRE_DRIVER_LICENSE_CODE]: renewal('驾驶证'),
  [ADD_JOB_CERTIFICATE_CODE]: firstUpload('从业证', '照片'),
  [ADD_DRIVER_LICENSE_CODE]: firstUpload('驾驶证', '正反面照片'),
  [TRAILER_INVENTORY_CODE]: inventory('vehicleInventory', '去盘点车挂'),
  [CAR_INVENTORY_CODE]: inventory('vehicleInventory', '去盘点车辆'),
  [CAR_MAINTAIN_CODE]: {
    action: 'maintenance',
    button: '去保养车辆',
    status: ['待保养', '已处理'],
    describe: (deadline) => [`请于 ${deadline} 前执行保养任务，保养结束后上传照片。务必保证录入信息准确有效`],
  },
  [EMERGENCY_SUPPLIES_INVENTORY_CODE]: inventory('emergencyInventory', '去盘点物资'),
};

export const kindOf = ({ todoType }: ReminderRecord) => (todoType ? KINDS[todoType.key] : undefined);

export const isRejected = ({ isHavedReject }: ReminderRecord) => isHavedReject?.key === WHETHER_YES_KEY;

/**
 * An item without isHandled counts as closed, and so shows the second status.
 */
const isOpen = ({ isHandled }: ReminderRecord) => isHandled?.key === WHETHER_NO_KEY;

const DAY = 86_400_000;

/** Parsed by hand: JavaScript engines disagree on the time zone of a bare date. Empty when it cannot be read. */
export function countdownLine(expiryDate: string, now: Date): string {
  // Anchored only at the start, so text after the date or time is ignored. 长期 does not match and
  // gives an empty line.
  const fields = /^(\d{4})[-/](\d\d?)[-/](\d\d?)(?:[ T](\d\d?):(\d\d)(?::(\d\d))?)?/.exec(expiryDate);
  if (!fields) return '';
  // Absent time parts count as 0, so a bare date means the midnight at which that day begins.
  const field = (index: number) => Number(fields[index] ?? 0);
  const left = new Date(field(1), field(2) - 1, field(3), field(4), field(5), field(6)).getTime() - now.getTime();
  // Started days count in full: 8 hours left give ceil(0.33) = 1, and 10 hours past give 1 as
  // well. Exactly on the deadline left is 0, which reads as 0 days past.
  const days = Math.ceil(Math.abs(left) / DAY);
  return left > 0 ? `距离截止日期还剩${days}天` : `距离截止日期已超过${days}天`;
}

export interface CardTexts {
  title?: string;
  status?: string;
  contents: string[];
  description?: string[];
}

/**
 * A rejection replaces the usual instructions with its reason, even for an unknown kind. Only
 * vehicle inventories get the current month in the title: in June 事项 becomes 6月事项.
 */
export function reminderTexts(item: ReminderRecord, now: Date): CardTexts {
  const { title, expiryDate, rejectReason } = item;
  const kind = kindOf(item);
  // An unreadable deadline gives no line at all; noDeadline steps in only when there is no
  // deadline text.
  const mainLine = expiryDate && typeof expiryDate === 'string' ? countdownLine(expiryDate, now) : kind?.noDeadline;
  return {
    title: kind?.action === 'vehicleInventory' ? `${now.getMonth() + 1}月${title ?? ''}` : title,
    status: kind?.status[isOpen(item) ? 0 : 1],
    contents: mainLine ? [mainLine] : [],
    description: isRejected(item) ? [`驳回原因： ${rejectReason ?? ''}`] : kind?.describe(expiryDate ?? ''),
  };
}

export const courseTexts = ({ courseName, courseStartTime, courseEndTime, coursePlace }: ZoneCourse): CardTexts => ({
  title: courseName,
  contents: [`培训时间: ${courseStartTime ?? ''} ~ ${courseEndTime ?? ''}`, `培训地点: ${coursePlace ?? ''}`],
});

export const upkeepTexts = ({ carId, servicerName, managerName, managerPhoneNo }: MaintainTask): CardTexts => ({
  title: carId,
  contents: [`服务商: ${servicerName ?? ''}`, `负责人: ${managerName ?? ''}`, `负责人电话: ${managerPhoneNo ?? ''}`],
});
