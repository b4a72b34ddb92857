import { useState, useSyncExternalStore } from 'react';
import type { LookUp } from '@/core/hooks/useLookUp';
import { FormStore } from './state/FormStore';
import type { XFormEntryPatch, XFormError } from './types';

export interface XFormHandle<Values extends object = Record<string, unknown>> {
  /**
   * The current values, those of hidden fields included. A screen that has read this is drawn again on every
   * change; `useFormValue` follows a single field instead.
   */
  readonly formData: Partial<Values>;
  /**
   * Refuses while an upload is unfinished. Otherwise validates the shown fields, then calls the form's `onFinish` and,
   * without errors, `onValidateSubmit`.
   */
  submit(): Promise<void>;
  /** The refusal of `submit` alone, for a sender that does something before it or waits after it. */
  refusesForUploads(): boolean;
  /** Back to the schema's defaults, with no errors. */
  resetFields(): void;
  /** The shown fields by registered name ("legs/0//from"); the empty text where one has no value. */
  getValues(): Record<string, unknown>;
  /** Where the form's `request` fields stand, for a sender that needs their values, or those of some of them. */
  getLookUps(isNeeded?: (id: string) => boolean): LookUp[];
  /** Sets the named top-level fields and leaves the others. */
  setValues(values: Partial<Values>): void;
  /** Sets one value by data path ("legs[0].from"), creating a row that is missing. */
  setValueByPath(dataPath: string, value: unknown): void;
  /** Merges keys into the entry with this id ("legs[].from" for every row). */
  setSchemaByPath(id: string, patch: XFormEntryPatch): void;
  setError(name: string, error: XFormError): void;
  clearErrors(names: string | readonly string[]): void;
  /** For the form host only. */
  readonly store: FormStore;
}

function createHandle<Values extends object>(firstValues: Partial<Values> = {}) {
  const store = new FormStore();
  store.write(firstValues);
  let isFollowed = false;

  const handle: XFormHandle<Values> = {
    store,
    get formData() {
      isFollowed = true;
      return store.formData as Partial<Values>;
    },
    submit: () => store.submit(),
    refusesForUploads: store.uploads.refuses,
    resetFields: () => store.resetFields(),
    getValues: () => store.validator.getValues(),
    getLookUps: (isNeeded = () => true) =>
      [...store.lookUps].filter(({ current }) => isNeeded(current.id)).map(({ current }) => current.lookUp),
    setValues: (values) => void store.write(values),
    setValueByPath: (dataPath, value) => void store.write({ [dataPath]: value }),
    setSchemaByPath: (id, patch) => store.setSchemaByPath(id, patch),
    setError: (name, error) => store.validator.setError(name, error),
    clearErrors: (names) => store.validator.clearErrors(names),
  };
  return { handle, getFollowedData: () => (isFollowed ? store.formData : undefined) };
}

/**
 * The handle of one schema form. It keeps its identity and its data for as long as the screen lives.
 * What `getFirstValues` gives is there from the first display on, and wins over the schema's defaults.
 */
export function useXForm<Values extends object = Record<string, unknown>>(
  getFirstValues?: () => Partial<Values>,
): XFormHandle<Values> {
  const [{ handle, getFollowedData }] = useState(() => createHandle(getFirstValues?.()));
  useSyncExternalStore(handle.store.subscribe, getFollowedData);
  return handle;
}

/** The value of one top-level field; draws the caller again only when that field changes. */
export function useFormValue<Values extends object, Key extends keyof Values & string>(
  { store }: XFormHandle<Values>,
  key: Key,
) {
  return useSyncExternalStore(store.subscribe, () => store.formData[key]) as Values[Key] | undefined;
}
