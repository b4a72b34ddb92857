import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { NewDrawer } from '@/components/NewDrawer';
import type { FormFieldItem } from './FormFieldItem';
import { hasValue } from './fieldList/fieldValues';
import { QuickForm, type QuickFormHandle } from './QuickForm';

export interface FormDrawerProps<Values> {
  isOpen: boolean;
  closeDrawer: () => void;
  drawerTitle?: string;
  datas: readonly FormFieldItem<Values>[];
  /** An untouched field is `null`, one that was reset the empty text. */
  onChange?: (values: Values) => void;
  onReset?: () => void;
  onConfirm?: () => void;
}

/** A list's filter drawer, which remembers the confirmed values between openings. Closing it is the screen's business. */
export function FormDrawer<Values extends FieldValues>(props: FormDrawerProps<Values>) {
  const { isOpen, datas } = props;
  const form = useRef<QuickFormHandle<FieldValues>>(null);
  const [remembered, setRemembered] = useState<FieldValues>({});

  const hand = async (then?: () => void) => {
    const values = await form.current?.getValues();
    if (!values) return;
    setRemembered(values);
    props.onChange?.(values as Values);
    then?.();
  };
  const reset = () => {
    form.current?.reset(Object.fromEntries(datas.map(({ name }) => [name, ''])));
    return hand(props.onReset);
  };

  return (
    <NewDrawer
      isOpen={isOpen}
      drawerTitle={props.drawerTitle}
      closeDrawer={props.closeDrawer}
      btns={[
        { title: '重置', type: 'cancel', onPress: reset },
        { title: '筛选完成', onPress: () => hand(props.onConfirm) },
      ]}
    >
      <FilterForm form={form} datas={datas} isOpen={isOpen} remembered={remembered} />
    </NewDrawer>
  );
}

interface FilterFormProps extends Pick<FormDrawerProps<FieldValues>, 'datas' | 'isOpen'> {
  form: RefObject<QuickFormHandle<FieldValues> | null>;
  remembered: FieldValues;
}

/** Built afresh at each opening. A new `datas` list only brings new options, so it restores nothing. */
function FilterForm({ form, datas, isOpen, remembered }: FilterFormProps) {
  const restore = useEffectEvent((values: FieldValues) => {
    for (const { name } of datas) form.current?.setValue(name, hasValue(values[name]) ? values[name] : null);
  });
  useEffect(() => {
    if (isOpen) restore(remembered);
  }, [isOpen, remembered]);
  return <QuickForm ref={form} datas={datas} />;
}
