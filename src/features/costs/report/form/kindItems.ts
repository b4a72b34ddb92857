/*
 * Supplies the rows that depend on the chosen cost item, along with the rows for the audit state
 * and for what was read from a violation notice. kindItems looks the item's name up in a table of
 * row builders and runs the one it finds on the form's context. Options come from renderOptiopns
 * by number, and the stored report fills the initial values. Fields such as fuelMode and fineType
 * end up in otherFields when reportBody builds the request.
 */
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { moneyReg } from '@/forms/rules';
import { figureText } from '../fields';
import type { CostReportForm, TrafficViolationInfo } from '../types';
import { figureRules } from './formItems';
import { unitPriceError } from './rules';
import type { ReportValues, RowContext } from './types';

const FUEL_MODES = 40400;
const FINE_TYPES = 40700;
const REPAIR_POSITIONS = 48700;
const TALL_ROW = { minHeight: 60 };

type RowTable = (context: RowContext) => FormFieldItem<ReportValues>[];

/**
 * The price check hangs on both rows. On fuelMode it ignores the mode itself and takes cost and
 * litres from the whole form: 700 for 100 litres gives 7, which passes a band of 6.5 to 9. The
 * mode starts as CASH whatever was stored, in line with the options, which are cut down to the one
 * labelled 现金.
 */
const fuelCostItems: RowTable = ({ queryInfo, config, band, renderOptiopns, checkUnitPrice }) => [
  {
    name: 'number',
    label: '加油升数',
    keyboardType: 'numeric',
    placeholder: '请输入加油升数',
    extra: config?.numberInfo?.unit,
    need: 'numberInfo',
    rules: { ...figureRules('数量'), validate: checkUnitPrice },
    initValue: figureText(queryInfo.number),
  },
  {
    name: 'fuelMode',
    label: '加油方式',
    type: 'radio',
    options: renderOptiopns(FUEL_MODES).filter(({ label }) => label === '现金'),
    rules: { validate: (_: unknown, values: Pick<ReportValues, 'cost' | 'number'>) => unitPriceError(values, band) },
    initValue: 'CASH',
    contentStyle: TALL_ROW,
  },
];

/**
 * Repair and maintenance differ in wording alone and share the field names. The stored position is
 * a record, of which the form keeps the name; a report without one starts at HEAD.
 */
const workshopItems = (
  work: '维修' | '保养',
  { queryInfo, renderOptiopns }: RowContext,
): FormFieldItem<ReportValues>[] => [
  {
    name: 'repairPosition',
    label: `${work}部位`,
    type: 'radio',
    options: renderOptiopns(REPAIR_POSITIONS),
    placeholder: `请选择${work}部位`,
    rules: { required: `请选择${work}部位` },
    initValue: queryInfo.repairPosition?.name ?? 'HEAD',
  },
  {
    name: 'maintenanceContent',
    label: `${work}部位内容`,
    placeholder: `请输入${work}部位内容`,
    rules: { required: `请输入${work}部位内容` },
    initValue: queryInfo.otherFields?.maintenanceContent,
  },
];

const repairCostItems: RowTable = (context) => workshopItems('维修', context);

/**
 * The mileage is required here as text; reportBody turns it into a number and sends 0 for items
 * that lack this row.
 */
const maintainCostItems: RowTable = (context) => [
  ...workshopItems('保养', context),
  {
    name: 'fuelMeterMileage',
    label: '保养公里数',
    keyboardType: 'numeric',
    placeholder: '请输入保养公里数',
    extra: 'KM',
    rules: { required: '请输入保养公里数', pattern: { value: moneyReg, message: '码表公里数请输入数字' } },
    initValue: figureText(context.queryInfo.otherFields?.fuelMeterMileage),
  },
];

const fineCostItems: RowTable = ({ queryInfo, renderOptiopns }) => [
  {
    name: 'fineType',
    label: '罚款类型',
    type: 'radio',
    options: renderOptiopns(FINE_TYPES),
    initValue: queryInfo.otherFields?.fineType,
    contentStyle: TALL_ROW,
  },
];

/**
 * Both remark rows write the same field, remark, and differ in the hint they show.
 */
const remarkItems =
  (placeholder: string): RowTable =>
  ({ queryInfo }) => [{ name: 'remark', label: '备注', placeholder, initValue: queryInfo.remark }];

const bridgeItems = remarkItems('请输入高速入口/出口地点信息');
const approveItems = remarkItems('请输入备注');

/**
 * Keys are the items' displayed names and must match currenCost exactly, or the item silently gets
 * no extra rows. The builders are constants, so the table has to stand below them.
 */
const TABLES: Partial<Record<string, RowTable>> = {
  加油费: fuelCostItems,
  维修费: repairCostItems,
  保养费: maintainCostItems,
  罚款: fineCostItems,
  路桥费: bridgeItems,
  年审费: approveItems,
};

/** The rows that the chosen cost item adds; most items add none. */
export const kindItems: RowTable = (context) => TABLES[context.currenCost]?.(context) ?? [];

export const auditItems = ({ auditStatus }: CostReportForm): FormFieldItem<ReportValues>[] => [
  { name: 'auditStatus', label: '状态', disabled: true, initValue: auditStatus?.value },
];

/**
 * Kept as literal pairs so that the names type-check as keys of the violation; rows and
 * VIOLATION_FIELDS both derive from this list and keep its order.
 */
const VIOLATION_ROWS = [
  ['illegalDocumentNo', '文书编号'],
  ['illegalTime', '违法时间'],
  ['illegalCarId', '号牌号码'],
] as const;

export const VIOLATION_FIELDS = VIOLATION_ROWS.map(([name]) => name);

export const trafficViolationItems = (violation: TrafficViolationInfo): FormFieldItem<ReportValues>[] =>
  VIOLATION_ROWS.map(([name, label]) => ({
    name,
    label,
    disabled: true,
    placeholder: '通过违法详情图片识别得来',
    initValue: violation[name],
  }));
