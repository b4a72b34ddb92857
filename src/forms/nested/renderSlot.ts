/*
 * Resolves a slot, giving null for falsy results so that callers can fall back with `??`.
 */
import type { ReactNode } from 'react';
import type { Slot } from './types';

export const renderSlot = (slot: Slot | undefined): ReactNode => (typeof slot === 'function' ? slot() : slot) || null;
