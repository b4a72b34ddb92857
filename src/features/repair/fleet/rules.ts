/*
 * Turns the fleet's form values into request bodies and an order into values its forms can show.
 * REPAIR_MODES is the one table behind both the choices on offer and the fields each mode asks
 * for, and modeHas answers from it for the schemas. Outgoing bodies are layered: toHandling adds
 * an assignment to toAudit, which itself starts from the order's id and status.
 */
import type { SelectOption } from '@/core/helpers/options';
import { actionOn, faultValues, toFault } from '../orders/rules';
import type {
  Assignment,
  Audit,
  AuditResult,
  Fault,
  FleetApplication,
  Handling,
  RepairMode,
  RepairOrder,
  RepairStatus,
  Workshop,
} from '../orders/types';

type Choice = SelectOption<number | string>;

export interface AssignmentValues extends Partial<Workshop> {
  repairType?: RepairMode;
  estimatedCost?: string;
  servicerName?: Choice;
  servicerSiteName?: Choice;
}

export interface DecisionValues extends AssignmentValues {
  auditResult: AuditResult;
  handleRemark?: string;
}

export interface CreationValues extends Fault {
  driverId: Choice;
}

export type ModeField = Exclude<keyof AssignmentValues, 'repairType'>;

export const REPAIR_MODES: readonly (SelectOption<RepairMode> & { fields: ModeField[] })[] = [
  { value: 'FACTORY_THREE', label: '厂家三包', fields: [] },
  { value: 'FACTORY_MONTH', label: '厂家月结', fields: ['estimatedCost'] },
  {
    value: 'SCATTER',
    label: '零散维修',
    fields: ['estimatedCost', 'scatterServicer', 'scatterServicerName', 'scatterServicerPhone'],
  },
  { value: 'TOGETHER_SERVICER', label: '合作服务商', fields: ['servicerName', 'servicerSiteName'] },
];

const modeNamed = (name: RepairMode | undefined) => REPAIR_MODES.find(({ value }) => value === name);

/**
 * An undefined mode has no fields, so every mode-dependent field stays out until a mode is chosen.
 * For example, FACTORY_MONTH has estimatedCost but not servicerName.
 */
export const modeHas = (mode: RepairMode | undefined, field: ModeField) =>
  modeNamed(mode)?.fields.includes(field) ?? false;

const DECISIONS: Partial<Record<RepairStatus, '处理' | '审核'>> = { STAY_DEAL: '处理', STAY_AUDIT: '审核' };

/** What the order waits for from the fleet, as its button reads. */
export const decisionOf = (order: RepairOrder | null) =>
  order?.repairStatus ? DECISIONS[order.repairStatus.name] : undefined;

/**
 * The spread order matters: faultValues replaces the raw nulls of the order, and the later keys
 * replace enum records with text. A cost of 0 reads "0元", while null or undefined gives an empty
 * string.
 */
export const orderValues = (order: RepairOrder) => ({
  ...order,
  ...faultValues(order),
  repairStatus: order.repairStatus?.value,
  repairType: modeNamed(order.repairType?.name)?.label,
  estimatedCost: order.estimatedCost == null ? '' : `${order.estimatedCost}元`,
});

/**
 * Empty inputs become null. The cost is tested as a string, so "350" gives 350 and "0" gives 0,
 * but "" gives null. A chosen site supplies both its id and its label, a chosen servicer only its
 * id.
 */
const toAssignment = (values: AssignmentValues): Assignment => ({
  repairType: values.repairType,
  estimatedCost: values.estimatedCost ? Number(values.estimatedCost) : null,
  scatterServicer: values.scatterServicer || null,
  scatterServicerName: values.scatterServicerName || null,
  scatterServicerPhone: values.scatterServicerPhone || null,
  servicerId: values.servicerName?.value ?? null,
  servicerZoneId: values.servicerSiteName?.value ?? null,
  servicerSiteName: values.servicerSiteName?.label ?? null,
});

/** Who repairs is decided later, when the application is handled. */
export const toFleetApplication = (values: CreationValues): FleetApplication => ({
  ...toAssignment({}),
  ...toFault(values),
  driverId: values.driverId.value,
});

export const toAudit = ({ auditResult, handleRemark }: DecisionValues, order: RepairOrder): Audit => ({
  ...actionOn(order),
  auditResult,
  handleRemark,
});

export const toHandling = (values: DecisionValues, order: RepairOrder): Handling => ({
  ...toAudit(values, order),
  ...toAssignment(values),
});
