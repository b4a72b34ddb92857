/*
 * Builds the form for correcting an order's mileage, either for entry or for looking at an
 * application. The order's number, route, planned and settled mileage are disabled in both. The
 * readOnly flag locks the other fields, lifts the duty to give a remark and brings the auditor's
 * remark into view.
 */
import type { XFormSchema } from '@/forms/schema/types';
import { trueMileageError } from './rules';

const KILOMETRES = { extra: '公里', extraAlwaysDisplay: true };

export function schema(readOnly: boolean): XFormSchema {
  // Spread first into each field, so that a field can still override what it shares.
  const input = { widgetName: 'input', readOnly } as const;
  const textarea = { type: 'string', widgetName: 'textarea', readOnly, props: { maxLength: 500 } } as const;
  return {
    type: 'object',
    properties: {
      orderId: { ...input, label: '运输凭单号', type: 'string', props: { disabled: true } },
      actualSchedule: { ...input, label: '线路', type: 'string', props: { disabled: true } },
      plannedMileage: { ...input, label: '计划里程', type: 'number', props: { ...KILOMETRES, disabled: true } },
      statementMileage: { ...input, label: '结算里程', type: 'number', props: { ...KILOMETRES, disabled: true } },
      applyModifyMileage: {
        ...input,
        label: '实际里程',
        type: 'number',
        props: { ...KILOMETRES, keyboardType: 'numeric', placeholder: '请输入' },
        // The shown application carries its unit in the value.
        rules: {
          required: '请输入实际里程',
          // The value can be a number or missing, while the rule expects text. A missing one
          // becomes the empty text, which trueMileageError lets pass, so that only the required
          // message appears.
          validate: (mileage) => (readOnly ? undefined : trueMileageError(String(mileage ?? ''))),
        },
      },
      applyMileagePhotos: {
        label: '证明图片',
        type: 'string',
        widgetName: 'multiUpload',
        readOnly,
        props: { limit: 6, uploadNeedMark: true },
      },
      remark: { ...textarea, label: '调整说明', rules: { required: !readOnly && '请输入调整说明' } },
      auditRemark: { ...textarea, label: '审核备注', hidden: !readOnly },
    },
  };
}
