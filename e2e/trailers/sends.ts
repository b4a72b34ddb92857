import { changeTask, moveExceptions, moveStatus, moveTaskState } from '../../devserver/features/trailers/moveTaskState';
import { registrations } from '../../devserver/features/trailers/registrations';
import { yardTrailers } from '../../devserver/features/trailers/yard';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import type { Backend } from '../../devserver/framework/Backend';
import { defineSends } from '../support/sends';
import { openTask, photograph, searchNumber, taskCard } from './steps';

const tasks = (backend: Backend) => backend.use(moveTaskState).tasks;

export const sends = defineSends({
  // One of his own for the same truck and trailer is there already.
  'a registration': {
    path: '/api/moveTrailerRecord/submit',
    stored: (backend) => backend.use(registrations).length,
    async fill(phone) {
      await phone.open('TransferRegistration');
      await searchNumber(phone, '车牌号', tractors[0].id);
      for (const label of ['车挂号1', '车挂号2']) await searchNumber(phone, label, trailers[2].id);
      for (const name of ['beforeImage', 'afterImage']) await photograph(phone, name, 3);
    },
    press: (phone) => phone.tap('提交'),
  },

  'the acceptance of a task': {
    path: '/api/bindTrailer/acceptTask',
    // A colleague runs the next one.
    alike(backend) {
      const [, next] = tasks(backend);
      if (next) changeTask(next, { status: moveStatus.EXECUTING, driver: 'driver02' });
    },
    stored: (backend) => tasks(backend).filter(({ driver }) => driver === 'driver01').length,
    fill: (phone) => phone.open('MoveTrailerTask'),
    press: (phone) => phone.tap(taskCard(phone).getByRole('button', { name: '接受任务' })),
    isOffered: (phone) => taskCard(phone).getByRole('button', { name: '接受任务' }).isVisible(),
  },

  "a task's exception": {
    path: '/api/bindTrailer/updateException',
    stored: (backend) =>
      tasks(backend).filter(({ exceptionType }) => exceptionType === moveExceptions.PLATFORM_TAKEN).length,
    async fill(phone) {
      await openTask(phone);
      await phone.tap('反馈异常');
      await phone.tap('月台占用');
      await phone.pick('添加照片');
    },
    press: (phone) => phone.tap('确认'),
  },

  "a trailer's move": {
    path: '/api/driverApp/carTrailer/moveTrailer',
    stored: (backend) => backend.use(yardTrailers).filter(({ moveTrailer }) => moveTrailer).length,
    async fill(phone) {
      await phone.open('TrailerInfo');
      await phone.tap('按所在分拨查询');
      await phone.tap('上海分拨中心');
    },
    press: (phone) => phone.tap(phone.page.getByTestId('trailer-card').first().getByRole('button', { name: '挪挂' })),
    isOffered: (phone) =>
      phone.page.getByTestId('trailer-card').first().getByRole('button', { name: '挪挂', exact: true }).isVisible(),
  },
});
