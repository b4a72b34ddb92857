import type { FieldError, UseFormReturn } from 'react-hook-form';

/** The errors of the shown fields. `formState` only catches up with the next drawing, too late right after a check. */
export const currentErrors = (form: Pick<UseFormReturn, 'getValues' | 'getFieldState'>): Record<string, FieldError> =>
  Object.fromEntries(
    Object.keys(form.getValues()).flatMap((name) => {
      const { error } = form.getFieldState(name);
      return error ? [[name, error]] : [];
    }),
  );
