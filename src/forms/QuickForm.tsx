import type { Ref } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QelButton, type QelButtonProps } from '@/components/QelButton';
import { useLastingHandle } from '@/core/hooks/lasting';
import type { FormFieldItem } from './FormFieldItem';
import { Forms, type FormsProps } from './Forms';
import { createQuickFormHandle, type QuickFormHandle, type QuickFormOptions } from './QuickFormHandle';
import { useForm } from './useForm';

export type { QuickFormHandle };

export type QuickFormButton = Omit<QelButtonProps, 'children'> & {
  label?: string;
  hide?: boolean;
  /** Adds to the button's style, whereas `style` replaces it. */
  styles?: StyleProp<ViewStyle>;
};

export interface QuickFormProps<Values extends FieldValues, Result>
  extends Partial<Omit<FormsProps<Values>, 'setValue'>> {
  ref?: Ref<QuickFormHandle<Values, Result>>;
  data?: readonly FormFieldItem<NoInfer<Values>>[];
  buttons?: readonly QuickFormButton[];
  buttonLayout?: 'horizontal' | 'vertical';
  options?: QuickFormOptions<Values, Result>;
}

/**
 * A form with a state of its own and a bar of buttons. The screen reads and writes it through `ref`:
 * `const values = await form.current?.getValues()` validates, and gives `null` when a field fails.
 * A caller that hands in `control`, `errors` and `trigger` of its own reads the fields there instead.
 */
export function QuickForm<Values extends FieldValues = Record<string, unknown>, Result = Values>({
  ref,
  data = [],
  datas = data,
  buttons = [],
  buttonLayout = 'horizontal',
  options,
  control,
  errors,
  trigger,
  ...formsProps
}: QuickFormProps<Values, Result>) {
  const form = useForm();
  useLastingHandle(ref, () => createQuickFormHandle(form, datas, options), [form, datas, options]);
  const isRow = buttonLayout === 'horizontal';
  const shownButtons = buttons.filter(({ hide }) => !hide);

  return (
    <View style={styles.page}>
      {control && errors && trigger ? (
        <Forms {...formsProps} datas={datas} control={control} errors={errors} trigger={trigger} />
      ) : (
        <Forms
          {...formsProps}
          datas={datas}
          control={form.control}
          errors={form.formState.errors}
          trigger={form.trigger}
          setValue={form.setValue}
        />
      )}
      {shownButtons.length > 0 ? (
        <View style={[styles.buttons, isRow && styles.row]}>
          {shownButtons.map(({ label, hide: _hide, styles: ownStyle, ...button }, position) => (
            <QelButton
              key={label ?? position}
              type="warning"
              style={[styles.button, isRow && styles.share, ownStyle]}
              {...button}
            >
              {label}
            </QelButton>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 10, paddingBottom: 20 },
  buttons: { paddingHorizontal: 20, paddingTop: 10, gap: 10 },
  row: { flexDirection: 'row' },
  button: { borderRadius: 4 },
  share: { flex: 1 },
});
