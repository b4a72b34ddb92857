import { type ReactNode, type Ref, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type ScrollViewProps, View } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { common } from '@/components/theme';
import { hasErrors } from '@/core/helpers/values';
import { useLastingHandle } from '@/core/hooks/lasting';
import type { FormFieldItem } from '../FormFieldItem';
import { ItemForm, type ItemFormHandle } from './ItemForm';

/** Every operation visits the forms one after another, in ascending order of their keys. */
export interface MultiItemFormsHandle<Values extends FieldValues = FieldValues> {
  setFormValue(name: string, value: unknown): Promise<void>;
  getFormsValues(): Promise<Values[]>;
  checkFormsErrors(): Promise<boolean>;
  /** Only a check that the user has asked for brings the first message into view. */
  checkFormsValidate(isPressed?: boolean): Promise<void>;
}

interface Props<Values extends FieldValues> extends ScrollViewProps {
  /** The key of each form. */
  formsNum?: readonly number[];
  /** For each place of `formsNum`, the function that gives that form's fields. */
  formDatas?: readonly ((formKey: number) => readonly FormFieldItem<NoInfer<Values>>[])[];
  /** What is shown under a form. */
  formExtra?: (formKey: number) => ReactNode;
  onItemChange?: (formKey: number, name: string, value: unknown) => void;
  ref?: Ref<MultiItemFormsHandle<Values>>;
}

/**
 * Several independent forms that their owner sets, validates and reads together. Autosaves validate them too, so
 * nothing here refuses for an upload: the owner's confirmation asks `useUploadScope`.
 */
export function MultiItemForms<Values extends FieldValues = FieldValues>(props: Props<Values>) {
  const { formsNum = [], formDatas = [], formExtra, onItemChange, ref, ...scroll } = props;
  const [registry] = useState(() => new Map<number, ItemFormHandle<Values>>());

  useLastingHandle(ref, () => {
    const forms = () => [...registry].sort(([a], [b]) => a - b).map(([, form]) => form);
    return {
      async setFormValue(name, value) {
        for (const form of forms()) await form.setValue(name, value);
      },
      async getFormsValues() {
        const values: Values[] = [];
        for (const form of forms()) values.push(await form.getValues());
        return values;
      },
      async checkFormsErrors() {
        for (const form of forms()) if (hasErrors(await form.errors())) return true;
        return false;
      },
      async checkFormsValidate(isPressed) {
        for (const form of forms()) await form.trigger(isPressed);
      },
    };
  }, [registry]);

  return (
    <ScrollView style={common.flex1} {...scroll}>
      {formsNum.map((formKey, index) => (
        <View key={formKey}>
          <ItemForm<Values>
            ref={(form) => {
              if (form) registry.set(formKey, form);
              else registry.delete(formKey);
            }}
            formData={formDatas[index]?.(formKey) ?? []}
            enableAutomaticScroll={false}
            onItemChange={(name, value) => onItemChange?.(formKey, name, value)}
          />
          {formExtra?.(formKey)}
        </View>
      ))}
    </ScrollView>
  );
}
