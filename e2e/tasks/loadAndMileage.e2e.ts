/*
 * Covers the figures a driver enters for an order: the weight of each segment, a correction of the
 * mileage and the true mileage of an empty run. Each test first submits values that break the
 * form's rules and expects the messages, then corrects them and compares the accepted body.
 * Numbers stay strings as typed in those bodies, for example '42.5'.
 */
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { expect, test } from '../support/test';

test('a typed weight needs its photo; other segments may stay empty', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.dropTrailer });
  await phone.expectText('区间线路：1');
  await phone.tap('载重录入');
  const weight = (seq: number) => phone.page.getByTestId(`field-totalWeight_${seq}`).getByRole('textbox');
  // The first weight exceeds the limit of 99.999 and the second has four decimals where three are
  // allowed. Neither segment has a photo, so the message about the photo appears as well.
  await weight(1).fill('100');
  await weight(2).fill('1.2345');
  await weight(2).blur();
  await phone.tap('确定');
  await phone.expectText('总重量不能超过99.999吨', '总重量请输入数字，小数点最多后三位', '请上传载重照片');
  await phone.screenshot('tasks-load');

  await weight(1).fill('42.5');
  // Clearing the weight also removes the need for a photo: the segment is still sent, with both
  // values empty.
  await weight(2).fill('');
  await phone.tap(phone.page.getByTestId('field-loadImage_1').getByLabel('添加照片'));
  await phone.pick('拍照');
  await phone.settle();
  await phone.tap('确定');
  await phone.expectSent('/api/App/updateOrderLoadAnnex', {
    orderId: ORDER.dropTrailer,
    orderLoadInfoList: [
      { lineName: '上海-苏州', totalWeight: '42.5', loadImage: expect.stringMatching(/./) },
      { lineName: '苏州-南京', totalWeight: '', loadImage: '' },
    ],
  });
  await phone.expectToast('载重录入成功');
  await phone.expectRoute('TaskDetail');
});

test('a mileage correction is refused, then accepted, then only shown', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.finished, isView: true });
  await phone.tap('里程调整');
  await phone.tap('确认');
  await phone.expectText('请输入实际里程', '请输入调整说明');
  const { plannedMileage, statementMileage } = orderById(backend.use(taskState).orders, ORDER.finished);
  // Entering the settled mileage is a valid number but changes nothing, so it is turned down by a
  // toast instead of a field message.
  await phone.fill('实际里程', String(statementMileage));
  await phone.fill('调整说明', '高速封闭绕行');
  await phone.tap('确认');
  await phone.expectToast('实际里程与结算里程相同，无需调整');
  await phone.screenshot('tasks-mileage');

  await phone.fill('实际里程', '320.5');
  await phone.tap('确认');
  await phone.expectToast('申请已提交');
  await phone.settle();
  // The application is expected to be read as often as the task's vehicles. A reading of its own
  // after the submission would make the two counts differ.
  const taskReadings = backend.sent('/api/orderCarTrailer/selectByOrderId').length;
  expect(backend.sent('/api/orderMileage/selectApplyInfo'), 'read with the task only').toHaveLength(taskReadings);
  await phone.expectSent('/api/orderMileage/insertModify', {
    orderId: ORDER.finished,
    actualSchedule: '上海-南京',
    plannedMileage,
    statementMileage,
    applyModifyMileage: '320.5',
    applyMileagePhotos: '',
    remark: '高速封闭绕行',
  });
  // The anchors make this match a text of that single character, so the longer status expected
  // below cannot satisfy it.
  await phone.expectText(/^待$/);
  await phone.tap('里程调整');
  await phone.expectText('待审核', '320.5 公里');
  await expect(phone.text(/请输入/)).toBeHidden();
  await phone.screenshot('tasks-mileage-view');
});

test('the true mileage of an empty run goes in with both photos', async ({ signIn }) => {
  const phone = await signIn('driver');
  const leg = { orderId: ORDER.emptyRun, orderSectionId: `${ORDER.emptyRun}-1` };
  await phone.open('VentingMileage', leg);
  // Zero counts as entered but fails the rule that the mileage must be above 0; the absent photos
  // are reported in the same pass.
  await phone.fill('请输入', '0');
  await phone.tap('提交');
  await phone.expectText('照片不能为空', '公里数必须大于0');
  await phone.screenshot('tasks-true-mileage');
  // The names merely make the loop run twice; the body below tells the photos apart by their
  // number.
  for (const _photo of ['plate', 'route']) {
    await phone.tap('添加照片');
    await phone.pick('拍照');
    await phone.settle();
  }
  await phone.fill('请输入', '4.5');
  await phone.tap('提交');
  await phone.expectToast('确认成功');
  await phone.expectSent('/api/App/addEmptyTrueMileage', {
    ...leg,
    businessType: 'EMPTY_BUSINESS',
    emptyMileagePictureId: { emptyMileagePhoto1: expect.any(String), emptyMileagePhoto2: expect.any(String) },
    emptyTrueMileage: '4.5',
  });
  await phone.expectRoute('Home');
});
