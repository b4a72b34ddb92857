/*
 * Checks the report list: paging, filters, tabs and the actions on its cards. The list is judged
 * both by its cards and by the queries sent to PAGE, where sign tells the unfinished tab ('1')
 * from the finished one ('0'). Actions on a card must show in the list afterwards, as a new status
 * or as a card that is gone.
 */
import { REPORT } from '../../../devserver/features/maintenance/reportState';
import { choose, search } from '../../support/formSteps';
import type { Phone } from '../../support/Phone';
import { expect, test } from '../../support/test';
import { card, cardButton, REPORTS } from './steps';

const PAGE = `${REPORTS}/selectPage`;

/**
 * Wheel events go to whatever lies under the pointer, so the pointer is placed first. Scrolling up
 * a little before the long way down produces a fresh arrival at the end even if the list already
 * rests there.
 */
async function scrollToEnd(phone: Phone) {
  await phone.page.mouse.move(180, 400);
  await phone.page.mouse.wheel(0, -400);
  await phone.settle();
  await phone.jump(2000);
  await phone.page.mouse.wheel(0, 20_000);
  await phone.settle();
}

test('the list pages to its end, asks again for a refused page, and starts over on a pull', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.tap('维保');
  await expect(card(phone, REPORT.draft)).toBeVisible();
  // Object() makes a query of unknown type readable and turns null into an empty object. Pages
  // travel as strings and are converted for comparison.
  const pagesAsked = () =>
    backend.sent(PAGE).flatMap((query) => (Object(query).sign === '1' ? [Number(Object(query).page)] : []));
  // Repeated requests collapse in the set, so a page asked twice still reads [1, 2]. Scrolling is
  // retried until exactly these pages have been asked for.
  const scrollUntil = (pages: number[]) =>
    expect(async () => {
      await scrollToEnd(phone);
      expect([...new Set(pagesAsked())]).toEqual(pages);
    }).toPass();

  // Page 1 is already on screen, so the refusal hits page 2.
  const recover = backend.faults.refuse(PAGE, '系统繁忙');
  await scrollUntil([1, 2]);
  await phone.expectToast('系统繁忙');
  recover();
  await scrollUntil([1, 2, 3]);
  await expect(async () => {
    await scrollToEnd(phone);
    await expect(card(phone, 22)).toBeVisible({ timeout: 200 });
  }).toPass();
  await phone.expectText('没有更多数据了');
  // Page 2 must have been asked for again after its refusal, and asking again must not have listed
  // card 11 twice.
  expect(pagesAsked().filter((page) => page === 2).length).toBeGreaterThan(1);
  await expect(card(phone, 11)).toHaveCount(1);

  await phone.control('pullToRefresh');
  await expect.poll(() => pagesAsked().filter((page) => page === 1)).toHaveLength(2);
});

test('drafts are filtered, submitted and deleted, and "+" then opens empty', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('Maintenance');
  await phone.tap('筛选');
  await search(phone, '车牌号', '沪DA1286');
  await choose(phone, '状态', '待提报');
  await phone.screenshot('maintenance-filter');
  await phone.tap('筛选完成');
  const filter = { pageSize: '10', page: '1', carTrailerId: '沪DA1286', maintainReportStatus: 'MAINTAIN_REPORT_DRAFT' };
  await phone.expectSent(PAGE, { ...filter, sign: '1' });
  await expect(card(phone, REPORT.otherDraft)).toBeHidden();

  // Changing the tab keeps the filter and changes sign alone.
  await phone.tap(phone.page.getByRole('tab', { name: '已完成' }));
  await phone.expectSent(PAGE, { ...filter, sign: '0' });
  await phone.tap(phone.page.getByRole('tab', { name: '未完成' }));
  await phone.settle();
  await phone.tap('筛选');
  await phone.tap('重置');
  await phone.expectSent(PAGE, { pageSize: '10', page: '1', sign: '1' });

  await phone.tap(cardButton(phone, REPORT.draft, '提报'));
  await phone.answerAlert('确定要提报吗？');
  await phone.expectToast('提报成功');
  // The request still carries the draft status; the card shows the new one afterwards.
  expect(backend.sent(`${REPORTS}/updatePresent`)).toMatchObject([
    { id: REPORT.draft, maintainReportStatus: 'MAINTAIN_REPORT_DRAFT', repairPosition: 'REPAIR_POSITION_CAR' },
  ]);
  await expect(card(phone, REPORT.draft)).toContainText('待审核');

  await phone.tap(cardButton(phone, REPORT.otherDraft, '删除'));
  await phone.answerAlert('确定要删除吗？');
  await expect(card(phone, REPORT.otherDraft)).toBeHidden();

  // The draft handled before must leave nothing in the new form. An item needs a site first, which
  // is why startLedger chooses one before it adds an item.
  await phone.tap('新建');
  await phone.expectText('新建台账', '总计费用：0.00 元');
  await expect(phone.field('公里数')).toHaveValue('');
  await phone.tap('+添加维保项');
  await phone.expectToast('请先选择维修站');
});

test('a corrected report leaves the tab on which it was opened', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.open('Maintenance');
  await phone.tap(phone.page.getByRole('tab', { name: '驳回' }));
  await phone.tap(cardButton(phone, REPORT.rejected, '查看详情'));
  await phone.tap('提报');
  await phone.expectRoute('Maintenance');
  // The remark belongs to the rejected card, which has to leave this tab once the report is
  // submitted again.
  await expect(phone.text('照片看不清车牌')).toBeHidden();
});
