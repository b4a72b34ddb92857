import { HANDOVER, handoverState, handoverStatus } from '../../devserver/features/handover/state';
import type { Backend } from '../../devserver/framework/Backend';
import { sign } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';
import { path, tapOnCard, tickPledge } from './steps';

const countOf = (carHandoverId: string, status: keyof typeof handoverStatus) => (backend: Backend) =>
  backend
    .use(handoverState)
    .records.filter((it) => it.carHandoverId === carHandoverId && it.handoverStatus === handoverStatus[status]).length;

const signing = (button: string) => async (phone: Phone) => {
  await phone.tap(button);
  await sign(phone);
};

export const sends = defineSends({
  'a hand-over': {
    path: path('updateSubmit'),
    stored: countOf(HANDOVER.toModify, 'HANDOVER_SUBMITTED'),
    async fill(phone) {
      await phone.open('VehicleHandoverRecords');
      await tapOnCard(phone, HANDOVER.toModify, '修改交接信息');
      await phone.settle();
      await tickPledge(phone);
    },
    press: signing('提交'),
  },

  "the receiver's confirmation": {
    path: path('updateConfirm'),
    stored: countOf(HANDOVER.toConfirm, 'HANDOVER_FINISHED'),
    async fill(phone) {
      await phone.open('VehicleHandoverRecords');
      await tapOnCard(phone, HANDOVER.toConfirm, '确认交接信息');
      await phone.settle();
      await tickPledge(phone);
    },
    press: signing('确认'),
  },
});
