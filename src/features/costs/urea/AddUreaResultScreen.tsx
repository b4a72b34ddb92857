import { useEffect, useRef, useState } from 'react';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { useEvent } from '@/core/hooks/useEvent';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { QuickForm, type QuickFormHandle } from '@/forms/QuickForm';
import { addUrea } from './model';
import type { UreaOrderResult } from './types';

const FIGURES = [
  ['cost', '加注金额', '元'],
  ['liter', '加注升数', '升'],
  ['price', '加注单价', '元/升'],
] as const;

const resultRows = (result: UreaOrderResult): FormFieldItem[] => [
  ...FIGURES.map(
    ([name, label, extra]): FormFieldItem => ({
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

const clearResult = () => addUrea.resetState('isEnding', 'addResult');

/** The outcome of a refuelling, closed with a remark. */
export default function AddUreaResultScreen({ navigation, route }: ScreenProps<'AddUreaResult'>) {
  const [result] = useState(() => addUrea.getState().addResult);
  const isEnding = useModel(addUrea, (state) => state.isEnding);
  const isSending = useOwnLoading(addUrea, 'updateUreaStatus');
  const form = useRef<QuickFormHandle<{ remark: string }>>(null);
  const leave = useEvent(() => popToIfExistsElseNavigate(navigation, 'Home'));

  useEffect(() => clearResult, []);

  useEffect(() => {
    if (!isEnding) return;
    leave();
    clearResult();
  }, [isEnding, leave]);

  async function confirm() {
    const values = await form.current?.getValues();
    if (!values) return;
    await addUrea.updateUreaStatus({
      ureaOrderNo: result.ureaorderno ?? '',
      remark: values.remark,
      firmName: route.params?.firmName,
    });
  }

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
