/*
 * Turns a cost record into a fixed list of read-only form rows, in the order they are shown, with
 * units beside the figures. Nothing is kept between calls, so a changed record needs a new call.
 */
import { formatTime } from '@/core/helpers/time';
import type { InputField } from '@/forms/FormFieldItem';
import { figureStyle } from '../report/fields';
import type { CostApplyRecord } from '../report/types';

export function confirmationRows(report: CostApplyRecord): InputField[] {
  // Values become text here. Null, undefined, an empty string and the number 0 give an empty
  // field.
  const row = (name: string, label: string, value: string | number | null | undefined, unit?: string | null) => ({
    name,
    label,
    disabled: true,
    initValue: value ? String(value) : '',
    extra: unit,
  });
  // Only 'L' is translated: 30 with 'L' shows 升 beside it, while another unit is shown as it came.
  const quantityUnit = report.numberInfo?.unit;
  const innerStyle = figureStyle(true);
  return [
    row('carCostApplyConfigName', '费用项', report.carCostApplyConfigName),
    row('carId', '车牌号', report.spareCarId || report.carId),
    row('happenTime', '发生时间', formatTime(report.happenTime, 'YYYY-MM-DD HH:mm')),
    row('unitPrice', '单价', report.unitPrice, report.unitPriceInfo?.unit),
    { ...row('number', '数量', report.number, quantityUnit === 'L' ? '升' : quantityUnit), innerStyle },
    { ...row('cost', '金额', report.cost, '元'), innerStyle },
    row('actualSchedule', '实际线路', report.actualSchedule),
    row('orderId', '运输凭单号', report.orderId),
  ];
}
