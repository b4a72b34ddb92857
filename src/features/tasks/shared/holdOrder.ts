import { mineTask } from '../model';
import type { CostInfo } from '../types';

/** Makes a cached order the open one, which side tasks read: the store's own load may be under way, or have failed. */
export function holdOrder(order: CostInfo) {
  if (order.id && mineTask.getState().costInfo.id !== order.id) mineTask.update({ costInfo: order });
}
