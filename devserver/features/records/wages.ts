/*
 * Serves six months of wage records, the pay notice and the change of bank card for a month. The
 * records sit in one shared array that the card and view-time handlers change in place, so the
 * list and the detail show the result at once. The notice lives in a state of its own and is read
 * on each request.
 */
import type { PayNotice, PayRecord, SalaryDetail } from '@/features/records/wages/types';
import { refuse, success } from '../../framework/answers';
import { defineEnum, enumOf } from '../../framework/enums';
import { defineEndpoints, defineState } from '../../framework/feature';
import { byId, times } from '../../framework/rows';

const payStatus = defineEnum(50100, { PAY_WAIT: '未发放', PAY_FAILED: '发放失败', PAY_SUCCESS: '发放成功' });
const banks = defineEnum(50200, { ICBC: '工商银行', CMB: '招商银行', CCB: '建设银行', ABC: '农业银行' });

/** A notice raises an alert at every start of the workbench, so there is none until one is set. */
export const payNoticeState = defineState(() => ({ notice: null as PayNotice | null }));

export const wageState = defineState(({ clock }) => ({
  months: times(6, (index): PayRecord & SalaryDetail & { viewTime?: string } => {
    // Index 0 is last month, not the current one. Since month() counts from zero, the record below
    // adds 1.
    const month = clock.now().subtract(index + 1, 'month');
    // The fixed parts make up the rest of the plan: 4500 + 600 + 100 + 500 - 120 = 5580. Taking
    // off 775.5 and 144 leaves 4660.5. For index 0 that gives 10780 planned and 9860.5 paid.
    // Changing one of these amounts means changing both constants.
    const milesSubsidy = 5200 - index * 130;
    // Exactly one month has failed, so there is a record with a failure reason on which to try the
    // card change.
    const failed = index === 1;
    return {
      id: index + 1,
      year: month.year(),
      month: month.month() + 1,
      payStatus: failed ? payStatus.PAY_FAILED : payStatus.PAY_SUCCESS,
      payFailedReason: failed ? '收款账户已销户' : null,
      bankName: banks.ICBC,
      bankAccount: '6222021001000012345',
      baseSalary: 4500,
      dietSubsidy: 600,
      phoneSubsidy: 100,
      sickLeaveSalary: 0,
      milesSubsidy,
      safeReward: 500,
      agingFine: -120,
      deductionSum: -120,
      planSalary: milesSubsidy + 5580,
      socialSecurityFine: -775.5,
      personalIncomeTax: -144,
      actSalary: milesSubsidy + 4660.5,
    };
  }),
}));

export const wageEndpoints = defineEndpoints(({ json, form, none, use }) => {
  const { months } = use(wageState);
  const pay = use(payNoticeState);

  none('/api/driverSalary/selectSalary', () => months);
  form('/api/driverSalary/selectSalaryDetail', ({ id }) => byId(months, id));
  // Year and month are compared as text, so numbers and form strings match alike, but without zero
  // padding: "2026-5" is found and "2026-05" is not. Only that month gets the new card. It goes
  // back to waiting and its failure reason is cleared.
  form('/api/driverSalary/updateBankCard', ({ year, month, reBankName, reBankAccount }) => {
    const record =
      months.find((one) => `${one.year}-${one.month}` === `${year}-${month}`) ?? refuse('该月没有工资记录');
    Object.assign(record, {
      bankName: enumOf(banks, reBankName),
      bankAccount: reBankAccount,
      payStatus: payStatus.PAY_WAIT,
      payFailedReason: null,
    });
    return success({ message: '工资卡更换成功' });
  });

  none('/api/driverSalary/selectImportTime', () => pay.notice);
  // Both paths store the view time in the same way. Their spelling is part of the interface, so
  // keep it exactly.
  for (const path of ['/api/driverSalary/updatealaryViewTime', '/api/driverSchemeSalary/updateSalaryViewTime']) {
    json<{ id: number; viewTime: string }>(path, ({ id, viewTime }) => {
      byId(months, id).viewTime = viewTime;
    });
  }
});
