/*
 * Walks a browser phone through the inspection screens and checks both what the screen shows and
 * which request bodies reach the dev server's backend. The tests sign in first, then find buttons
 * and fields by their visible Chinese labels, so a changed label breaks them as surely as changed
 * behaviour. Requests accumulate in the backend during a test: an empty list proves that a press
 * was stopped in the form, and a list of one proves that nothing was sent twice. Faults are set
 * just before the press they affect and are ended through the function they return.
 */
import { PENDING, VIEW_PENDING } from '@/core/enums';
import { PENDING_INSPECTION } from '../../devserver/features/inspections/state';
import { tractors } from '../../devserver/fleet/vehicles';
import { scanVehicle } from '../capture/steps';
import { drawSignature } from '../support/drawSignature';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const api = (name: string) => `/api/checkVehicle/${name}`;
/**
 * Matches a string of at least one character, so the id given to an upload need not be known, yet
 * an empty one fails.
 */
const fileId = expect.stringMatching(/./);
const plate = tractors[1].id;
const REMARK = '说明异常情况，上传异常照片';

/**
 * Taps strictly in the order given, because a later label may appear only after an earlier tap.
 */
async function tapAll(phone: Phone, ...names: string[]) {
  for (const name of names) await phone.tap(name);
}

/**
 * Adds the first photo of a form. With cameraOnly the add button itself leads to the picker;
 * otherwise it opens a choice from which the camera entry is picked. The upload counts as done
 * once exactly one delete button is visible, so a second call on a form that already shows a photo
 * would fail.
 */
async function addPhoto(phone: Phone, { cameraOnly = false } = {}) {
  const uploaded = phone.page.getByRole('button', { name: '删除', exact: true }).filter({ visible: true });
  if (!cameraOnly) await phone.tap('添加照片');
  await phone.pick(cameraOnly ? '添加照片' : '拍照');
  await expect(uploaded).toHaveCount(1);
  await phone.settle();
}

/**
 * The name is part of the button's label, which decides whose signature is given when several
 * companions are chosen.
 */
async function signAs(phone: Phone, name: string) {
  await phone.tap(`${name}请进行签名`);
  await phone.jump(1000);
  await drawSignature(phone);
  await phone.tap('保存');
  await phone.settle();
}

test('a vehicle is scanned, inspected and submitted with a companion who signs', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('Inspection');
  await tapAll(phone, '车辆巡检', '新增巡检', '+ 添加巡检车辆');
  await scanVehicle(phone, plate);
  await phone.expectText('1、轮胎状况');
  await tapAll(phone, '磨损或鼓包', '灭火器失效', '提交');
  // One press has to report all three gaps together: the tyre problem has no photo, the
  // extinguisher problem has no remedy, and the third question has no answer.
  await phone.expectText('请上传照片', '请描述或拍照记录现场整改情况', '请完成此题');
  await phone.screenshot('inspection-errors');
  await addPhoto(phone);
  await phone.tap('现场整改');
  await phone.fill('处理说明：', '已换新灭火器');
  await phone.screenshot('inspection-rectify');
  await tapAll(phone, '确定', '干净整洁');
  await phone.expectText('已整改');
  await phone.tap('提交');
  await phone.expectRoute('AddInspection');
  // The outer list must have exactly one entry, so the incomplete first press sent nothing. Within
  // an entry, toMatchObject ignores extra properties but still compares the length of arrays: one
  // tyre photo, two tyre options, three questions.
  expect(backend.sent(api('insertTempOne'))).toMatchObject([
    {
      contentRange: {
        CHECK_CAR_TRAILER_INSPECTION: {
          carTrailerId: plate,
          checkOptionPojoList: [
            {
              annexList: [fileId],
              optionList: [{ selectedCurrent: 'WHETHER_NO' }, { selectedCurrent: 'WHETHER_YES' }],
            },
            { checkType: 'MULTIPLE_CHOICE', modifyInPlaceDetails: { content: '已换新灭火器', photos: [] } },
            { checkConfigId: 103 },
          ],
        },
      },
    },
  ]);

  await expect(phone.page.getByTestId('draft')).toContainText(plate);
  await phone.tap('提交');
  await phone.expectRoute('SubmitInspection');
  await phone.tap('确认');
  // Confirming the untouched form names the missing fleet and site photo.
  await phone.expectText('请选择检查的车队', '请拍现场照片');
  await tapAll(phone, '检查的车队', '苏州车队', '同行巡检人', '张建国-driver01', '李卫东-driver02', '完成');
  await addPhoto(phone, { cameraOnly: true });
  // Two companions are chosen but only driver02 signs, so the next confirmation must still ask for
  // the other signature.
  await signAs(phone, '李卫东');
  await phone.tap('确认');
  await phone.expectText('请巡检人张建国签字');
  await phone.screenshot('inspection-submit');
  expect(backend.sent(api('insertBatch'))).toEqual([]);

  // Tapping a companion who is already chosen takes him out again. That removes the missing
  // signature, and it is why the batch below lists driver02 alone.
  await tapAll(phone, '同行巡检人', '张建国-driver01', '完成');
  const accept = backend.faults.refuse(api('insertBatch'), '车队已停用');
  await phone.tap('确认');
  await phone.expectToast('车队已停用');
  // Drafts may be deleted only once the batch is accepted. After a refusal they have to stay, or
  // there would be nothing left to send again.
  expect(backend.sent(api('deleteTemp'))).toEqual([]);
  accept();
  await phone.tap('确认');
  await phone.expectToast('提交成功');
  await phone.expectSent(api('insertBatch'), {
    dataType: 'CHECK_CAR_TRAILER_INSPECTION',
    createFleetId: 12,
    createFleetName: '苏州车队',
    sitePhoto: fileId,
    peersWhoPojoList: [{ peersWhoCode: 'driver02', peersWhoName: '李卫东', peersWhoSign: fileId }],
    tempIdList: [1001],
  });
  // The id deleted is the one that went out in tempIdList, so just the submitted draft is removed.
  await phone.expectSent(api('deleteTemp'), [1001]);
  await phone.expectRoute('CarInspection');
  // The last digit is left open because the clock moves on during the test: 10:00 to 10:09 all
  // match.
  await phone.expectText(/^06月15日 10:0\d$/);
  await phone.expectSent(api('selectPage'), { page: 1, pageSize: 10, queryData: { checkStatus: 'PENDING' } });
});

test('a problem answer reveals remark and photos, and switching back drops them', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  // The list screen is opened first so that it lies beneath the form and the submission has a
  // screen to return to.
  await phone.open('AddInspection');
  await phone.open('CarForm', { carTrailerId: plate });
  await phone.tap('磨损或鼓包');
  await phone.fill(REMARK, '左前轮鼓包');
  await addPhoto(phone);
  await phone.tap('胎况良好');
  await expect(phone.field(REMARK)).toBeHidden();
  await phone.tap('磨损或鼓包');
  // Choosing the problem again must start with an empty remark, not bring back the one typed
  // before the switch.
  await expect(phone.field(REMARK)).toHaveValue('');
  await phone.tap('提交');
  // The photo was dropped along with the remark, since the form asks for one again.
  await phone.expectText('请上传照片');
  // A remark is typed once more and then abandoned by a good answer, so that the request has
  // something it must leave out.
  await phone.fill(REMARK, '看错了');
  await tapAll(phone, '胎况良好', '器材齐全', '干净整洁', '提交');
  await phone.expectRoute('AddInspection');
  // Searching the serialised body finds the two keys at whatever depth they sit, which a
  // comparison by shape could miss.
  expect(JSON.stringify(backend.sent(api('insertTempOne')))).not.toMatch(/"(remark|annexList)"/);
});

test('a dormitory draft names its centre and room, and is deleted with a swipe', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('AddDormInspection');
  await tapAll(phone, '+ 添加巡检宿舍', '用电规范', '卫生良好', '提交');
  await phone.expectText(/^请输入详细房间号$/);
  await phone.tap(phone.page.getByRole('button', { name: '请选择分拨' }));
  await phone.fill('键入关键词搜索', '上海');
  await phone.settle();
  await phone.expectSent('/api/tyreReport/selectRecentLocation', {
    locationName: '上海',
    num: 30,
    latitude: '',
    longitude: '',
  });
  await phone.screenshot('inspection-search');
  await phone.tap(/^上海.* \d+$/);
  await phone.fill(/^请输入详细房间号/, '1号楼2层205室');
  await phone.tap('提交');

  const draft = phone.page.getByTestId('draft');
  // The pattern expects the room before the centre in the draft's text, with anything in between.
  await expect(draft).toContainText(/1号楼2层205室.*上海/);
  await phone.settle();
  // The swipe is made by hand. The hover position counts from the draft's own corner, while
  // mouse.move takes page coordinates. The eight steps send intermediate move events, so the page
  // sees a drag to the left and not a single leap.
  await draft.hover({ position: { x: 300, y: 40 } });
  await phone.page.mouse.down();
  await phone.page.mouse.move(100, 84, { steps: 8 });
  await phone.page.mouse.up();
  await phone.wait(1000);
  await phone.screenshot('inspection-swipe');
  await phone.tap('删除');
  await phone.expectSent(api('deleteTemp'), [1001]);
  await phone.settle();
  await expect(draft).toBeHidden();
  await expect(phone.button('提交')).toBeHidden();
  // Fixes the number of draft list requests over the whole test at three, so both a superfluous
  // and a missing reload fail.
  expect(backend.sent(api('selectPageTemp'))).toHaveLength(3);
});

test('a dormitory problem is handled once, and only with a text', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('DormInspection');
  await phone.tap(phone.page.getByRole('button', { name: '查看详情' }).first());
  await phone.expectText('提交时间');
  await tapAll(phone, '去处理', '提交');
  await phone.expectText('请说明处理情况');
  await phone.fill('说明处理情况', '插线板已没收');
  await addPhoto(phone);
  // The answer is held back until release is called, which keeps the first submission under way
  // while the button is pressed again.
  const release = backend.faults.hang(api('updateHandle'));
  await phone.tap('提交');
  // With force, Playwright skips its checks that the button can be clicked, so the second press is
  // made even if something covers it.
  await phone.button('提交').click({ force: true });
  await phone.expectToast('提交中，请稍候');
  release();
  await phone.expectToast('处理成功');
  await phone.expectRoute('DormInspection');
  // Asks for at least one chosen option and lets the other options be anything.
  const optionList = expect.arrayContaining([expect.objectContaining({ selectedCurrent: 'WHETHER_YES' })]);
  // A single entry proves that the second press sent nothing. Only question 301 carries a text and
  // a photo; toEqual would reject either of them on 302.
  expect(backend.sent(api('updateHandle'))).toEqual([
    {
      checkId: PENDING_INSPECTION.dorm,
      dataType: 'DORMITORY_INSPECTION_CHECK',
      checkOptionPojoList: [
        { checkConfigId: 301, optionList, handleContent: '插线板已没收', annexList: [fileId] },
        { checkConfigId: 302, optionList },
      ],
    },
  ]);

  await phone.tap(phone.page.getByRole('tab', { name: '已处理' }));
  await phone.settle();
  await phone.expectSent(api('selectPage'), {
    page: 1,
    pageSize: 10,
    queryData: { dataType: 'DORMITORY_INSPECTION_CHECK', checkStatus: 'HANDLED' },
  });
  // Opening the same record again shows that the text was stored with it, together with who
  // handled it.
  await phone.open('DormHandleForm', { checkId: PENDING_INSPECTION.dorm, checkStatus: VIEW_PENDING });
  await phone.tap('处理记录');
  await phone.expectText('处理人：赵永刚', '说明：插线板已没收');
  await phone.screenshot('inspection-handled');
});

test('a record that did not load sends no handling', async ({ signIn, backend }) => {
  const phone = await signIn('leader');
  await phone.open('CarHandleForm', { checkId: 999, checkStatus: PENDING });
  await phone.tap('提交');
  // The wait must come before the check for absence, which would otherwise pass before a late
  // request had been made.
  await phone.settle();
  expect(backend.sent(api('updateHandle'))).toEqual([]);
});

test('a member of a co-built fleet lists only its vehicles', async ({ signIn }) => {
  const phone = await signIn('external');
  await phone.open('Inspection');
  await phone.settle();
  await phone.tap('车辆巡检');
  // For this role the query also carries the fleet's name, which the leader's query in the first
  // test is not expected to have.
  await phone.expectSent(api('selectPage'), {
    page: 1,
    pageSize: 10,
    queryData: { reviewedFleetName: '安捷物流车队', checkStatus: 'PENDING' },
  });
});
