import { useState } from 'react';
import { toText } from './toText';

/** The value as it was first given with its present JSON text, so that an equal copy starts no effect. */
export function useStableByText<T>(value: T): T {
  const text = toText(value);
  const [held, setHeld] = useState({ text, value });
  if (held.text === text) return held.value;
  setHeld({ text, value });
  return value;
}
