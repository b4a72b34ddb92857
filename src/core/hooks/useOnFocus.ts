import { useFocusEffect } from '@react-navigation/native';
import type { EffectCallback } from 'react';
import { useEvent } from './useEvent';

/** Runs the latest `effect` each time the screen gains focus, and its clean-up when the screen loses it. */
export function useOnFocus(effect: EffectCallback) {
  useFocusEffect(useEvent(effect));
}
