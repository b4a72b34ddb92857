import type { FieldValues, RegisterOptions } from 'react-hook-form';
import { finishedFileIds } from '@/media/finishedFileIds';

type Verdict = string | null | undefined;

/** Gives the message for a bad value and nothing for a good one. A method, so that it may name a narrower value. */
export type Validator<Value> = {
  validate(value: Value, values: Record<string, unknown>): Verdict | Promise<Verdict>;
}['validate'];

interface Limit<Value> {
  value: Value;
  message: string;
}

export interface FieldRules<Value = unknown> {
  /** The message for an empty field; 0 is not empty. Also draws the required mark. An expression may give null. */
  required?: string | boolean | Limit<boolean> | null;
  pattern?: Limit<RegExp>;
  maxLength?: Limit<number>;
  minLength?: Limit<number>;
  max?: Limit<number>;
  min?: Limit<number>;
  validate?: Validator<Value> | Record<string, Validator<Value>>;
}

type ControllerRules = Pick<RegisterOptions<FieldValues>, keyof FieldRules>;

const namedValidators = ({ validate }: FieldRules): Record<string, Validator<unknown>> =>
  typeof validate === 'function' ? { validate } : (validate ?? {});

export function toControllerRules(rules: FieldRules = {}): ControllerRules {
  const validators = Object.entries(namedValidators(rules)).map(([type, validator]) => [
    type,
    async (value: unknown, values: FieldValues) => (await validator(value, values)) || undefined,
  ]);
  const { required, ...limits } = rules;
  return {
    ...limits,
    ...('required' in rules && { required: required ?? false }),
    validate: Object.fromEntries(validators),
  };
}

/** A photo list holds the empty text for each running or failed upload; those alone must not pass `required`. */
export function requireFinishedUpload(rules: FieldRules = {}): FieldRules {
  const rule = rules.required ?? false;
  const required = typeof rule === 'object' ? rule.value && rule.message : rule;
  if (!required) return rules;
  const message = required === true ? '照片不能为空' : required;
  const hasNoFile = (value: unknown) => Array.isArray(value) && finishedFileIds(value).length === 0;
  return {
    ...rules,
    validate: { required: (value) => (hasNoFile(value) ? message : undefined), ...namedValidators(rules) },
  };
}

/** The first photo is on its way: asking for one now would read as if it had been lost. */
export const awaitsFirstUpload = (value: unknown) =>
  Array.isArray(value) && value.length > 0 && finishedFileIds(value).length === 0;
