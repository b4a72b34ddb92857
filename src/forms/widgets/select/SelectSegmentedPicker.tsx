/*
 * Shows a sheet with one wheel per column and reports where the wheels stand. The state holds just
 * the wheels that were turned; the full selection is derived again on each open render. Confirming
 * closes the sheet and lets `readSelections` judge the selection, so the caller gets either
 * `onConfirm` or nothing but an alert.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { PickerSheet } from '@/components/kit/PickerSheet';
import { Wheel } from '@/components/kit/Wheel';
import { showAlert } from '@/core/alerts';
import { findOption, type OptionValue } from '../options';
import { type PickerData, readSelections, type Selections, toColumns } from './selection';

export interface SelectSegmentedPickerHandle {
  show: () => void;
}

export interface SelectSegmentedPickerProps {
  ref?: Ref<SelectSegmentedPickerHandle>;
  data?: PickerData | null;
  /** How many columns repeat flat `data`. */
  columns?: number;
  /** Joins the labels of several columns. */
  separate?: string;
  options?: { visible?: boolean; confirmText?: string; cancelText?: string; defaultSelections?: Selections };
  onValueChange?(selections: Selections): void;
  onConfirm?(values: OptionValue[], labels: string): void;
  onCancel?(selections: Selections): void;
}

/** A sheet of wheels, opened through its handle. */
export function SelectSegmentedPicker({
  ref,
  data,
  columns: columnCount = 1,
  separate = ',',
  options: { visible = false, confirmText = '确定', cancelText = '取消', defaultSelections } = {},
  onValueChange,
  onConfirm,
  onCancel,
}: SelectSegmentedPickerProps) {
  const [isOpen, setOpen] = useState(visible);
  const [turned, setTurned] = useState<Selections>({});
  useImperativeHandle(ref, () => ({ show: () => setOpen(true) }), []);
  // Stays below the hooks, because React needs the same hooks on each render, and the handle must
  // be attached while the sheet is closed.
  if (!isOpen) return null;

  const columns = toColumns(data ?? [], columnCount);
  const selections: Selections = Object.fromEntries(
    columns.map(({ key, items }) => {
      // A value that is not among the column's items is passed over. With items 1 and 2, a default
      // of 2 and a turned value of 3, the wheel stands on 2. An empty column gives undefined,
      // which `readSelections` refuses.
      const option = findOption(items, turned[key]) ?? findOption(items, defaultSelections?.[key]) ?? items[0];
      return [key, option?.value];
    }),
  );

  const close = () => {
    setOpen(false);
    setTurned({});
  };
  const turn = (key: string, value: OptionValue | undefined) => {
    setTurned({ ...turned, [key]: value });
    // `selections` still has the value from before this turn, so the new one is laid over it.
    onValueChange?.({ ...selections, [key]: value });
  };
  const confirm = () => {
    close();
    // `close` only schedules the reset, so `selections` of this render is still whole here.
    const outcome = readSelections(columns, selections);
    if ('refusal' in outcome) showAlert(outcome.refusal);
    else onConfirm?.(outcome.values, outcome.labels.join(separate));
  };
  const cancel = () => {
    close();
    onCancel?.(selections);
  };

  return (
    <PickerSheet confirmText={confirmText} cancelText={cancelText} onConfirm={confirm} onCancel={cancel}>
      {columns.map(({ key, items, testID }) => (
        <Wheel
          key={key}
          testID={testID}
          label="选项"
          options={items}
          selectedIndex={items.findIndex(({ value }) => value === selections[key])}
          onChange={(index) => turn(key, items[index]?.value)}
        />
      ))}
    </PickerSheet>
  );
}
