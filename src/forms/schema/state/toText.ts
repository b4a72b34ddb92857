import { isValidElement } from 'react';

/** JSON text that an element, which refers back to its owner, cannot break. */
export const toText = (value: unknown): string =>
  JSON.stringify(value, (_key, item: unknown) => (isValidElement(item) ? item.props : item)) ?? '';
