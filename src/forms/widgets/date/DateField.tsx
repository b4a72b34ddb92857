import { type ReactNode, useState } from 'react';
import { DatePicker } from '@/components/kit/DatePicker';
import { PickerRow, type PickerRowProps } from '../PickerRow';
import { Suffix } from '../Suffix';
import type { DateMode, DateValue } from './dateText';

export interface DateFieldProps
  extends Pick<
    PickerRowProps,
    'text' | 'placeholder' | 'disabled' | 'minHeight' | 'textStyle' | 'containerStyle' | 'accessibilityLabel'
  > {
  /** Where the picker opens; `text` is what shows. */
  value?: DateValue;
  mode?: DateMode;
  minimumDate?: DateValue;
  maximumDate?: DateValue;
  extra?: ReactNode;
  onConfirm: (moment: Date) => void;
}

/** The row and picker of every date field; the variants decide whether a form holds the date or a text. */
export function DateField({
  value,
  mode = 'date',
  minimumDate,
  maximumDate,
  extra,
  onConfirm,
  ...row
}: DateFieldProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <PickerRow {...row} trailing={<Suffix>{extra}</Suffix>} onPress={() => setOpen(true)} />
      {isOpen ? (
        <DatePicker
          title="选择时间"
          date={value}
          mode={mode}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          onCancel={close}
          onConfirm={(moment) => {
            close();
            onConfirm(moment);
          }}
        />
      ) : null}
    </>
  );
}
