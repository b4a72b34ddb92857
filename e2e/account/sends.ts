/*
 * Describes two sends of the account pages as separate steps: fill prepares the form, press
 * submits it, and stored counts what the back end holds of it, which tells a send that took effect
 * from one that did not.
 */
import { accountState } from '../../devserver/features/account/state';
import { defineSends } from '../support/sends';

export const sends = defineSends({
  'an emergency contact': {
    path: '/api/driverPersonInfo/updateById',
    // Contacts with another number may be there already, so only those with the number filled in
    // below count.
    stored: (backend) =>
      [...backend.use(accountState).contacts.values()].filter(({ emergencyPhone }) => emergencyPhone === '13700008888')
        .length,
    async fill(phone) {
      await phone.open('PersonalInfo');
      await phone.tap('修改');
      await phone.fill('紧急联系人', '张小军');
      await phone.fill('紧急联系电话', '13700008888');
    },
    // This form asks for confirmation, while the resignation goes out on a single tap.
    async press(phone) {
      await phone.tap('保存');
      await phone.tap('确认');
    },
  },

  'a resignation': {
    path: '/api/driverResignApplyMobile/submit',
    stored: (backend) => backend.use(accountState).resignations.length,
    async fill(phone) {
      await phone.open('ResignationApply');
      await phone.tap('期望离职日期');
      await phone.tap('确认');
      await phone.fill('真实离职原因', '回乡创业');
    },
    press: (phone) => phone.tap('确定'),
  },
});
