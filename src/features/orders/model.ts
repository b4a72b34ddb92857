import { defineModel } from '@/core/store/defineModel';
import * as api from './api';

/** Keeps nothing, since several entry screens can be open at once; going through it gives each call a busy flag. */
export const order = defineModel('order', {
  state: {},
  effects: () => ({
    insertOrderBatchList: api.insertOrderBatchList,
    selectOrderExtendDetail: api.selectOrderExtendDetail,
    updateDriver: api.updateDriver,
  }),
});
