import { createContext, use } from 'react';
import type { Control, FieldErrors } from 'react-hook-form';

export interface FieldListState {
  control: Control;
  errors: FieldErrors;
  trigger: (name: string) => unknown;
  setValue: (name: string, value: string) => void;
  onItemChange?: (name: string, value: unknown, handoverType?: string) => void;
  isView: boolean;
  /** In view mode, or with every field locked: nothing asks for an entry. */
  isReadOnly: boolean;
  isVertical: boolean;
  /** The first library's form: fewer kinds of field, a look of its own and slightly different reports. */
  isLegacy: boolean;
}

export const FieldListContext = createContext<FieldListState | null>(null);

export function useFieldList(): FieldListState {
  const state = use(FieldListContext);
  if (!state) throw new Error('A form field was drawn outside its form');
  return state;
}
