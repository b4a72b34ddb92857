import { HANDOVER } from '../../devserver/features/handover/state';
import { sign } from '../capture/steps';
import { expect, test } from '../support/test';
import { path, row, tapOnCard, tickPledge } from './steps';

const STORED_PLACE = '江苏省苏州市相城区望亭镇物流园';

test('the transferor modifies a stored hand-over, which keeps its place', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('VehicleHandoverRecords');
  await tapOnCard(phone, HANDOVER.toModify, '修改交接信息');
  await row(phone, 'carKeyNumber').getByRole('textbox').fill('12');
  await tickPledge(phone);
  await phone.tap('提交');
  await sign(phone);
  await phone.expectRoute('Home');
  await phone.expectSent(
    path('updateSubmit'),
    expect.objectContaining({
      carHandoverId: HANDOVER.toModify,
      handoverType: 'CHANGE',
      handoverPlace: STORED_PLACE,
      carHandoverDetail: expect.objectContaining({ carKey: { whether: 'WHETHER_YES', annexList: '', number: '12' } }),
    }),
  );
});

test('the receiver confirms a stored hand-over', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('VehicleHandoverRecords');
  await tapOnCard(phone, HANDOVER.toConfirm, '确认交接信息');
  await expect(phone.field('原因')).toHaveValue('左后轮胎面磨损');
  await tickPledge(phone);
  await phone.tap('确认');
  await sign(phone);
  await phone.expectRoute('Home');
  await phone.expectSent(path('updateConfirm'), {
    receiverRemark: '',
    carHandoverId: HANDOVER.toConfirm,
    receiverImg: expect.any(String),
  });
});

test('a finished hand-over can only be read, and never stands in for another', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarHandoverTurnoverDetail', { carHandoverId: HANDOVER.finished, mode: 'updateInfo' });
  await phone.expectText('查看交接信息', '车头和车挂');
  await phone.jump(20_000);
  await phone.settle();
  await expect(phone.field('交接地点')).toHaveValue(STORED_PLACE);
  await expect(phone.button('提交')).toBeHidden();
  expect(backend.sent(path('update'))).toEqual([]);

  await phone.back();
  await phone.expectRoute('Home');
  backend.faults.refuse(path('selectId'), '无权查看');
  await phone.open('CarHandoverRecipientDetail', { carHandoverId: HANDOVER.toConfirm, mode: 'confirmInfo' });
  await phone.expectToast('无权查看');
  await phone.settle();
  await expect(row(phone, 'transferorName')).toBeHidden();
});
