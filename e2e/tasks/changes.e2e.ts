/*
 * Plays the two ways in which a driver alters who and what carries an order: the change form and
 * the claim with photos. Both tests sign in a phone, bring up the screen for one order through
 * openWithOrder, fill it by taps and then compare the bodies that reached the backend. The first
 * test refuses one of its three requests midway, so it also covers what the form still holds
 * between two submissions.
 */
import { vehicleCode } from '../../devserver/features/basicData/vehicleCodes';
import { ORDER } from '../../devserver/features/tasks/state';
import { recognisePlate } from '../capture/steps';
import { expect, test } from '../support/test';
import { openWithOrder } from './steps';

test('each trailer travels in its own way, and a refusal keeps the form', async ({ signIn, backend }) => {
  const orderId = ORDER.dropTrailer;
  const phone = await signIn('driver');
  const row = (name: string) => phone.page.getByTestId(`field-${name}`);
  await openWithOrder(phone, 'ChangeDriverInfo', orderId);
  // Nothing has been edited yet, so confirming must end in the notice that no data changed.
  await phone.tap('确定');
  await phone.expectToast('未有数据更新');

  await phone.tap(row('ORDER_TRAILER').getByRole('button', { name: '扫码' }));
  await phone.control('showQrCode', vehicleCode('沪L0642挂'));
  await phone.expectText('请确认识别出的车挂号是否正确');
  await phone.control('showNothing');
  await phone.tap('确定');

  backend.faults.answer('/api/orderModify/getCarTrailerIdByImgId', { number: '皖K9127挂', color: '黄' });
  await phone.tap(row('ORDER_TRAILER_SECOND').getByRole('button', { name: '识别车牌' }));
  await recognisePlate(phone);
  await phone.expectText('皖K9127挂');
  await phone.tap('确定');
  await phone.expectRoute('ChangeDriverInfo');
  await phone.tap('副驾');
  await phone.tap(/^孙立新-driver05/);

  // The refusal covers just the path of the recognised plate. The scanned trailer and the
  // co-driver travel on paths of their own, and accept lifts the refusal before the second press.
  const accept = backend.faults.refuse('/api/orderModify/insertAndUpdateOrderCarOcr', '车挂已被占用');
  await phone.tap('确定');
  await phone.expectToast('车挂已被占用');
  await phone.screenshot('tasks-change-driver');
  await phone.expectRoute('ChangeDriverInfo');
  await phone.expectText('沪L0642挂', '皖K9127挂', /^孙立新$/);

  accept();
  await phone.tap('确定');
  await phone.expectRoute('NewMineTask');
  await phone.expectSent('/api/orderModify/insertAndUpdateOrderChangeByQrCode', {
    orderId,
    changeAfter: '沪L0642挂',
    changeBefore: '沪K8216挂',
    modifyColumn: 'ORDER_TRAILER',
  });
  await phone.expectSent(
    '/api/orderModify/insertAndUpdateOrderCarOcr',
    expect.objectContaining({
      orderId,
      carChangeAfter: '皖K9127挂',
      carChangeBefore: '沪K3579挂',
      modifyColumn: 'ORDER_TRAILER_SECOND',
    }),
  );
  // The chosen co-driver's id goes out as the number 1007, while the previous one stays the string
  // '1002'.
  await phone.expectSent('/api/orderModify/insertCollection', [
    { orderId, modifyAfter: 1007, modifyBefore: '1002', modifyColumn: 'ORDER_SECOND_DIRVER' },
  ]);
});

test('a 9.6 m order is claimed with exactly two photos', async ({ signIn }) => {
  const phone = await signIn('driver');
  const photos = phone.page.getByRole('button', { name: '查看', exact: true });
  await openWithOrder(phone, 'ApplyNewTask', ORDER.rigid);
  await phone.pick('添加照片');
  await expect(photos).toHaveCount(1);
  await phone.tap('执行任务');
  await phone.expectToast('请按要求拍照！');

  await phone.pick('添加照片');
  await expect(photos).toHaveCount(2);
  await phone.tap('副驾司机');
  await phone.tap(/^孙立新\(.+\)driver05$/);
  await phone.screenshot('tasks-claim');
  await phone.tap('执行任务');
  await phone.expectToast('认领成功！');
  // The pattern wants one comma with text on both sides: "a,b" passes, while "a" and "a,b,c" fail.
  await phone.expectSent('/api/orderModify/insertOrderDriverModifyRecord', {
    orderId: ORDER.rigid,
    voucherPhoto: expect.stringMatching(/^[^,]+,[^,]+$/),
    afterCarId: '',
    driverSecondId: 1007,
  });
  await phone.expectRoute('NewCostDetail');
});
