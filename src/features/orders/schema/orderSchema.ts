/*
 * Puts together the form schema for each kind of order. orderSchema picks the builder by the
 * kind's businessType and places the type select in front, except in the driver change mode, which
 * asks for drivers alone. The builders combine shared place, crew and closing fields with look-ups
 * whose expressions must name the keys under which these schemas store their data.
 */
import type { XFormProperties, XFormSchema } from '@/forms/schema/types';
import type { EnumOptions } from '../options';
import type { Mode } from '../rules/modes';
import { BranchOrder, type OrderKind, OutOrder } from '../rules/orderKinds';
import { EMPTY_ORIGIN_PROVINCE, emptyRunFields, legList, singleLeg } from './emptyLegFields';
import { businessType, crewFields, driverFields, figure, mileage, remark, select, text, timeFields } from './fields';
import { carRecord, idlingLookUps, loadedLookUps, oilPrice, trailerConfig } from './lookUpFields';
import { BOXED, RULED, routeFields } from './placeFields';
import { customerSearch } from './searches';

const customerFields: XFormProperties = {
  customerName: text('客户名称'),
  customerTelephone: text('客户手机号', 'phone-pad'),
};

/**
 * The offered choices depend on the kind of order, and the field's label doubles as the message
 * when nothing is chosen.
 */
const closingFields = ({ emptyOptions }: OrderKind): XFormProperties => ({
  receivableFreightExp: figure('应收运费', '元'),
  returnCycle: figure('回款周期', '天'),
  remark,
  emptyType: select('是否放空', emptyOptions, '是否放空'),
});

/**
 * The only form that asks for the toll total and for a customer site. Its one empty leg lies among
 * the order's fields under the leg prefix.
 */
const getBranchOrderSchema = (options: EnumOptions): XFormProperties => ({
  ...routeFields(BOXED),
  ...loadedLookUps('branch'),
  siteTaskType: select('网点业务类别', options.siteTaskType),
  ...timeFields(),
  customerBranchConfig: {
    label: '客户网点',
    widgetName: 'searchBar',
    props: customerSearch,
    rules: { required: '请选择客户网点' },
  },
  ...customerFields,
  plannedMileage: mileage,
  businessPerson: text('业务人'),
  ...crewFields,
  roadBridgeCostTotal: figure('总路桥费', '元'),
  ...closingFields(BranchOrder),
  ...singleLeg(options),
});

/**
 * Passes 0 as the rate to assume when none is configured, and keeps its legs as rows under
 * emptyBusiness.
 */
const getOutOrderSchema = (options: EnumOptions): XFormProperties => ({
  ...routeFields(RULED),
  ...loadedLookUps('out', 0),
  ...timeFields(),
  ...customerFields,
  gpsMileage: mileage,
  ...crewFields,
  ...closingFields(OutOrder),
  emptyBusiness: legList(options),
});

/**
 * The run is the order itself, so its fields have no prefix. The car record is held under
 * carConfig here, not carInfoConfig, and the idling look-ups must be given that path.
 */
const getEmptyOrderSchema = (options: EnumOptions): XFormProperties => ({
  ...routeFields(BOXED),
  carConfig: carRecord,
  trailerConfig,
  standardOilPrice: oilPrice(EMPTY_ORIGIN_PROVINCE),
  ...idlingLookUps('', 'formData.carConfig', '{{formData.scheduleFeature.empty.name}}'),
  ...emptyRunFields(options),
  gpsMileage: mileage,
  ...crewFields,
  remark,
});

/**
 * The keys must equal the businessType values of the order kinds, since orderSchema indexes by
 * them.
 */
const FIELDS_BY_TYPE = {
  BRANCH_BUSINESS: getBranchOrderSchema,
  OUT_BUSINESS: getOutOrderSchema,
  EMPTY_BUSINESS: getEmptyOrderSchema,
};

export const businessTypeSchema: XFormSchema = { type: 'object', properties: { businessType } };

export function orderSchema(kind: OrderKind, mode: Mode, options: EnumOptions): XFormSchema {
  // Returns before the kind is used, so a driver change offers the same two fields for any order.
  // The readOnly override is passed on to both pickers.
  if (mode === 'driverChange') return { type: 'object', properties: driverFields({ readOnly: false }) };
  return {
    type: 'object',
    properties: {
      businessType: { ...businessType, default: kind.businessType },
      ...FIELDS_BY_TYPE[kind.businessType](options),
    },
  };
}
