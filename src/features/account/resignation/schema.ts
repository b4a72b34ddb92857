/*
 * Describes the two fields of the resignation form, their widgets and their checks.
 */
import type { XFormSchema } from '@/forms/schema/types';

/**
 * 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;

const DATE_MISSING = '请选择期望离职日期';
const REASON_MISSING = '请输入真实离职原因';

/**
 * Takes the time as an argument, so the result depends on nothing else. The earliest date is 24
 * hours after it. A reason made up of spaces is trimmed to nothing and gets the same message as a
 * missing one.
 */
export const resignationSchema = (now: number): XFormSchema => ({
  type: 'object',
  properties: {
    expectedResignDate: {
      type: 'string',
      label: '期望离职日期',
      widgetName: 'datetimepicker',
      rules: { required: DATE_MISSING },
      props: { mode: 'date', placeholder: DATE_MISSING, minimumDate: new Date(now + DAY_MS) },
    },
    realResignReason: {
      type: 'string',
      label: '真实离职原因',
      widgetName: 'textarea',
      direction: 'vertical',
      rules: { required: REASON_MISSING, validate: (reason) => (String(reason).trim() ? undefined : REASON_MISSING) },
      props: { placeholder: REASON_MISSING, maxLength: 1000, scrollEnabled: true, containerStyle: { height: 160 } },
    },
  },
});
