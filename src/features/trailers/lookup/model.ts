import { fetchOrAlert } from '@/core/http/fetchOrAlert';
import { defineModel } from '@/core/store/defineModel';
import { selectTrailerByPda } from '@/features/inventory/check/api';

/** Finds the plate that belongs to a chassis barcode. */
export const carTrailer = defineModel('carTrailer', {
  state: {},
  effects: () => ({ selectTrailerByPda: fetchOrAlert('selectTrailerByPda', selectTrailerByPda) }),
});
