import { useState } from 'react';
import type { FormFieldItem } from './FormFieldItem';

/** Holds a form's rows. `updateData` copies the list, so one that was changed in place still redraws the form. */
export function useFormData<Row extends FormFieldItem>(initialRows: Row[]) {
  const [rows, setRows] = useState(initialRows);
  const updateData = (next: readonly Row[]) => setRows([...next]);
  return [rows, { updateData }] as const;
}
