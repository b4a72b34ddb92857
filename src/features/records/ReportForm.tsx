/*
 * Joins a form to the send hook. A press on the button runs `submit`, `prepare` reads the current
 * values through the form's ref, and `toBody` turns them into the body meant for `send`.
 */
import { useRef } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { Answer } from '@/core/http/envelope';
import { type SendOptions, useSend } from '@/core/send/useSend';
import { QuickForm, type QuickFormHandle, type QuickFormProps } from '@/forms/QuickForm';

interface Props<Values extends FieldValues, Body> extends Omit<QuickFormProps<Values, Values>, 'ref' | 'buttons'> {
  toBody: (values: Values) => Body;
  send: (body: Body) => Promise<Answer>;
  /**
   * `prepare` is excluded because the form supplies its own below.
   */
  sending: Omit<SendOptions<Body, unknown, []>, 'prepare'>;
  disabled?: boolean;
}

/** The form of a tip-off, a fraud report or a reply. It keeps its values whatever the answer. */
export function ReportForm<Values extends FieldValues, Body>({
  toBody,
  send,
  sending: options,
  disabled,
  ...rows
}: Props<Values, Body>) {
  const form = useRef<QuickFormHandle<Values>>(null);
  const [submit, sending] = useSend(send, {
    ...options,
    // Gives undefined when no form is attached or it yields no values, so `toBody` is not run on
    // missing input.
    async prepare() {
      const values = await form.current?.getValues();
      return values && toBody(values);
    },
  });

  // The caller's rows are spread last, so a `layout` given there replaces "vertical".
  return (
    <QuickForm
      ref={form}
      layout="vertical"
      enableResetScrollToCoords={false}
      buttons={[{ label: '提交', loading: sending, disable: sending || disabled, onPress: () => submit() }]}
      {...rows}
    />
  );
}
