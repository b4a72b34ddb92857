import type { FieldError, FieldValues, SetValueConfig, UseFormReturn } from 'react-hook-form';
import { currentErrors } from './currentErrors';
import type { FormFieldItem } from './FormFieldItem';
import { initialValue } from './fieldList/fieldValues';
import { uploadsOf } from './useForm';

export interface QuickFormOptions<Values, Result> {
  /** Whether `getValues` validates first; it does by default. */
  submitErrorCheck?: boolean;
  /** Turns the values into what `getValues` gives. */
  processValuesFunc?: (values: Values) => Result;
}

type Names = string | readonly string[];

/** `Values` is what the screen knows its descriptors to hold; a hidden field is absent from it. */
export interface QuickFormHandle<Values = Record<string, unknown>, Result = Values> {
  /** Validates every field; `null` when one fails or an upload is unfinished. `names` only narrows what is returned. */
  getValues(names?: Names): Promise<Result | null>;
  /** The refusal of `getValues` and `trigger` alone, for a sender that has words of its own for an invalid form. */
  refusesForUploads(): boolean;
  /** Shows no error lines: for drafts and autosaves. */
  getValuesWithoutTrigger(names?: Names): Promise<Result>;
  /** Writes a field that shows; one that does not will start from its `initValue`. */
  setValue(name: string, value: unknown, config?: SetValueConfig): void;
  trigger(): Promise<boolean>;
  getErrors(): Record<string, FieldError>;
  /** Clears the errors and sets each field to its given value, else to its initial one. */
  reset(values?: Partial<Values>): void;
  /** The error stands until the field is next validated. */
  setError(name: string, error: { type?: string; message: string }): void;
  clearErrors(names?: Names): void;
}

export function createQuickFormHandle<Values extends FieldValues, Result>(
  form: UseFormReturn,
  items: readonly FormFieldItem[],
  { submitErrorCheck = true, processValuesFunc }: QuickFormOptions<Values, Result> = {},
): QuickFormHandle<Values, Result> {
  // A field is in the form state exactly while it shows.
  const shownNames = () => Object.keys(form.getValues());

  const refusesForUploads = uploadsOf(form.control).refuses;
  const getErrors = () => currentErrors(form);

  const getValuesWithoutTrigger = async (names?: Names) => {
    const wanted = names === undefined ? shownNames() : [names].flat();
    const values: FieldValues = Object.fromEntries(wanted.map((name) => [name, form.getValues(name)]));
    return processValuesFunc ? processValuesFunc(values as Values) : (values as Result);
  };

  const startOf = (name: string) => {
    const item = items.find((candidate) => candidate.name === name);
    return item ? initialValue(item) : '';
  };

  return {
    getErrors,
    getValuesWithoutTrigger,
    refusesForUploads,
    async getValues(names) {
      if (refusesForUploads()) return null;
      if (submitErrorCheck) {
        await form.trigger();
        if (Object.keys(getErrors()).length > 0) return null;
      }
      return getValuesWithoutTrigger(names);
    },
    setValue(name, value, config) {
      // An absent value would bring the initial one back on screen while the form holds none.
      if (shownNames().includes(name)) form.setValue(name, value === undefined ? '' : value, config);
    },
    trigger: () => form.trigger(),
    reset(values) {
      const next = shownNames().map((name) => [name, values?.[name] === undefined ? startOf(name) : values[name]]);
      form.reset(Object.fromEntries(next), { keepFieldsRef: true });
    },
    setError: (name, error) => form.setError(name, error),
    clearErrors: (names) => form.clearErrors(names),
  };
}
