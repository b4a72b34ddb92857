/*
 * Describes the forms of this area whose sending is tested, one entry for each kind of request. An
 * entry's fill brings the phone to the point where press sends the request named by path, and
 * stored counts the matching rows in the backend's state. Reports are counted in total, tasks by
 * the stage they should reach.
 */
import { reportState } from '../../devserver/features/maintenance/reportState';
import { maintainTaskState, TASK, type TaskStage } from '../../devserver/features/maintenance/taskState';
import type { Backend } from '../../devserver/framework/Backend';
import { nextId } from '../../devserver/framework/rows';
import { fillCarCheck } from '../inspections/passCarCheck';
import { choose, search } from '../support/formSteps';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';
import { confirmItems, fillItem, REPORTS, startLedger, takeProof, uploaded } from './reports/steps';
import { inDrawer } from './tasks/steps';

/**
 * A task changes its stage instead of adding a row, so the count has to be limited to the stage
 * that the send leads to.
 */
const countTasks = (stage: TaskStage) => (backend: Backend) =>
  backend.use(maintainTaskState).tasks.filter(({ servicerStatus }) => servicerStatus.name === stage).length;

const reports = (backend: Backend) => backend.use(reportState).reports;
const countReports = (backend: Backend) => reports(backend).length;

/** A rescue needs no photo, so two of one trailer read alike. */
const rescue = {
  as: 'service',
  stored: countReports,
  // Puts a look-alike at the front of the list: a copy of the first report with the trailer,
  // mileage and item that fill enters. Its id is worked out before the row is inserted, and an
  // empty list stays empty.
  alike(backend: Backend) {
    const [draft] = reports(backend);
    const item = { serviceContent: '路边救援', carCostApplyConfigName: '救援', totalCost: 300 };
    const alike = { carTrailerId: '沪DC3915', mileage: 288100.5, accountMaintainDetails: [item] };
    if (draft) reports(backend).unshift({ ...draft, ...alike, id: nextId(reports(backend)) });
  },
  async fill(phone: Phone) {
    await startLedger(phone);
    await fillItem(phone, '路边救援', '救援', '300');
    await confirmItems(phone);
  },
} as const;

/**
 * The two ledger entries share one filled form and differ in the button pressed, since a new
 * ledger can be submitted without being saved first.
 */
export const sends = defineSends({
  'a new ledger': { ...rescue, path: `${REPORTS}/insert`, press: (phone) => phone.tap('保存') },

  'a new ledger that is submitted at once': {
    ...rescue,
    path: `${REPORTS}/updatePresent`,
    press: (phone) => phone.tap('提报'),
  },

  'a greasing report': {
    as: 'service',
    path: `${REPORTS}/insertButterReport`,
    stored: countReports,
    async fill(phone) {
      await phone.open('BeatButterSubmission');
      await search(phone, '车牌号', '沪K8216挂');
      await choose(phone, '维修站', '嘉定维修站');
      await phone.pick('添加照片');
      await uploaded(phone, 'annexList');
    },
    press: (phone) => phone.tap('提报'),
  },

  'the end of an upkeep task': {
    as: 'service',
    path: '/api/carMaintainMonitor/updateEnd',
    stored: countTasks('MAINTAIN_FINISHED'),
    async fill(phone) {
      await phone.firstRoute();
      await phone.control('navigate', 'UpKeep', { id: TASK.saved });
      await phone.tap('+上传证明材料');
      await takeProof(phone);
    },
    press: (phone) => phone.tap('结束保养任务'),
    // Tells whether the task can still be ended from the screen at hand.
    isOffered: (phone) => phone.button('结束保养任务').isVisible(),
  },

  'a task report that goes out with its vehicle check': {
    as: 'service',
    path: '/api/carMaintainMonitor/updateEndPresent',
    stored: countTasks('FLEET_CHECKING'),
    // Ends on the filled vehicle check, because pressing "提报" in the drawer leads there before the
    // report is sent.
    async fill(phone) {
      await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.rejected });
      await phone.tap('提报');
      await phone.tap(inDrawer(phone, '提报'));
      await fillCarCheck(phone);
    },
    // The second time there is no check.
    press: async (phone) => phone.tap((await phone.route()) === 'CarCheck' ? '提交' : inDrawer(phone, '提报')),
    isOffered: (phone) => inDrawer(phone, '提报').isVisible(),
  },
});
