import type { ReactNode } from 'react';

/** Whether an optional part has something to show; 0 has. */
export const isPresent = (node: ReactNode) => node !== undefined && node !== null && node !== '' && node !== false;
