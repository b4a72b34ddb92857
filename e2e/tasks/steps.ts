import { transportStatus } from '../../devserver/features/tasks/enums';
import { advanceTo } from '../../devserver/features/tasks/progress';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import type { Backend } from '../../devserver/framework/Backend';
import type { Phone } from '../support/Phone';

export async function takePhotos(phone: Phone, count: number) {
  for (let taken = 0; taken < count; taken += 1) {
    await phone.tap('添加照片');
    await phone.pick('拍照');
    await phone.settle();
  }
}

export async function openWithOrder(phone: Phone, route: 'ChangeDriverInfo' | 'ApplyNewTask', id: string) {
  await phone.open('NewCostDetail', { id, isView: true });
  await phone.expectText(id);
  await phone.open(route);
}

export const loadWeight = (phone: Phone) => phone.page.getByTestId('field-totalWeight_1').getByRole('textbox');

export async function fillLoad(phone: Phone, tonnes: string) {
  await phone.open('TaskDetail', { id: ORDER.singleLeg });
  await phone.tap('载重录入');
  await loadWeight(phone).fill(tonnes);
  await takePhotos(phone, 1);
}

/** Opens the first leg's drivers in the task detail, and chooses another co-driver. */
export async function chooseCoDriver(phone: Phone) {
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.tap(phone.page.getByTestId('leg-1').getByRole('button', { name: '副驾司机' }));
  await phone.tap(phone.page.getByTestId('drawer').getByRole('button', { name: '副驾司机' }));
  await phone.tap(/^孙立新/);
}

/** Asks for another co-driver on an order that is no internal one. */
export async function chooseCoDriverOutside(phone: Phone) {
  await phone.open('NewCostDetail', { id: ORDER.branch });
  await phone.tap('变更驾驶员');
  await phone.tap('副驾姓名');
  await phone.tap('孙立新');
}

export type TransportTime = 'actualLeaveTime' | 'transportFinishTime';

/** Opens an order whose vehicle has had its checks, so that its transport can be started, or ended, at once. */
export async function openChecked(phone: Phone, backend: Backend, due: TransportTime) {
  const order = advanceTo(orderById(backend.use(taskState).orders, ORDER.branch));
  const isUnderWay = { transportFinishTime: null, transportStatus: transportStatus.SHIPMENT_TRANSPORT_ING };
  Object.assign(order, isUnderWay, { [due]: null });
  await phone.open('NewCostDetail', { id: order.id });
}
