import { useState } from 'react';
import {
  createFormControl,
  type FieldValues,
  type Path,
  type UseFormProps,
  useForm as useHookForm,
} from 'react-hook-form';
import { UploadScope } from '@/core/send/UploadScope';
import { useRefusal } from './FieldMessage';

const scopes = new WeakMap<object, UploadScope>();

/** The uploads of the fields that are drawn on a form state, which is known by its `control`. */
export function uploadsOf(control: object) {
  const scope = scopes.get(control) ?? new UploadScope();
  scopes.set(control, scope);
  return scope;
}

function createGuardedControl<Values extends FieldValues>(
  props: UseFormProps<Values>,
  refuse: ReturnType<typeof useRefusal>,
) {
  const { formControl: form } = createFormControl(props);
  const { control } = form;
  const { refuses } = uploadsOf(control);
  const guards: Pick<typeof form, 'trigger' | 'handleSubmit'> = {
    async trigger(names, options) {
      if (names !== undefined) return form.trigger(names, options);
      if (refuses()) return false;
      const isValid = await form.trigger(names, options);
      if (!isValid) refuse({ form: control, errors: form.getErrors() });
      return isValid;
    },
    handleSubmit: (onValid, onInvalid) => async (event) => {
      if (refuses()) return;
      await form.handleSubmit(onValid, (errors, submission) => {
        refuse({ form: control, errors });
        return onInvalid?.(errors, submission);
      })(event);
    },
  };
  form.subscribe({
    formState: { values: true },
    callback({ name }) {
      if (name && form.getFieldState(name as Path<Values>).error) void form.trigger(name as Path<Values>);
    },
  });
  return { ...form, ...guards };
}

/**
 * The form library's `useForm`, except that `handleSubmit` and a `trigger()` of the whole form refuse while an upload
 * of its fields runs or has failed, and bring the first message into view. `getValues` does not, so an autosave goes on.
 * A field that shows a message is checked again when it changes.
 */
export function useForm<Values extends FieldValues = FieldValues>(props: UseFormProps<Values> = {}) {
  const refuse = useRefusal();
  const [formControl] = useState(() => createGuardedControl(props, refuse));
  return useHookForm({ ...props, formControl });
}
