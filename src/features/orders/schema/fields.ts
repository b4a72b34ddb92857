/*
 * Builds the form entries that the order schemas share: selects, text inputs, times, drivers and
 * car. The small builders derive the message for a missing value from the label, so most entries
 * need only a label. Keys for times take an optional prefix, which lets an empty leg reuse them
 * beside the order's own.
 */
import type { SelectOption } from '@/core/helpers/options';
import type { XFormEntry, XFormProperties } from '@/forms/schema/types';
import { BUSINESS_TYPE_OPTIONS } from '../options';
import { carSearch, driverSearch, trailerSearch } from './searches';

/**
 * Makes the field required. The label '车辆特性' gives the message '请选择车辆特性' unless another text is
 * passed.
 */
export const select = (label: string, options: readonly SelectOption[], required = `请选择${label}`): XFormEntry => ({
  label,
  widgetName: 'select',
  options,
  rules: { required },
});

export const text = (label: string, keyboardType?: 'phone-pad' | 'decimal-pad', extra?: string): XFormEntry => ({
  label,
  widgetName: 'input',
  props: { keyboardType, extra },
  rules: { required: `请填写${label}` },
});

export const figure = (label: string, unit: string) => text(label, 'decimal-pad', unit);

export const businessType = select('业务性质', BUSINESS_TYPE_OPTIONS);

/**
 * One entry used under different keys: plannedMileage in branch orders and legs, gpsMileage in the
 * other orders.
 */
export const mileage = figure('计划里程', '公里');

export const remark: XFormEntry = { label: '备注', widgetName: 'textarea', props: { maxLength: 200 } };

/**
 * Both fields carry the same warning, which appears once both times are filled and the start is
 * later; equal times pass. The values are typed as strings, so the comparison follows time only
 * while both use the same year-first, fixed-width format. It is a warn entry, separate from the
 * required rule.
 */
export function timeFields(prefix = ''): XFormProperties {
  const [start, arrival] = [`rootValue.${prefix}plannedStartTime`, `rootValue.${prefix}planArriveTime`];
  const time = (label: string): XFormEntry => ({
    label,
    widgetName: 'datetimepicker',
    props: { mode: 'datetime', placeholder: '请选择' },
    rules: { required: `请选择${label}` },
    warn: `{{${start} && ${arrival} && ${start} > ${arrival} ? '计划发车时间不能大于计划到达时间' : ''}}`,
  });
  return { [`${prefix}plannedStartTime`]: time('计划发车时间'), [`${prefix}planArriveTime`]: time('计划到达时间') };
}

/**
 * pickerProps is spread last so that it wins over the search settings. The second driver has no
 * rules and may stay empty.
 */
export const driverFields = (pickerProps?: { readOnly: false }): XFormProperties => ({
  driverFirstConfig: {
    label: '主驾姓名',
    widgetName: 'searchBar',
    props: { ...driverSearch('First'), placeholder: '请选择主驾姓名', ...pickerProps },
    rules: { required: '请选择主驾姓名' },
  },
  driverSecondConfig: {
    label: '副驾姓名',
    widgetName: 'searchBar',
    props: { ...driverSearch('Second'), placeholder: '请选择副驾姓名', ...pickerProps },
  },
});

/**
 * The trailer field shows only for cars of length 13.7 or 17.5; no car, or a length of 9.6, hides
 * it. The comparison is strict, so the length must be a number: the text "17.5" would hide the
 * field too.
 */
export const crewFields: XFormProperties = {
  carIdConfig: {
    label: '车牌号',
    widgetName: 'searchBar',
    props: { ...carSearch, placeholder: '请选择车牌号' },
    rules: { required: '请选择车牌号' },
  },
  trailerNo: {
    label: '车挂号',
    widgetName: 'searchBar',
    props: { ...trailerSearch, placeholder: '请选择车挂号' },
    rules: { required: '请选择车挂号' },
    hidden: '{{!formData.carIdConfig || formData.carIdConfig.length !== 13.7 && formData.carIdConfig.length !== 17.5}}',
  },
  ...driverFields(),
};
