/*
 * Lets a driver file, edit and follow tip-offs, and counts those with a result not yet looked at.
 * All handlers work on one shared array. A record starts as waiting, and reading its detail clears
 * the unseen mark that the count depends on.
 */
import type { TipOffBody, TipOffRecord } from '@/features/records/tipOffs/types';
import { success } from '../../framework/answers';
import { defineEnum, enumOf } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { byId, nextId, type PageQuery, paged } from '../../framework/rows';

const status = defineEnum(65200, {
  REPORT_WAIT: '待处理',
  REPORT_TRUE: [65206, '情况属实'],
  REPORT_UNTRUE: [65207, '情况不属实'],
});
/**
 * DORMITORY_PROBLEMS and DORMITORY_PROBLEM differ by one letter but carry different labels,
 * dormitory and timeliness, so a mix-up changes the meaning without an error.
 */
const reportTypes = defineEnum(94600, {
  WAGE_ISSUE: '工资问题',
  REFUELING_PROBLEM: '加油问题',
  ROUTE_PLANNING: '线路规划',
  LOCATION_PROBLEM: '分拨问题',
  DORMITORY_PROBLEMS: '宿舍问题',
  SLOW_REIMBURSEMENT: '报销缓慢',
  FINE_PROBLEM: '罚款问题',
  UNCLEAR_POLICY: '对总部政策不清晰',
  DORMITORY_PROBLEM: '时效问题',
  KILOMETERS_PROBLEM: '公里数问题',
  FLEET_MANAGE_PROBLEM: '车队管理问题',
  APP_PROBLEM: 'APP问题',
  SAFETY_PROBLEM: '安全问题',
  CAR_REPAIR_PROBLEM: '车辆维修问题',
});

/**
 * unseen is optional: a newly filed tip-off lacks it and is therefore not counted.
 */
type TipOff = TipOffRecord & { id: number; reporter: string; unseen?: boolean };

export const tipOffState = defineState(({ files }): { tipOffs: TipOff[] } => ({
  tipOffs: [
    {
      id: 801,
      reportId: 801,
      reporter: 'driver01',
      unseen: true,
      reportObject: '苏州分拨司机宿舍',
      reportType: reportTypes.DORMITORY_PROBLEMS,
      reportContent: '二楼的热水器坏了一周，夜班回来没有热水。',
      evidenceInfo: {
        annexList: [files.picture('receipt', '报修单')],
        attachment: { id: files.video('热水器'), name: '热水器.mp4' },
      },
      handleStatus: status.REPORT_TRUE,
      remarks: '已更换热水器',
    },
  ],
}));

export const tipOffEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const { tipOffs } = use(tipOffState);
  // Runs on each call, so the count and the page reflect tip-offs added since start-up.
  const filedBy = (loginName: string) => tipOffs.filter(({ reporter }) => reporter === loginName);
  // The client sends the type as a name while records hold the enum member, so both insert and
  // update must pass through here.
  const stored = (body: TipOffBody) => ({ ...body, reportType: enumOf(reportTypes, body.reportType) });

  none(
    '/api/characterReport/selectChange',
    (_, { user }) => filedBy(user.loginName).filter(({ unseen }) => unseen).length,
  );
  json<PageQuery>('/api/characterReport/selectPage', (query, { user }) => paged(filedBy(user.loginName), query));
  // Object.assign changes the stored record and returns it, so one step both clears the mark and
  // answers the request.
  form('/api/characterReport/selectId', ({ reportId }) => Object.assign(byId(tipOffs, reportId), { unseen: false }));
  json<TipOffBody>('/api/characterReport/insert', (body, { user }) => {
    const id = nextId(tipOffs);
    // The server's own fields come after the body so that they take precedence. id and reportId
    // are the same number, since byId is given the reportId.
    tipOffs.unshift({ ...stored(body), id, reportId: id, reporter: user.loginName, handleStatus: status.REPORT_WAIT });
    return success({ message: '反馈成功' });
  });
  json<TipOffBody>('/api/characterReport/update', (body) => {
    // Merges into the existing record, so fields the body does not name, such as reporter and
    // handleStatus, keep their values.
    Object.assign(byId(tipOffs, body.reportId), stored(body));
    return success({ message: '修改成功' });
  });
});
