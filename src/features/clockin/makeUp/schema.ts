/*
 * Describes the fields of the make-up form: three that the driver fills in and three that only
 * display the place.
 */
import type { XFormEntry, XFormSchema } from '@/forms/schema/types';
import { validate } from './rules';

/**
 * A disabled input, without rules of its own, whose value comes from placeFields through the form.
 */
const filledIn = (label: string): XFormEntry => ({
  type: 'string',
  label,
  widgetName: 'input',
  props: { disabled: true },
});

/**
 * The kind of clock-in changes only the wording of the time field. That field's rule wraps
 * validate so that just the time is passed on, and the present is taken afresh at each check.
 */
export function schema(arriving = false): XFormSchema {
  const kind = arriving ? '到达' : '发车';
  return {
    type: 'object',
    properties: {
      punchInTime: {
        type: 'string',
        label: `实际${kind}时间`,
        widgetName: 'datetimepicker',
        props: { mode: 'datetime', placeholder: `选择${kind}时间` },
        rules: { required: `请选择实际${kind}时间`, validate: (time?: string) => validate(time) },
      },
      appCardImg: {
        type: 'string',
        label: '打卡异常图片：',
        widgetName: 'multiUpload',
        props: { limit: 2, uploadNeedMark: true },
        rules: { required: '请上传打卡异常图片' },
      },
      appCardApplyRemark: {
        type: 'string',
        label: '打卡异常说明：',
        widgetName: 'input',
        props: { placeholder: '请输入' },
        rules: { required: '请输入打卡异常说明' },
      },
      punchInPlace: filledIn('补卡地址：'),
      latlon: filledIn('补卡经纬度：'),
      appCardDistance: filledIn('距离应打卡分拨：'),
    },
  };
}
