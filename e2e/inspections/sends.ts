/*
 * Describes three ways of sending inspection data so that shared tests can run the same checks on
 * each. An entry brings the form to the point of sending, names the path and the press that sends,
 * and counts what the backend has stored. Comparing that count before and after shows whether a
 * request took effect once, twice or not at all.
 */
import { PENDING } from '@/core/enums';
import { inspectionState, PENDING_INSPECTION } from '../../devserver/features/inspections/state';
import { drivers } from '../../devserver/fleet/people';
import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';

const path = (name: string) => `/api/checkVehicle/${name}`;

/**
 * Stops before the submit button, since in the draft's entry that press is the very thing to be
 * tested.
 */
async function fillInspection(phone: Phone, { driverName, empId }: (typeof drivers)[number]) {
  await phone.tap('+ 添加巡检对象');
  await phone.tap(phone.page.getByRole('button', { name: '请选择巡检对象' }));
  await phone.tap(`${driverName} ${empId}`);
  await phone.tap('未检出酒精');
}

/**
 * Collects the handlings of the one pending dormitory record, looking only at its first question.
 * A record without questions or without handlings gives an empty list, so the count starts from
 * zero instead of failing.
 */
const handlings = (backend: Backend) =>
  backend
    .use(inspectionState)
    .records.filter(({ checkId }) => checkId === PENDING_INSPECTION.dorm)
    .flatMap(({ checkOptionPojoList: [question] }) => question?.handleUserPojoList ?? []);

export const sends = defineSends({
  'a draft of an inspection': {
    as: 'leader',
    path: path('insertTempOne'),
    stored: (backend) => backend.use(inspectionState).drafts.length,
    async fill(phone) {
      await phone.open('AddAlcoholInspection');
      await fillInspection(phone, drivers[0]);
    },
    press: (phone) => phone.tap('提交'),
  },

  'a batch of inspections': {
    as: 'leader',
    path: path('insertBatch'),
    stored: (backend) => backend.use(inspectionState).records.length,
    async fill(phone) {
      await phone.open('AddAlcoholInspection');
      await fillInspection(phone, drivers[0]);
      // The first press saves the draft and returns to the list; the second, on the list, opens
      // the submission. The route check between them keeps the second press from hitting the
      // form's button.
      await phone.tap('提交');
      await phone.expectRoute('AddAlcoholInspection');
      await phone.tap('提交');
      await phone.expectRoute('SubmitAlcoholInspection');
      await phone.tap('检查的车队');
      await phone.tap('苏州车队');
      await phone.pick('添加照片');
    },
    press: (phone) => phone.tap('确认'),
  },

  'the handling of an inspection': {
    as: 'leader',
    path: path('updateHandle'),
    // A handling changes an existing record and adds none, so the handlings inside it are counted,
    // not the records.
    stored: (backend) => handlings(backend).length,
    async fill(phone) {
      await phone.open('DormInspection');
      // The list opened just before lies beneath this form, which gives it a screen to return to.
      await phone.open('DormHandleForm', { checkId: PENDING_INSPECTION.dorm, checkStatus: PENDING });
      await phone.fill('说明处理情况', '插线板已没收');
    },
    press: (phone) => phone.tap('提交'),
  },
});
