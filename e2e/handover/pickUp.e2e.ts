/*
 * Follows a pick-up, which one driver fills in alone, from its creation to the signed submission,
 * with breaks in between. Leaving and reopening the form must lead back to the same record,
 * identified by JJ0101, with what was entered. Jumps of fifteen seconds give the autosave its
 * turn, and the later steps then check either the requests sent or the fields shown. Other tests
 * break off the insert or the read, or delete a different pick-up meanwhile.
 */
import { HANDOVER } from '../../devserver/features/handover/state';
import { sign } from '../capture/steps';
import { field } from '../support/formSteps';
import { expect, test } from '../support/test';
import { addPhoto, answerAllYes, chooseContent, chooseVehicle, path, row, tapOnCard, tickPledge } from './steps';

test('a pick-up is created, left, resumed and submitted', async ({ signIn, backend }) => {
  // Triples the time limit, as this test walks through the whole form twice.
  test.slow();
  const phone = await signIn('driver');
  await phone.open('VehicleHandover');
  await phone.tap('常山提车交接');
  await chooseContent(phone, '车头和车挂');
  await chooseVehicle(phone, 'carId', '苏EH7351');
  await chooseVehicle(phone, 'trailerId', '苏E4468挂');
  await answerAllYes(phone);
  for (const name of ['carKeyNumber', 'ureaKeyNumber', 'hanging_spareTireNumber'])
    await row(phone, name).getByRole('textbox').fill('1');
  await addPhoto(phone, 'tankPhotos');
  // Lets the autosave run before the form is left, so that the resumed form has something to come
  // back to.
  await phone.jump(15_000);
  await phone.settle();

  await phone.back();
  await phone.expectRoute('VehicleHandover');
  await phone.tap('常山提车交接');
  await tickPledge(phone);
  await phone.tap('提交');
  await phone.answerAlert('有信息未填写完整，请检查');
  // Two photos are missing, one acceptance form for the truck's head and one for the trailer,
  // since the content chosen covers both.
  await expect(phone.page.getByRole('alert')).toHaveText(['请拍照', '请拍照']);
  await addPhoto(phone, 'head_acceptanceForm');

  // Holds the upload of the last photo, so that the tap on submit falls into the time when it is
  // chosen but not yet stored.
  const release = backend.faults.hang('/api/fileSystem/upload/fileText/single');
  await phone.tap(field(phone, 'hanging_acceptanceForm').getByLabel('添加照片'));
  await phone.pick('拍照');
  await phone.button('点击停止').waitFor();
  await phone.tap('提交');
  await phone.expectToast('照片上传中，请稍后再试');
  // A photo on its way does not count as missing: a toast asks for patience, and the alert about
  // incomplete entries stays away.
  await expect(phone.alert).toHaveCount(0);
  release();
  await field(phone, 'hanging_acceptanceForm').getByLabel('查看').waitFor();
  await phone.tap('提交');
  await sign(phone);
  await phone.expectRoute('Home');

  // Matches a string with at least one character, so an empty file id fails the comparison.
  const fileId = expect.stringMatching(/./);
  // A single insert although the form was opened twice, which shows that the second visit resumed
  // the first record.
  expect(backend.sent(path('insert'))).toEqual([
    { carHandoverId: 'JJ0101', receiverName: '张建国', receiverCode: 'driver01', handoverType: 'PICK_CAR' },
  ]);
  expect(backend.sent(path('updateSubmit'))).toMatchObject([
    {
      carId: '苏EH7351',
      handoverType: 'PICK_CAR',
      handoverIsNormal: 'WHETHER_YES',
      receiverImg: fileId,
      carHandoverDetail: { invoice: { whether: 'WHETHER_YES' }, tank: { annexList: fileId }, acceptanceForm: fileId },
      trailerHandoverDetail: { acceptanceForm: fileId },
    },
  ]);
});

test('a failed insert is made again at the next visit', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  // The first visit ends without a record on the server, and the second has to make the insert
  // again.
  const accept = backend.faults.refuse(path('insert'));
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  await phone.settle();
  await phone.back();
  await phone.expectRoute('Home');
  accept();
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  await phone.expectText('交接内容');
});

test('the current pick-up outlives the clearing of another, and takes over what its own detail saved', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await phone.open('RedavozurCarHandover', { handoverType: 'PICK_CAR' });
  // This remark belongs to the current pick-up, and must survive while a different record is
  // deleted from the list.
  await phone.fill('备注', '尚未保存');
  await phone.tap('交接记录');
  await tapOnCard(phone, HANDOVER.pickUp, '修改交接信息');
  await phone.expectText('发票是否齐全');
  await phone.tap('清除');
  await phone.answerAlert('是否清除当前数据？');
  await phone.expectRoute('VehicleHandoverRecords');
  await expect(phone.page.getByTestId(`handover-${HANDOVER.pickUp}`)).toHaveCount(0);
  expect(backend.sent(path('delete'))).toEqual([{ carHandoverId: HANDOVER.pickUp }]);
  await phone.back();
  await phone.settle();
  await expect(phone.field('备注')).toHaveValue('尚未保存');

  await phone.tap('交接记录');
  await tapOnCard(phone, 'JJ0101', '修改交接信息');
  await phone.expectRoute('RedavozurCarHandoverDetail');
  await phone.settle();
  await chooseContent(phone, '车挂');
  // The detail screen saves the chosen content to the same record. The form below it still holds
  // its older state and has to take the new content over, shown by a question about the trailer.
  await phone.jump(15_000);
  await phone.settle();
  await phone.back();
  await phone.settle();
  await phone.back();
  await phone.expectRoute('RedavozurCarHandover');
  await phone.expectText('马腿是否完好');
});

test('a pick-up that cannot be read again resumes from its last save', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('VehicleHandover');
  await phone.tap('常山提车交接');
  await chooseContent(phone, '车挂');
  await chooseVehicle(phone, 'trailerId', '苏E4468挂');
  await answerAllYes(phone);
  await phone.fill('备注', '左门有划痕');
  await phone.jump(15_000);
  await phone.settle();
  await phone.back();
  await phone.expectRoute('VehicleHandover');
  const saves = backend.sent(path('update'));
  // Keeps the number of saves so far and the body of the last one, to compare with what is sent
  // after resuming.
  const [count, saved] = [saves.length, saves.at(-1)];

  // The reads stay dropped for the rest of the test, so the remark can only come from what the
  // phone itself kept.
  backend.faults.drop(path('selectId'));
  await phone.tap('常山提车交接');
  await expect(phone.field('备注')).toHaveValue('左门有划痕');
  await phone.jump(15_000);
  await phone.settle();
  // `slice` leaves the updates sent since resuming. There must be exactly one, equal to the last
  // save, so no field got lost on the way.
  expect(backend.sent(path('update')).slice(count)).toEqual([saved]);
});
