import { postForm } from '@/core/http/endpoints';
import type { Policy } from './types';

/** Answers a plain list, not a page. */
export const selectCarInsurance = postForm<{ carId: string }, Policy[]>('/api/policy/selectPage');
