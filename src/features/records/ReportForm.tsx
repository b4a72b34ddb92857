import { useRef } from 'react';
import type { FieldValues } from 'react-hook-form';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { QuickForm, type QuickFormHandle, type QuickFormProps } from '@/forms/QuickForm';

interface Props<Values extends FieldValues> extends Omit<QuickFormProps<Values, Values>, 'ref' | 'buttons'> {
  /** Resolves to whether the server accepted the values. */
  send: (values: Values) => Promise<boolean>;
  /** Not called when the driver has left the screen meanwhile. */
  onAccepted?: () => void;
  disabled?: boolean;
}

/** The form of a tip-off, a fraud report or a reply. It keeps its values whatever the answer. */
export function ReportForm<Values extends FieldValues>({ send, onAccepted, disabled, ...rows }: Props<Values>) {
  const navigation = useAppNavigation();
  const form = useRef<QuickFormHandle<Values>>(null);
  const [submit, sending] = useSingleFlight(async () => {
    const values = await form.current?.getValues();
    if (values && (await send(values)) && navigation.isFocused()) onAccepted?.();
  });

  return (
    <QuickForm
      ref={form}
      layout="vertical"
      enableResetScrollToCoords={false}
      buttons={[{ label: '提交', loading: sending, disable: sending || disabled, onPress: submit }]}
      {...rows}
    />
  );
}
