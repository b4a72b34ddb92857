/*
 * Describes three actions that change a hand-over on the server, each as the path called, a
 * measure of what is stored, and the steps to prepare and to trigger it. Submission and
 * confirmation share `signing`, as they differ in record, labels and resulting status alone.
 * Preparing ends just before the decisive button, so `press` can be run separately.
 */
import { HANDOVER, handoverState, handoverStatus } from '../../devserver/features/handover/state';
import type { Backend } from '../../devserver/framework/Backend';
import { sign } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';
import { path, tapOnCard, tickPledge } from './steps';

interface Signing {
  call: string;
  id: string;
  /** On the record's card. */
  action: string;
  button: string;
  status: keyof typeof handoverStatus;
}

const signing = ({ call, id, action, button, status }: Signing) => ({
  path: path(call),
  // Counts the record once it has reached the wanted status: 0 before the signature, 1 after it.
  stored: (backend: Backend) =>
    backend
      .use(handoverState)
      .records.filter((it) => it.carHandoverId === id && it.handoverStatus === handoverStatus[status]).length,
  async fill(phone: Phone) {
    await phone.open('VehicleHandoverRecords');
    await tapOnCard(phone, id, action);
    await phone.settle();
    await tickPledge(phone);
  },
  async press(phone: Phone) {
    await phone.tap(button);
    await sign(phone);
  },
});

export const sends = defineSends({
  'a hand-over': signing({
    ...{ call: 'updateSubmit', id: HANDOVER.toModify, status: 'HANDOVER_SUBMITTED' },
    ...{ action: '修改交接信息', button: '提交' },
  }),
  "the receiver's confirmation": signing({
    ...{ call: 'updateConfirm', id: HANDOVER.toConfirm, status: 'HANDOVER_FINISHED' },
    ...{ action: '确认交接信息', button: '确认' },
  }),
  'the deletion of a hand-over': {
    path: path('delete'),
    // A deletion shortens the list, so the count is negated to make success a rise: from five
    // records to four, -5 becomes -4.
    stored: (backend) => -backend.use(handoverState).records.length,
    async fill(phone) {
      await phone.open('VehicleHandoverRecords');
      await tapOnCard(phone, HANDOVER.toModify, '修改交接信息');
    },
    async press(phone) {
      await phone.tap('清除');
      await phone.answerAlert('是否清除当前数据？');
    },
    isOffered: (phone) => phone.button('清除').isVisible(),
  },
});
