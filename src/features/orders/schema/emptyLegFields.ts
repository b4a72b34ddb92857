/*
 * Describes the form fields of an empty leg, either as a single leg among the order's own fields
 * or as rows of a list. Both forms share the visible fields of legFields and add their own
 * look-ups for price and consumption rates. The leg shows once emptyType holds a choice other than
 * 'NO'. The single leg needs that condition on each visible field, whereas the list carries it
 * once for the whole.
 */
import type { XFormEntry, XFormProperties } from '@/forms/schema/types';
import type { EnumOptions } from '../options';
import { LEG_PREFIX } from '../rules/values';
import { mileage, remark, select, timeFields } from './fields';
import { carRecord, idlingLookUps, oilPrice } from './lookUpFields';
import { BOXED, listLook, routeFields } from './placeFields';

/**
 * Kept without the double braces so that it can be joined with other conditions. An emptyType not
 * chosen yet also counts as no leg.
 */
const WANTS_NO_LEG = "!formData.emptyType || formData.emptyType === 'NO'";
/**
 * Read through rootValue, so one expression serves the single leg at the top level and a leg
 * inside a list row.
 */
const LEG_FEATURE = '{{rootValue.emptyBusiness_scheduleFeature}}';

export const EMPTY_ORIGIN_PROVINCE = '{{formData.scheduleFeatureMap.empty.sourceProvince}}';

/** What is asked of every empty run, be it a leg (with the prefix) or an order of its own. */
export const emptyRunFields = (options: EnumOptions, prefix = ''): XFormProperties => ({
  [`${prefix}businessCategory`]: select('放空类别', options.businessCategory),
  [prefix ? `${prefix}emptyStatus` : 'idlerType']: select('放空状态', options.idlerType),
  ...timeFields(prefix),
  [`${prefix}carFeature`]: select('车辆特性', options.carFeature),
});

const legFields = (options: EnumOptions): XFormProperties => ({
  ...routeFields(BOXED, LEG_PREFIX),
  ...emptyRunFields(options, LEG_PREFIX),
  emptyBusiness_plannedMileage: mileage,
  emptyBusiness_remark: remark,
});

/**
 * Must be added after onlyWithLeg has run, as that would replace the constant true with the
 * emptyType condition and show the field.
 */
const routeFeature: XFormEntry = { label: '线路特性', type: 'string', hidden: true };

/**
 * Joins the leg condition with a field's own. The slice strips the braces, so {{a !== '3'}}
 * becomes {{!formData.emptyType || formData.emptyType === 'NO' || a !== '3'}}.
 */
function onlyWithLeg([key, entry]: [string, XFormEntry]): [string, XFormEntry] {
  const ownCondition = typeof entry.hidden === 'string' ? ` || ${entry.hidden.slice(2, -2)}` : '';
  return [key, { ...entry, hidden: `{{${WANTS_NO_LEG}${ownCondition}}}` }];
}

/** One leg among the order's own fields. Its look-ups run even while no leg is wanted. */
export const singleLeg = (options: EnumOptions): XFormProperties => ({
  ...Object.fromEntries(Object.entries(legFields(options)).map(onlyWithLeg)),
  emptyBusiness_scheduleFeature: routeFeature,
  emptyBusiness_standardOilPrice: oilPrice(EMPTY_ORIGIN_PROVINCE),
  ...idlingLookUps(LEG_PREFIX, 'formData.carInfoConfig', LEG_FEATURE),
});

/**
 * Holds at most two legs. Each row has its own province and car record, because its look-ups read
 * them through rootValue.
 */
export const legList = (options: EnumOptions): XFormEntry => ({
  type: 'array',
  widget: 'customList',
  title: '放空业务',
  hidden: `{{${WANTS_NO_LEG}}}`,
  options: { maximum: 2 },
  custom: listLook('+增加放空', BOXED),
  items: {
    type: 'object',
    properties: {
      ...legFields(options),
      emptyBusiness_scheduleFeature: routeFeature,
      emptyBusiness_sourceProvince: { label: '始发省', type: 'string', hidden: true },
      emptyBusiness_carConfig: carRecord,
      emptyBusiness_standardOilPrice: oilPrice('{{rootValue.emptyBusiness_sourceProvince}}'),
      ...idlingLookUps(LEG_PREFIX, 'rootValue.emptyBusiness_carConfig', LEG_FEATURE),
    },
  },
});
