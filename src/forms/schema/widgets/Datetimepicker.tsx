/*
 * Puts a date field into the form and keeps the picked moment as text in the format of its `mode`.
 * In `time` mode the day is lost on writing and is put back on reading. A pick goes first to the
 * form and then, as the same text, to `onDateTimeSelected`.
 */
import dayjs from 'dayjs';
import { common } from '@/components/theme';
import { DateField, type DateFieldProps } from '../../widgets/date/DateField';
import type { DateMode } from '../../widgets/date/dateText';
import type { XFormWidgetProps } from '../types';
import { type Lockable, ROW_HEIGHT, settingsOf } from './widgetBasics';

/**
 * These are the texts the form holds: 14:05:09 on 5 March 2024 becomes "2024-03-05", "14:05" or
 * "2024-03-05 14:05:09". The `date` format also builds the day put before a bare time.
 */
const FORMATS: Record<DateMode, string> = { date: 'YYYY-MM-DD', time: 'HH:mm', datetime: 'YYYY-MM-DD HH:mm:ss' };

interface DatetimepickerProps
  extends XFormWidgetProps<string>,
    Lockable,
    Pick<DateFieldProps, 'mode' | 'placeholder' | 'extra' | 'minimumDate' | 'maximumDate'> {
  onDateTimeSelected?: (text: string) => void;
}

/** Holds the picked moment as text. */
export function Datetimepicker(props: DatetimepickerProps) {
  const { schema, value, onChange, readOnly } = props;
  const { mode = 'date', isView, disabled, onDateTimeSelected, ...field } = settingsOf(props);
  const confirm = (moment: Date) => {
    const text = dayjs(moment).format(FORMATS[mode]);
    onChange(text);
    onDateTimeSelected?.(text);
  };
  return (
    <DateField
      {...field}
      accessibilityLabel={schema.label}
      mode={mode}
      text={value ?? ''}
      // A bare time of day is no date: it is read as today's.
      value={mode === 'time' && value ? `${dayjs().format(FORMATS.date)} ${value}` : value}
      disabled={disabled || readOnly}
      minHeight={ROW_HEIGHT}
      textStyle={isView ? common.formContent : undefined}
      onConfirm={confirm}
    />
  );
}
