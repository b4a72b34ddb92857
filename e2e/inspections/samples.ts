import { ORDER } from '../../devserver/features/tasks/state';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  CarCheck: {
    via: 'TaskDetail',
    params: { checkType: 'DISPATCH_CAR_CHECK', orderId: ORDER.internal, title: '出车检查' },
  },
});
