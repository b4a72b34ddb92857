/*
 * Shows a start and an end moment as a pair of slots and edits one at a time in a date picker.
 * Pressing a slot records its number, which mounts the picker with that slot's moment. Confirming
 * closes the picker, replaces the one moment and reports the whole list, while cancelling only
 * closes it. The clear control reports an empty list by the same path.
 */
import { useState } from 'react';
import { DatePicker, type DatePickerProps } from '@/components/kit/DatePicker';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { type DateMode, type DateValue, dateText } from './date/dateText';
import { PairRow, type Slot, withSlot } from './PairRow';
import { useHeldList } from './useHeldList';

export interface PeriodDatetimepickerProps extends Pick<DatePickerProps, 'minimumDate' | 'maximumDate'> {
  /** Start and end. Their order is the form's to check. */
  value?: readonly DateValue[] | string | null;
  /**
   * The list may have fewer than two entries: clearing gives `[]`, and picking a start in an empty
   * period gives `[date]`.
   */
  onChange: (period: DateValue[]) => void;
  onDateTimeSelected?: (date: Date) => void;
  mode?: DateMode;
  disabled?: boolean;
  isView?: boolean;
  showClear?: boolean;
}

export function PeriodDatetimepicker(props: PeriodDatetimepickerProps) {
  const { onChange, mode = 'date', disabled } = props;
  const [period, setPeriod] = useHeldList(props.value);
  // Undefined means closed. Test against `undefined` and not for truth, since the start is slot 0.
  const [openSlot, setOpenSlot] = useState<Slot>();
  // The time stands under its date: on one line, two moments are wider than a phone's form.
  const [start, end] = period.map((moment) => dateText(moment, mode).replace(' ', '\n'));

  // The held list is set along with the report, so the slots change even when the parent passes no
  // new value back.
  function change(next: DateValue[]) {
    setPeriod(next);
    onChange(next);
  }

  return (
    <>
      <PairRow
        first={{ text: start || '选择开始时间', faint: !start, disabled }}
        second={{ text: end || '选择结束时间', faint: !end, disabled: disabled || !start }}
        isView={props.isView}
        onOpen={setOpenSlot}
      >
        {props.showClear && !disabled && (start || end) ? (
          <Pressable role="button" aria-label="清除" onPress={() => change([])}>
            <Glyph name="circle-close-o" size={18} color="#ccc" />
          </Pressable>
        ) : null}
      </PairRow>
      {openSlot === undefined ? null : (
        <DatePicker
          key={openSlot}
          date={period[openSlot]}
          mode={mode}
          minimumDate={props.minimumDate}
          maximumDate={props.maximumDate}
          onCancel={() => setOpenSlot(undefined)}
          onConfirm={(date) => {
            setOpenSlot(undefined);
            // Only the picked slot becomes a `Date`; the other keeps the form it was given in,
            // such as a string.
            change(withSlot<DateValue>(period, openSlot, date));
            props.onDateTimeSelected?.(date);
          }}
        />
      )}
    </>
  );
}
