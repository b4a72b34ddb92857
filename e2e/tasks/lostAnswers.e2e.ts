import { orderChanges } from '../../devserver/features/orderChanges/endpoints';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const leg = { orderId: ORDER.emptyRun, orderSectionId: `${ORDER.emptyRun}-1` };

async function takePhotos(phone: Phone, count: number) {
  for (let taken = 0; taken < count; taken += 1) {
    await phone.tap('添加照片');
    await phone.pick('拍照');
    await phone.settle();
  }
}

/** Each form, filled in as far as its button. */
const FORMS: Record<string, { path: string; button: string; fill: (phone: Phone) => Promise<void> }> = {
  receipt: {
    path: '/api/App/updateOrderReceiptAnnex',
    button: '确 认',
    async fill(phone) {
      await phone.open('Receipt', { orderId: ORDER.branch });
      await takePhotos(phone, 1);
    },
  },
  'mileage correction': {
    path: '/api/orderMileage/insertModify',
    button: '确认',
    async fill(phone) {
      await phone.open('MileageCorrection', { applyInfo: { orderId: ORDER.finished } });
      await phone.fill('实际里程', '320.5');
      await phone.fill('调整说明', '绕行');
    },
  },
  'change of drivers': {
    path: '/api/orderModify/insertCollection',
    button: '确定',
    async fill(phone) {
      await phone.open('NewCostDetail', { id: ORDER.branch });
      await phone.tap('变更驾驶员');
      await phone.tap('副驾姓名');
      await phone.tap('孙立新');
    },
  },
  'true mileage': {
    path: '/api/App/addEmptyTrueMileage',
    button: '提交',
    async fill(phone) {
      await phone.open('VentingMileage', leg);
      await takePhotos(phone, 2);
      await phone.fill('请输入', '4.5');
    },
  },
};

for (const [name, { path, button, fill }] of Object.entries(FORMS)) {
  test(`a ${name} that did not arrive can be sent again, and one whose answer was lost is found`, async ({
    signIn,
    backend,
  }) => {
    const phone = await signIn('driver');
    await fill(phone);
    const route = await phone.route();
    const end = backend.faults.drop(path);
    await phone.tap(button);
    await phone.settle();
    expect(await phone.route()).toBe(route);

    end();
    backend.faults.lose(path);
    await phone.tap(button);
    await phone.expectRoute('Home');
    expect(backend.sent(path)).toHaveLength(2);
  });
}

test('a load that was corrected after a lost answer is saved as corrected', async ({ signIn, backend }) => {
  const path = '/api/App/updateOrderLoadAnnex';
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.singleLeg });
  await phone.tap('载重录入');
  const weight = phone.page.getByTestId('field-totalWeight_1').getByRole('textbox');
  await weight.fill('42');
  await takePhotos(phone, 1);

  const ends = [backend.faults.lose(path, 504), backend.faults.drop('/api/App/selectOrderLineLoadInfo')];
  await phone.tap('确定');
  await phone.settle();
  await phone.expectRoute('LoadCar');
  for (const end of ends) end();
  await weight.fill('24');
  await phone.tap('确定');
  await phone.expectToast('载重录入成功');
  await phone.expectRoute('TaskDetail');
  expect(orderById(backend.use(taskState).orders, ORDER.singleLeg).loads[0]).toMatchObject({ totalWeight: 24 });
});

test('a change of drivers is known by the request that awaits its audit', async ({ signIn, backend }) => {
  const path = '/api/orderModify/modifyOrderInfo';
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '副驾司机' }));
  await phone.tap(phone.page.getByTestId('drawer').getByRole('button', { name: '副驾司机' }));
  await phone.tap(/^孙立新/);

  // The co-driver has confirmed the leg meanwhile, and so the lost call may not have arrived.
  const end = backend.faults.drop(path);
  orderById(backend.use(taskState).orders, ORDER.internal).sectionPojoList[0]?.leaveStepStatus.splice(
    0,
    1,
    'ALREADY_FINISHED',
  );
  await phone.tap('确认');
  await phone.settle();
  await phone.expectText('确认主/副驾信息', '孙立新');
  end();

  backend.faults.lose(path);
  await phone.tap('确认');
  await phone.answerAlert('已提交变更申请待审核');
  await expect(phone.text('确认主/副驾信息')).toBeHidden();
  expect(backend.use(orderChanges).requested).toHaveLength(2);
});

test('a load opened again while it is being saved waits for what is saved', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.singleLeg });
  await phone.tap('载重录入');
  const weight = phone.page.getByTestId('field-totalWeight_1').getByRole('textbox');
  await weight.fill('42');
  await takePhotos(phone, 1);
  const answer = backend.faults.hang('/api/App/updateOrderLoadAnnex');
  await phone.tap('确定');
  await phone.back();
  await phone.tap('载重录入');
  await phone.settle();
  await expect(weight).toBeHidden();
  answer();
  await expect(weight).toHaveValue('42');
});

test('a mileage correction opened again while it is being sent shows the application', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.finished, isView: true });
  await phone.tap('里程调整');
  await phone.fill('实际里程', '320.5');
  await phone.fill('调整说明', '绕行');
  const answer = backend.faults.hang('/api/orderMileage/insertModify');
  await phone.tap('确认');
  await phone.back();
  await phone.tap('里程调整');
  await expect(phone.field('实际里程')).not.toBeEditable();
  answer();
  await phone.expectText('待审核', '320.5 公里');
});

test('choosing other drivers outlasts a new reading of the order', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await FORMS['change of drivers']?.fill(phone);
  const ends = [
    backend.faults.lose('/api/orderModify/insertCollection'),
    backend.faults.drop('/api/orderModify/selectList'),
  ];
  orderById(backend.use(taskState).orders, ORDER.branch).existsWait = 1;
  await phone.tap('确定');
  await phone.settle();
  await phone.expectText('孙立新');
  for (const end of ends) end();
  await phone.tap('确定');
  await phone.expectRoute('Home');
  expect(backend.use(orderChanges).requested).toHaveLength(1);
});
