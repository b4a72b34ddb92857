/*
 * Describes the fields of the two fraud forms, the new report and the reply to the audit
 * department. The names must match `ReportValues` and `ReplyValues`, from which `rules.ts` builds
 * the requests.
 */
import { textOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { OTHER_TYPE } from './rules';
import type { ReplyValues, ReportValues } from './types';

/**
 * The value of a listed type is the very text sent to the server. Only "其他" has a marker instead,
 * which `reportBody` replaces with the driver's own words.
 */
const REPORT_TYPES = [
  ...['数据造假', '吃空饷', '侵占资产'].map(textOption),
  { label: ' 违规收费', value: '违规收费' },
  ...[
    '伪造费用支出',
    '利用职务之便收取供应商等第三方贿赂',
    '内部员工伙同供应商等第三方通过虚拟交易、虚增交易金额、套取公司资金',
  ].map(textOption),
  { label: '其他', value: OTHER_TYPE },
];

const rules = { required: '请填写' };

/**
 * Without an argument, as on first showing, the field "其他" is hidden; `reportRows('other')` shows
 * it. The name and phone of the person reporting have no rule, so a report can be sent without
 * them.
 */
export const reportRows = (reportType?: unknown): FormFieldItem<ReportValues>[] => [
  { label: '举报主题', name: 'subject', type: 'textarea', rules, placeholder: '举报主题', maxLength: 150 },
  {
    label: '举报类型',
    name: 'reportType',
    type: 'radio',
    rules: { required: '请选择举报类型' },
    options: REPORT_TYPES,
    direction: 'column',
    innerStyle: { marginBottom: 10 },
  },
  {
    label: '其他',
    name: 'otherReportType',
    type: 'input',
    rules,
    placeholder: '请输入举报类型',
    maxLength: 50,
    hide: reportType !== OTHER_TYPE,
  },
  { label: '被举报人姓名', name: 'reportName', type: 'input', rules, placeholder: '请输入被举报人姓名' },
  {
    label: '举报事件详述',
    name: 'eventDescribe',
    type: 'textarea',
    rules,
    placeholder: '简要描述你要举报的内容',
    maxLength: 500,
  },
  { label: '上传附件', name: 'attachInfo', type: 'documentPicker', rules },
  { label: '举报人姓名', name: 'complaintName', type: 'input', placeholder: '请输入举报人姓名' },
  { label: '举报人电话', name: 'complaintPhone', type: 'input', placeholder: '请输入举报人电话' },
];

/**
 * Unlike in a new report, the file is optional here.
 */
export const REPLY_ROWS: FormFieldItem<ReplyValues>[] = [
  {
    label: '回复内容',
    name: 'content',
    type: 'textarea',
    rules,
    placeholder: '请放心回复，审计监察部将严格执行保密协议',
    maxLength: 300,
  },
  { label: '上传附件', name: 'attachInfo', type: 'documentPicker' },
];
