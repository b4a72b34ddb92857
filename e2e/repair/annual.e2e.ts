/*
 * Takes a service account through adding, deleting and correcting annual inspections, then through
 * slow and lost answers. The tab badges serve as the visible count, and the recorded submissions
 * as proof of what was sent. The fault helpers return a function that ends the fault, so a test
 * decides when the connection or an answer comes back.
 */
import { field } from '../support/formSteps';
import { expect, test } from '../support/test';
import { search } from './steps';

const SUBMIT = '/api/car/annualInspectionCost/submit';

test('annual inspections are added, corrected and deleted, and the badges follow', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  const tab = (title: string) => phone.page.getByRole('tab', { name: new RegExp(title) });
  await phone.open('AnnualList');
  await expect(tab('待审核')).toContainText('2');

  await phone.tap('新增年审');
  await search(phone, '车牌号', '苏EJ2049');
  await phone.tap('提交');
  await phone.expectToast('请补充行驶证正本照片');
  // The licence photo is demanded until the inspection is marked as not passed. After that the
  // same form goes out with both licence annexes null.
  await phone.tap(field(phone, 'isPass').getByRole('radio', { name: '否' }));
  await phone.tap('提交');
  await phone.expectText('序号1：苏EJ2049');
  await expect(tab('待审核')).toContainText('3');
  // Builds nine keys, from repairItem1, repairExp1 and repairAnnex1 to repairAnnex3, all null:
  // unused repair rows are sent explicitly and not left out.
  const noItems = [1, 2, 3].flatMap((n) => ['Item', 'Exp', 'Annex'].map((part) => [`repair${part}${n}`, null]));
  await phone.expectSent(SUBMIT, {
    ...Object.fromEntries(noItems),
    carId: '苏EJ2049',
    isContainer: 'WHETHER_YES',
    isPass: 'WHETHER_NO',
    vehicleLicenseFirstAnnex: null,
    vehicleLicenseSecondAnnex: null,
  });

  // The new record stands first in the list, so the first delete button belongs to it.
  await phone.tap(phone.page.getByRole('button', { name: '删除' }).first());
  await phone.answerAlert('确定删除吗？');
  await expect(tab('待审核')).toContainText('2');
  await expect(phone.text('苏EJ2049')).toBeHidden();

  await phone.tap(tab('已驳回'));
  await phone.tap('编辑');
  await expect(phone.field('整改费1')).toHaveValue('120');
  await phone.fill('整改费1', '100');
  await phone.tap('提交');
  await expect(tab('已驳回')).not.toContainText('1');
  // The last request is the correction, as the addition went to the same endpoint earlier.
  expect(backend.sent(SUBMIT).at(-1)).toMatchObject({ id: 3, repairExp1: '100', repairAnnex1: expect.any(String) });
});

test('a record that comes late replaces no entries, and what is being sent takes none', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  const reconnect = backend.faults.drop('/api/car/annualInspectionCost/selectDetail');
  await phone.open('AnnualDetail', { type: 'edit', id: 3 });
  await phone.expectText('数据加载失败，请检查网络');
  // No field may exist before the record is there, or its arrival could overwrite what was typed.
  await expect(phone.field('整改费1')).toHaveCount(0);
  reconnect();
  await phone.tap('重新加载');
  await phone.fill('整改费1', '100');

  const answer = backend.faults.hang(SUBMIT);
  await phone.tap('提交');
  // The request must be held at the backend before the field is checked, otherwise the check could
  // run before sending has begun.
  await expect.poll(() => backend.faults.isHanging(SUBMIT)).toBe(true);
  await expect(phone.field('整改费1')).not.toBeEditable();
  answer();
  await phone.expectRoute('AnnualList');
});

test('an inspection without photos goes out again only after a question', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('AnnualDetail', { type: 'add' });
  await search(phone, '车牌号', '苏EJ2049');
  await phone.tap(field(phone, 'isPass').getByRole('radio', { name: '否' }));
  backend.faults.lose(SUBMIT);
  await phone.tap('提交');
  await phone.settle();
  await phone.tap('提交');
  await phone.answerAlert('可能已成功', '取消');
  // The second press raises a question instead of a request. Declining it leaves the count at one.
  expect(backend.sent(SUBMIT)).toHaveLength(1);
});
