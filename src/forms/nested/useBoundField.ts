/*
 * Wraps react-hook-form's controller, so that a component gets one field's value, handlers and
 * error text, with each `validate` rule passed through an adapter first.
 */
import { useController } from 'react-hook-form';
import type { BoundProps } from './types';

interface BoundField<Value> {
  value: Value | undefined;
  onChange: (value: Value) => void;
  onBlur: () => void;
  message: string | undefined;
}

/** Binds a field to its path in the surrounding form. */
export function useBoundField<Value>({
  name,
  defaultValue,
  rules,
  shouldUnregister,
}: BoundProps<Value>): BoundField<Value> {
  const checks = Object.entries(rules?.validate ?? {}).map(([type, check]) => [
    type,
    (value: Value) => {
      const verdict = check(value);
      // A text goes on unchanged as the message. Of everything else only `false` fails, so a check
      // that returns undefined or null passes.
      return typeof verdict === 'string' ? verdict : verdict !== false;
    },
  ]);
  const { field, fieldState } = useController({
    name,
    defaultValue,
    shouldUnregister,
    rules: { required: rules?.required ?? false, validate: Object.fromEntries(checks) },
  });
  return { value: field.value, onChange: field.onChange, onBlur: field.onBlur, message: fieldState.error?.message };
}
