/*
 * Holds the fixed choices and texts of the event report form, and the pure functions that turn a
 * choice into options, hints, report text or a list of earlier reports.
 */
import type { EnumRecord } from '@/core/enums';
import { isSameOrder } from '@/features/tasks/rules';
import type { Order } from '@/features/tasks/types';

export const EVENT_TYPE_GROUP = 21300;
export const MAX_PHOTOS = 7;

/**
 * The order here is the order in the list. A key without a record is left out, and a record whose
 * key is missing here is not offered.
 */
const OFFERED_KEYS = [21312, 21307, 21305, 21303, 21315, 21313, 21311, 21306, 21304, 21301, 21314, 21310];

export const eventTypeOptions = (records: readonly EnumRecord[] = []) =>
  OFFERED_KEYS.flatMap((key) => records.filter((record) => record.key === key)).map(({ name, value }) => ({
    label: value,
    value: name,
  }));

/** A missed or faulty clock-in must be given a reason. */
export const isClockInEvent = (name: string) => name === 'ABNORMAL_DEPARTURE_PUNCH' || name === 'ABNORMAL_ARRIVE_PUNCH';

/**
 * The 200 and the 7 in these texts repeat the form's maxLength and MAX_PHOTOS, so they have to
 * change together.
 */
const DEFAULT_HINTS = {
  placeholder: '请输入200字以内文字描述内容',
  photoTip: '请拍摄表明事件关键信息相应照片，最多7张',
};

const REASONS: Record<string, Partial<typeof DEFAULT_HINTS>> = {
  系统异常: { photoTip: '需上传系统异常的截图（超区域未打卡非系统异常，请勿上报）' },
  在途更改线路: { placeholder: '需备注实际线路' },
  在途取消任务: { placeholder: '需备注原任务号和新任务号' },
  不可抗力原因临时接挂: { placeholder: '需备注因何种原因不能进分拨，并备注注临时接挂地点' },
  站点搬迁或新增站点: {
    placeholder: '如果是站点搬迁，需备注原站点和新站点名称，如果是新增站点，需备注新增站点名称',
  },
  'APP未接收到任务，被强制要求发车': { photoTip: '需上传强制发车的证据（运输凭单、事前报备截图）' },
};

export const reasonOptions = Object.keys(REASONS).map((reason) => ({ label: reason, value: reason }));

/**
 * The reason's own hints are spread last and win: 在途更改线路 replaces the placeholder but keeps the
 * default photo tip. A reason without an entry gets both defaults.
 */
export const hintsFor = (reason: string) => ({ ...DEFAULT_HINTS, ...REASONS[reason] });

/**
 * With a reason, 系统异常 and 黑屏 become 系统异常：黑屏; without one the description goes out as typed.
 */
export const reportContentOf = (reason: string | undefined, description: string) =>
  reason ? `${reason}：${description}` : description;

/** An event as the order's record tells of it. */
type OrderEvent = NonNullable<Order['eventReportDetailVos']>[number];

/** The order's earlier reports. The held order can still be the one opened before. */
export const reportsOf = (order: Order | null, orderId: string): readonly OrderEvent[] =>
  (isSameOrder(order?.id, orderId) && order?.eventReportDetailVos) || [];
