/*
 * Holds the form shared by the kinds of leave: two days, then whatever fields the caller adds.
 * Choosing a day recounts the period and writes count and message into the driverAttendance model
 * under the names LEAVE_KINDS gives; the form reads them back for the line below the button and to
 * decide whether it can be pressed. Submitting builds a body through bodyOf and hands it to
 * useApplication for sending. The counts live in the model and outlast this form, so its owner has
 * to reset them before the next one is drawn.
 */
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { Answer } from '@/core/http/envelope';
import { useModel } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { LegacyForms } from '@/forms/LegacyForms';
import { useForm } from '@/forms/useForm';
import { FORM_INSET } from '@/forms/widgets/fieldStyles';
import { time } from '@/icons/fields';
import { QelButton as LargeButton } from '@/newcomponents/QelButton';
import { dayField } from '../dayField';
import { dayText } from '../days';
import { driverAttendance } from '../model';
import { useApplication } from '../records/useApplication';
import type { AttendanceRecord, LeaveType, Period } from '../types';
import { LEAVE_KINDS } from './kinds';
import { calculateTotalDays, isValidPeriod, periodLine } from './rules';

export interface LeaveValues {
  startDate: Date | '';
  endDate: Date | '';
  sourceAddress: string;
  [destination: `destination_${number}`]: string;
  reason: string;
}

export interface LeaveFormProps<Body> {
  applyType: LeaveType;
  /** The fields after the two days. */
  formItems: (form: UseFormReturn<LeaveValues>) => FormFieldItem<LeaveValues>[];
  /** Keeps the button grey even for a valid period. */
  lacksEvidence?: boolean;
  /**
   * Called at submit with both days already written as the service wants them; the raw form values
   * are there for the remaining fields.
   */
  bodyOf: (period: Period, values: LeaveValues) => Body;
  send: (body: Body) => Promise<Answer>;
  reload: () => Promise<Answer<AttendanceRecord[]>>;
  onAccepted: () => void;
}

export function LeaveForm<Body extends Period>(props: LeaveFormProps<Body>) {
  // What is left in options, reload and onAccepted, goes to useApplication as it is.
  const { applyType, formItems, lacksEvidence = false, bodyOf, send, ...options } = props;
  const kind = LEAVE_KINDS[applyType];
  const form = useForm<LeaveValues>();
  // Selects just this kind's two fields under common names, so the period rules need not know the
  // kind.
  const period = useModel(driverAttendance, (state) => ({ count: state[kind.count], message: state[kind.message] }));

  function countDays() {
    const { startDate, endDate } = form.getValues();
    // One day alone gives no period, so the model keeps what it had until both are chosen.
    if (!startDate || !endDate) return;
    const { count, message } = calculateTotalDays(startDate, endDate);
    driverAttendance.update({ [kind.count]: count, [kind.message]: message });
  }

  const [apply, loading] = useApplication(send, options);
  const submit = form.handleSubmit(async (values) => {
    // dayText drops the time of day: a start picked as 2024-05-10 18:00 goes out as 2024-05-10
    // 00:00:00.
    await apply(bodyOf({ startDate: dayText(values.startDate), endDate: dayText(values.endDate) }, values));
  });

  const day = (name: 'startDate' | 'endDate', label: string) =>
    dayField({ name, label, extra: <Icons xml={time} size={18} />, onDateTimeSelected: countDays });
  const isValid = isValidPeriod(period);
  // Loading disables the button as well but is kept out of this flag, so a running request does
  // not get the blocked style.
  const isBlocked = !isValid || lacksEvidence;
  const SubmitButton = applyType === 'SICK_LEAVE' ? QelButton : LargeButton;

  return (
    <>
      <LegacyForms
        mode="normal"
        datas={[day('startDate', '开始日期'), day('endDate', '结束日期'), ...formItems(form)]}
        control={form.control}
        errors={form.formState.errors}
        trigger={form.trigger}
        setValue={form.setValue}
      />
      <View style={styles.footer}>
        <View>
          <SubmitButton
            loading={loading}
            disabled={isBlocked || loading}
            style={isBlocked ? styles.blocked : null}
            onPress={() => submit()}
          >
            {kind.label}
          </SubmitButton>
          {/* A press on the grey button shows what is missing. */}
          {lacksEvidence ? (
            <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={() => form.trigger()} />
          ) : null}
        </View>
        <Text style={[styles.line, !isValid && styles.objection]}>{periodLine(period)}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  footer: { gap: 12, paddingTop: 24, paddingHorizontal: FORM_INSET },
  blocked: { backgroundColor: '#d7d7d7' },
  line: { textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  objection: { color: color.label.tips },
});
