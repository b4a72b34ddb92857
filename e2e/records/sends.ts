/*
 * Describes form submissions as data: an entry names its endpoint, fills in the form, presses the
 * button and counts what the backend holds afterwards. fill stops short of the press, so the two
 * steps can be run apart and stored compared before and after.
 */
import { fineState } from '../../devserver/features/records/fines';
import { fraudState } from '../../devserver/features/records/fraudReports';
import { tipOffState } from '../../devserver/features/records/tipOffs';
import { wageState } from '../../devserver/features/records/wages';
import { chooseIn } from '../support/formSteps';
import { defineSends } from '../support/sends';
import { describeFraud } from './steps';

/**
 * Typed into the form and looked for by stored, so both must use the same value.
 */
const CARD = '6225880100005432';
const FINE = 70312;

export const sends = defineSends({
  // The man is reported already.
  'a fraud report': {
    path: '/api/fraudReport/insert',
    stored: (backend) => backend.use(fraudState).reports.length,
    async fill(phone) {
      await phone.open('FillFraudReport');
      await describeFraud(phone, '钱某某');
    },
    press: (phone) => phone.tap('提交'),
  },

  'a tip-off without a photo': {
    path: '/api/characterReport/insert',
    stored: (backend) => backend.use(tipOffState).tipOffs.length,
    async fill(phone) {
      await phone.open('TipOff');
      await phone.fill('请填写举报对象', '沪宁线时刻表');
      await chooseIn(phone, 'reportType', '时效问题');
      await phone.fill('举报内容', '标准时长没有算上排队');
    },
    press: (phone) => phone.tap('提交'),
  },

  'an appeal': {
    path: '/api/fine/appeal',
    // An appeal is written onto an existing fine, which leaves the list's length as it was.
    // Matching the id and the typed text makes the count rise once the appeal has arrived.
    stored: (backend) =>
      backend.use(fineState).timeliness.filter(({ id, appealContent }) => id === FINE && appealContent === '高速封路')
        .length,
    async fill(phone) {
      await phone.open('Penalty');
      await phone.tap(phone.page.getByTestId(`fine-${FINE}`).getByRole('button', { name: '申诉' }));
      await phone.fill('请输入申诉内容', '高速封路');
    },
    press: (phone) => phone.tap('确定'),
  },

  'another salary card': {
    path: '/api/driverSalary/updateBankCard',
    // Counts the months paid to the new card, since changing a card adds no month.
    stored: (backend) => backend.use(wageState).months.filter(({ bankAccount }) => bankAccount === CARD).length,
    async fill(phone) {
      await phone.open('Wage');
      await phone.tap('更换工资卡');
      await chooseIn(phone, 'reBankName', '招商银行');
      await phone.fill('请输入卡号', CARD);
    },
    press: (phone) => phone.tap('确定'),
  },
});
