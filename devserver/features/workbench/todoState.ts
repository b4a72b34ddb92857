/*
 * Seeds the to-do list that a back end starts with, built on first use from a registered enum
 * group and the first demo driver, with its dates counted from that back end's clock.
 */
import type { EarlierReport, ReminderRecord } from '@/features/workbench/todo/types';
import { drivers } from '../../fleet/people';
import { defineEnum, type EnumRecord, whether } from '../../framework/enums';
import { defineState } from '../../framework/feature';

/**
 * Keys follow the order here, 48301 for the first name up to 48308 for the last, so inserting one
 * in the middle renumbers those after it.
 */
const kinds = defineEnum(48300, {
  EXPIRE_JOB_CERTIFICATE: '从业证到期',
  EXPIRE_DRIVER_LICENSE: '驾驶证到期',
  ADD_JOB_CERTIFICATE: '上传从业证',
  ADD_DRIVER_LICENSE: '上传驾驶证',
  TRAILER_INVENTORY: '车挂盘点',
  CAR_INVENTORY: '车辆盘点',
  CAR_MAINTAIN: '车辆保养',
  EMERGENCY_SUPPLIES_INVENTORY: '应急物资盘点',
});

type Todo = ReminderRecord & { report?: EarlierReport };

export const todoState = defineState(({ clock, files }) => {
  // `fields` is spread last, so an entry can replace a default, as the first one does with
  // `isHavedReject`.
  const todo = (id: number, todoType: EnumRecord, fields: Partial<Todo> = {}): Todo => ({
    id,
    todoType,
    title: todoType.value,
    driverEmpId: drivers[0].empId,
    isHandled: whether.WHETHER_NO,
    isHavedReject: whether.WHETHER_NO,
    ...fields,
  });
  const annexInfo = {
    driveCardAnnexCopy: files.picture('certificate', '驾驶证正本'),
    driveCardAnnex: files.picture('certificate', '驾驶证副本'),
  };
  return {
    todos: [
      todo(1, kinds.EXPIRE_DRIVER_LICENSE, {
        expiryDate: clock.date(12, 'day'),
        isHavedReject: whether.WHETHER_YES,
        rejectReason: '副本照片模糊，请重新拍摄',
        report: { annexInfo, expireDate: clock.time(6, 'year') },
      }),
      todo(2, kinds.ADD_JOB_CERTIFICATE),
      todo(3, kinds.CAR_INVENTORY, { expiryDate: clock.date(5, 'day'), targetId: 1 }),
      todo(4, kinds.EMERGENCY_SUPPLIES_INVENTORY, { expiryDate: clock.date(-1, 'day'), targetId: 2 }),
    ],
  };
});
