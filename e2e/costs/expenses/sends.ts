/*
 * Describes four sends of the expense screens in one common form, for tests that apply to any of
 * them. An entry names the call, brings the phone to the point before the send, makes the final
 * press and reads from the backend's state a number that shows whether the send took effect.
 */
import { type Claim, dailyState } from '../../../devserver/features/costs/dailyState';
import { auditStatus } from '../../../devserver/features/costs/reportState';
import { DISPENSER, dispenserCode, ureaState } from '../../../devserver/features/costs/urea';
import { drivers } from '../../../devserver/fleet/people';
import type { Backend } from '../../../devserver/framework/Backend';
import { nextId } from '../../../devserver/framework/rows';
import { defineSends } from '../../support/sends';
import { fillClaim, openRecords, press } from './steps';

const claimsOf = (backend: Backend) => backend.use(dailyState).claims;
const isRejected = ({ auditStatus: status }: Claim) => status === auditStatus.AUDITSTATUS_LOSE;

export const sends = defineSends({
  'a claim': {
    path: '/api/dailyCostApply/insert',
    // Puts two claims of 88.5 in front, one for each of the first two drivers, with the same
    // amount that the form is filled with.
    alike(backend) {
      const claims = claimsOf(backend);
      const blocks = [{ ...claims[0]?.dailyCostApplyDetailList[0], cost: 88.5 }];
      for (const { empId } of drivers.slice(0, 2)) {
        // The claim in second place is copied, and since each pass adds one in front, the second
        // pass copies the one that was first at the start.
        claims.unshift({ ...claims[1], id: nextId(claims), empId, dailyCostApplyDetailList: blocks } as Claim);
      }
    },
    stored: (backend) => claimsOf(backend).length,
    fill: (phone) => fillClaim(phone, '88.5'),
    press: (phone) => press(phone, '提交'),
  },
  'a corrected claim': {
    path: '/api/dailyCostApply/update',
    // Negated so that success raises the number: one rejected claim gives -1, and 0 after its
    // correction.
    stored: (backend) => -claimsOf(backend).filter(isRejected).length,
    async fill(phone) {
      await openRecords(phone);
      await press(phone, '修改上报信息');
      await phone.fill('金额', '60');
    },
    press: (phone) => press(phone, '提交'),
  },
  "a rejected claim's end": {
    path: '/api/dailyCostApply/updateDailyCostApplyToScrap',
    // Scrapping takes a claim away, so this count is negated as well: three claims give -3, then
    // -2.
    stored: (backend) => -claimsOf(backend).length,
    async fill(phone) {
      await openRecords(phone);
      await press(phone, '修改上报信息');
    },
    async press(phone) {
      await phone.tap('废弃该条');
      await phone.answerAlert('是否废弃选项?');
    },
  },
  'an order for urea': {
    path: '/api/ureaScanAddRecord/selectPlaceOrder',
    stored: (backend) => backend.use(ureaState).records.length,
    async fill(phone) {
      await phone.open('ScanCode', { carId: '沪DA1286', type: 'AddUrea' });
      await phone.control('showQrCode', dispenserCode(DISPENSER.free));
      await phone.expectRoute('AddUrea');
      // The code is taken away only after the scan has led to the order screen.
      await phone.control('showNothing');
    },
    press: (phone) => phone.tap('确定'),
  },
});
