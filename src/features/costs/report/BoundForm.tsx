import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { QuickForm, type QuickFormProps } from '@/forms/QuickForm';

interface Props<Values extends FieldValues>
  extends Pick<QuickFormProps<Values, Values>, 'data' | 'isView' | 'topExtra' | 'onItemChange'> {
  form: UseFormReturn<Values>;
  action: { label: string; loading: boolean; onPress: () => unknown };
}

/** A report's rows over the screen's own form state, with one button unless it is only viewed. */
export function BoundForm<Values extends FieldValues>({ form, action, ...props }: Props<Values>) {
  return (
    <QuickForm<Values>
      {...props}
      control={form.control}
      errors={form.formState.errors}
      trigger={form.trigger}
      layout={props.isView ? 'vertical' : 'horizontal'}
      buttons={[{ ...action, type: 'primary', hide: props.isView }]}
    />
  );
}
