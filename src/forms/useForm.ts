import { useState } from 'react';
import { createFormControl, type FieldValues, type UseFormProps, useForm as useHookForm } from 'react-hook-form';
import { UploadScope } from '@/core/send/UploadScope';

const scopes = new WeakMap<object, UploadScope>();

/** The uploads of the fields that are drawn on a form state, which is known by its `control`. */
export function uploadsOf(control: object) {
  const scope = scopes.get(control) ?? new UploadScope();
  scopes.set(control, scope);
  return scope;
}

function createGuardedControl<Values extends FieldValues>(props: UseFormProps<Values>) {
  const { formControl: form } = createFormControl(props);
  const { refuses } = uploadsOf(form.control);
  const guards: Pick<typeof form, 'trigger' | 'handleSubmit'> = {
    trigger: async (names, options) => (names === undefined && refuses() ? false : form.trigger(names, options)),
    handleSubmit: (onValid, onInvalid) => (event) =>
      refuses() ? Promise.resolve(undefined) : form.handleSubmit(onValid, onInvalid)(event),
  };
  return { ...form, ...guards };
}

/**
 * The form library's `useForm`, except that `handleSubmit` and a `trigger()` of the whole form refuse while an upload
 * of its fields runs or has failed. `getValues` does not, so an autosave goes on.
 */
export function useForm<Values extends FieldValues = FieldValues>(props: UseFormProps<Values> = {}) {
  const [formControl] = useState(() => createGuardedControl(props));
  return useHookForm({ ...props, formControl });
}
