/*
 * Shows one wheel for each unit of the mode and keeps the picked moment as a single date. What is
 * shown and confirmed is that date held within the limits, worked out anew on each render.
 */
import dayjs, { type ConfigType } from 'dayjs';
import { useState } from 'react';
import { clampDate, type DatePickerMode, dateColumn, MODE_UNITS, UNIT_NAMES } from './dateColumns';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';

export type DatePickerProps = {
  /** Where the wheels start; the present moment when it is absent or unreadable. */
  date?: ConfigType;
  mode?: DatePickerMode;
  minimumDate?: ConfigType;
  maximumDate?: ConfigType;
  title?: string;
  confirmText?: string;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
};

/**
 * An absent value must not reach `dayjs`, which reads undefined as the present moment: a missing
 * limit would become a limit at now.
 */
function readDate(value: ConfigType) {
  const date = value ? dayjs(value) : undefined;
  return date?.isValid() ? date : undefined;
}

/** The modal date and time picker. It is open as long as it is mounted. */
export function DatePicker({
  date,
  mode = 'date',
  minimumDate,
  maximumDate,
  title = '选择时间',
  confirmText = '确认',
  onConfirm,
  onCancel,
}: DatePickerProps) {
  // Taken once, so the wheels keep the same reference moment while the picker is open.
  const [now] = useState(() => dayjs());
  // Read at mounting only; a later change of `date` does not move the wheels.
  const [picked, setPicked] = useState(() => (readDate(date) ?? now).startOf('minute'));
  const limits = { min: readDate(minimumDate), max: readDate(maximumDate) };
  const selected = clampDate(picked, limits);

  return (
    <PickerSheet
      title={title}
      confirmText={confirmText}
      onCancel={onCancel}
      onConfirm={() => onConfirm(selected.toDate())}
    >
      {MODE_UNITS[mode].map((unit) => {
        const { options, selectedIndex } = dateColumn(unit, selected, limits, now);
        const pick = (index: number) => {
          const option = options[index];
          // Clamped before the unit is set, so the pick applies to the date on show. With a
          // minimum of 2025-09-20 and 2025-06-15 held, picking day 25 gives 25 September, not 25
          // June.
          if (option) setPicked((former) => clampDate(former, limits).set(unit, option.value));
        };
        return (
          <Wheel key={unit} label={UNIT_NAMES[unit]} options={options} selectedIndex={selectedIndex} onChange={pick} />
        );
      })}
    </PickerSheet>
  );
}
