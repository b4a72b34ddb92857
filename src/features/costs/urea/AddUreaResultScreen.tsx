/*
 * Shows the figures of a finished refuelling read-only, takes a remark and sends it with the
 * order's number. The figures come from addResult in the addUrea model, the vendor from the route.
 * The header's back button leaves without sending, by the same function that runs after a
 * completed send.
 */
import { useEffect, useRef, useState } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { addUrea } from './model';
import type { UreaOrderResult } from './types';

/**
 * The first item of each entry is both the key in UreaOrderResult and the form field's name; as
 * const lets ResultValues derive its keys from them.
 */
const FIGURES = [
  ['cost', '加注金额', '元'],
  ['liter', '加注升数', '升'],
  ['price', '加注单价', '元/升'],
] as const;

type ResultValues = Record<(typeof FIGURES)[number][0] | 'remark', string>;

/**
 * A figure the dispenser did not report shows as "0", since the form holds texts.
 */
const resultRows = (result: UreaOrderResult): FormFieldItem<ResultValues>[] => [
  ...FIGURES.map(
    ([name, label, extra]): FormFieldItem<ResultValues> => ({
      name,
      label,
      extra,
      initValue: String(result[name] ?? 0),
      disabled: true,
      textAlign: 'right',
    }),
  ),
  { name: 'remark', label: '备注', maxLength: 30 },
];

/** The outcome of a refuelling, closed with a remark. */
export default function AddUreaResultScreen({ navigation, route }: ScreenProps<'AddUreaResult'>) {
  // Read once at the first render, so the figures and the order's number stay put when the model
  // changes later.
  const [result] = useState(() => addUrea.getState().addResult);
  const form = useRef<QuickFormHandle<ResultValues>>(null);
  const leave = () => popToIfExistsElseNavigate(navigation, 'Home');
  // Keeps this outcome from turning up on the result screen of the next refuelling.
  useEffect(() => () => addUrea.resetState('addResult'), []);

  // Without a mounted form there are no values, and undefined is returned instead of a body.
  async function prepare() {
    const values = await form.current?.getValues();
    return values && { ureaOrderNo: result.ureaorderno ?? '', remark: values.remark, firmName: route.params?.firmName };
  }
  const [confirm, isSending] = useSend(addUrea.updateUreaStatus, {
    prepare,
    about: result.ureaorderno,
    mark: HARMLESS_TWICE,
    tell: '',
    onDone: leave,
  });

  return (
    <FloatTemplateLayout title="加注完成" backFun={leave}>
      <QuickForm
        ref={form}
        data={resultRows(result)}
        buttons={[{ label: '确定', disable: isSending, loading: isSending, onPress: confirm }]}
      />
    </FloatTemplateLayout>
  );
}
