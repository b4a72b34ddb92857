/*
 * Builds the five rows of the tip-off form, empty or filled from a stored record. Row names match
 * the keys of TipOffValues, which tipOffBody later turns into the request body.
 */
import { enumOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { finishedFileIds } from '@/media/finishedFileIds';
import { attachmentIds } from '../attachmentIds';
import type { TipOffRecord, TipOffValues } from './types';

/**
 * The keys are the values sent, and the options keep the order written here. DORMITORY_PROBLEMS
 * and DORMITORY_PROBLEM are two separate types with different labels, so neither can replace the
 * other.
 */
const REPORT_TYPES = Object.entries({
  WAGE_ISSUE: '工资问题',
  REFUELING_PROBLEM: '加油问题',
  ROUTE_PLANNING: '线路规划',
  LOCATION_PROBLEM: '分拨问题',
  DORMITORY_PROBLEMS: '宿舍问题',
  SLOW_REIMBURSEMENT: '报销缓慢',
  FINE_PROBLEM: '罚款问题',
  UNCLEAR_POLICY: '对总部政策不清晰',
  // The back end's name for it, however odd.
  DORMITORY_PROBLEM: '时效问题',
  KILOMETERS_PROBLEM: '公里数问题',
  FLEET_MANAGE_PROBLEM: '车队管理问题',
  APP_PROBLEM: 'APP问题',
  SAFETY_PROBLEM: '安全问题',
  CAR_REPAIR_PROBLEM: '车辆维修问题',
}).map(([value, label]) => ({ label, value }));

/** The rows of a new tip-off, or those of a stored one with the name of its file. */
export function formItems(stored: Partial<TipOffRecord> = {}, fileName?: string | null): FormFieldItem<TipOffValues>[] {
  // The select holds its value as a list of one: a stored APP_PROBLEM starts as ['APP_PROBLEM'],
  // and tipOffBody sends its first entry. Without a stored type the spread adds nothing, and the
  // row gets no initial value.
  const { reportType } = stored;
  // Only the first attachment id is used. Its name comes in separately as fileName, so id f with
  // a.mp3 gives { id: 'f', name: 'a.mp3' }.
  const [fileId] = attachmentIds(stored.evidenceInfo?.attachment);
  return [
    {
      label: '举报对象',
      name: 'reportObject',
      type: 'input',
      rules: { required: '请输入' },
      placeholder: '请填写举报对象',
      initValue: stored.reportObject ?? '',
    },
    {
      label: '举报类型',
      name: 'reportType',
      type: 'select',
      rules: { required: '请选择举报类型' },
      placeholder: '请选择',
      options: REPORT_TYPES,
      ...(reportType && { initValue: [reportType.name], defaultOption: enumOption(reportType) }),
    },
    {
      label: '举报内容',
      name: 'reportContent',
      type: 'textarea',
      rules: { required: '请填写' },
      placeholder: '简要描述你要举报的内容',
      maxLength: 800,
      initValue: stored.reportContent ?? '',
    },
    {
      label: '举报证据照片',
      name: 'annexList',
      type: 'muilityUpload',
      limit: 5,
      uploadNeedMark: false,
      initValue: stored.annexList ?? finishedFileIds(stored.evidenceInfo?.annexList),
    },
    {
      label: '音频或视频文件',
      name: 'attachment',
      type: 'documentPicker',
      initValue: fileId ? { id: fileId, name: fileName } : '',
    },
  ];
}
