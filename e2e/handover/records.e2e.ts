/*
 * Opens stored hand-overs from the list or directly by id, as transferor, receiver or mere reader.
 * Which actions are open depends on the record: an open one can be modified or confirmed and is
 * then signed, while a finished one stays readable and is not saved again. The tests check the
 * request that results, or that none was sent, and that long texts and refused reads are shown
 * properly.
 */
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
  // The place must be the stored one and not that of the phone, while the new number 12 goes out
  // as a string.
  await phone.expectSent(
    path('updateSubmit'),
    expect.objectContaining({
      carHandoverId: HANDOVER.toModify,
      handoverType: 'CHANGE',
      handoverPlace: STORED_PLACE,
      carHandoverDetail: expect.objectContaining({ carKey: { whether: 'WHETHER_YES', annexList: [], number: '12' } }),
    }),
  );
  // The way home says enough.
  expect(await phone.history('toast')).toEqual([]);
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
  // No remark was typed, and the field is still sent, as an empty string.
  await phone.expectSent(path('updateConfirm'), {
    receiverRemark: '',
    carHandoverId: HANDOVER.toConfirm,
    receiverImg: expect.any(String),
  });
});

test('the receiver can read the whole of a long reason', async ({ signIn, backend }) => {
  const explain = '左后轮胎面磨损严重，内侧有一处鼓包，已报修但尚未更换，高速行驶前请先到修理厂检查';
  const carHandoverDetail = { cab: { whether: 'WHETHER_NO', explain } };
  const record = { carHandoverId: 'H1', handoverContent: { name: 'HEAD' }, carHandoverDetail };
  // Answers the read with a made-up record whose remark repeats the reason five times, so both
  // fields need several lines.
  backend.faults.answer(path('selectId'), { ...record, transferorRemark: explain.repeat(5) });
  const phone = await signIn('driver');
  await phone.open('CarHandoverRecipientDetail', { carHandoverId: 'H1', mode: 'view' });
  for (const label of ['原因', '移交人备注']) {
    // Anchored at the end of the text, so a value cut short on its way would fail.
    await expect(phone.field(label)).toHaveValue(/修理厂检查$/);
    // Adds up what overflows the box sideways and downwards. A scroll height of 60 in a box 40
    // high gives 20; zero means that the whole text is visible.
    const hidden = () =>
      phone.field(label).evaluate((box) => box.scrollWidth - box.clientWidth + box.scrollHeight - box.clientHeight);
    await expect.poll(hidden).toBe(0);
    await phone.field(label).scrollIntoViewIfNeeded();
    await phone.screenshot(`handover-long-${label}`);
  }
});

test('a finished hand-over can only be read, and never stands in for another', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // The route asks for editing, but the record is finished, and its status outweighs the mode.
  await phone.open('CarHandoverTurnoverDetail', { carHandoverId: HANDOVER.finished, mode: 'updateInfo' });
  await phone.expectText('查看交接信息', '车头和车挂');
  await phone.jump(20_000);
  await phone.settle();
  await expect(phone.field('交接地点')).toHaveValue(STORED_PLACE);
  await expect(phone.button('提交')).toBeHidden();
  expect(backend.sent(path('update'))).toEqual([]);

  await phone.back();
  await phone.expectRoute('Home');
  // The next read is refused after another record was shown. The screen must say that there is no
  // data, and not fall back on the earlier record.
  backend.faults.refuse(path('selectId'), '无权查看');
  await phone.open('CarHandoverRecipientDetail', { carHandoverId: HANDOVER.toConfirm, mode: 'confirmInfo' });
  await phone.expectToast('无权查看');
  await phone.expectText('暂无数据...');
  await expect(row(phone, 'transferorName')).toBeHidden();
});
