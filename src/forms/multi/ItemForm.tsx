/*
 * Draws a bordered form and gives its owner a ref handle to set, read and check it from outside.
 * The `useForm` made here feeds both the drawn fields and the handle, so the two work on the same
 * values, and neighbouring forms do not mix theirs. The handle's methods all return promises,
 * which lets an owner await one form after another.
 */
import type { Ref } from 'react';
import type { FieldError, FieldValues, SetValueConfig } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { color } from '@/components/theme';
import { useLastingHandle } from '@/core/hooks/lasting';
import { currentErrors } from '../currentErrors';
import type { FormFieldItem } from '../FormFieldItem';
import { Forms } from '../Forms';
import { useForm } from '../useForm';

export interface ItemFormHandle<Values extends FieldValues = FieldValues> {
  setValue(name: string, value: unknown, options?: SetValueConfig): Promise<void>;
  getValues(): Promise<Values>;
  errors(): Promise<Record<string, FieldError>>;
  /**
   * Resolves to whether the checked fields are valid. The messages have to be read separately,
   * through `errors`.
   */
  trigger(isPressed?: boolean): Promise<boolean>;
}

interface Props<Values extends FieldValues> {
  /**
   * `NoInfer` keeps the field list from deciding `Values`: the type comes from the ref or from an
   * explicit type argument.
   */
  formData: readonly FormFieldItem<NoInfer<Values>>[];
  onItemChange?: (name: string, value: unknown) => void;
  enableAutomaticScroll?: boolean;
  ref?: Ref<ItemFormHandle<Values>>;
}

/** One boxed form on a form state of its own. */
export function ItemForm<Values extends FieldValues>({
  formData,
  onItemChange,
  enableAutomaticScroll,
  ref,
}: Props<Values>) {
  const { control, formState, trigger, setValue, getValues, getFieldState } = useForm();

  useLastingHandle(
    ref,
    () => ({
      setValue: async (name, value, options) => setValue(name, value, options),
      // The field list names the fields at run time; its owner knows the record that they make.
      getValues: async () => getValues() as Values,
      // Works from the getters rather than from `formState.errors`, which is a snapshot taken at
      // render, so a caller need not wait for the next render.
      errors: async () => currentErrors({ getValues, getFieldState }),
      // A check of named fields refuses for no upload and scrolls nowhere.
      trigger: (isPressed) => trigger(isPressed ? undefined : Object.keys(getValues())),
    }),
    [trigger, setValue, getValues, getFieldState],
  );

  return (
    <View style={styles.box}>
      <Forms
        datas={formData}
        control={control}
        errors={formState.errors}
        trigger={trigger}
        setValue={setValue}
        onItemChange={(name, value) => onItemChange?.(name, value)}
        enableAutomaticScroll={enableAutomaticScroll}
      />
    </View>
  );
}

/**
 * `overflow` clips the fields to the rounded corners of the box.
 */
const styles = StyleSheet.create({
  box: { margin: 10, borderWidth: 1, borderRadius: 4, borderColor: color.border.split, overflow: 'hidden' },
});
