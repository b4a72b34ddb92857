import type { LookUp } from '@/core/hooks/useLookUp';
import { isSameData } from '@/core/isSameData';
import { UploadScope } from '@/core/send/UploadScope';
import type { XFormErrors, XFormSchema } from '../types';
import { type Flatten, flattenSchema, withDefaults } from './flattenSchema';
import { getRegisteredName, getValueByPath, pathBeforeDeletion, ROOT, withoutValueAt, withValueAt } from './paths';
import { displayListOf, type Fields, type FormInputs, resolveFields } from './resolveFields';
import { toText } from './toText';
import { type Registration, Validator } from './Validator';

type FormData = Record<string, unknown>;

/** What the form that shows a store gives it. */
export interface FormHost {
  removeHiddenData: boolean;
  onSubmitted(data: FormData, errors: XFormErrors): void;
}

/**
 * The state of one schema form, outside React. After every change the shown fields are worked out anew and the
 * validator is brought in line with them, so what is validated is always what is on the screen.
 */
export class FormStore {
  /** What each watcher was last told. It outlives the host, so that a form shown again repeats nothing. */
  readonly watched = new Map<string, unknown>();
  /** Those of the shown `request` fields. */
  readonly lookUps = new Set<{ readonly current: { id: string; lookUp: LookUp } }>();
  readonly validator = new Validator(() => this.notify());
  readonly uploads = new UploadScope();

  private host: FormHost | undefined;
  private inputs: FormInputs = { flatten: new Map(), patches: new Map(), formData: {}, extendParseData: {} };
  private fields: Fields = { shown: new Map(), hiddenPaths: [] };
  private readonly listeners = new Set<() => void>();

  get formData() {
    return this.inputs.formData;
  }

  get flatten() {
    return this.inputs.flatten;
  }

  getField(dataPath: string) {
    return this.fields.shown.get(dataPath);
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  attach(host: FormHost) {
    this.host = host;
    return () => {
      if (this.host === host) this.host = undefined;
    };
  }

  /** Takes a schema in. */
  syncStuff(schema: XFormSchema) {
    const flatten = flattenSchema(schema);
    this.commit({
      flatten,
      patches: this.patchesKeptBy(flatten),
      formData: withDefaults(this.formData, flatten, this.flatten),
    });
  }

  syncExtendParseData(extendParseData: object) {
    this.commit({ extendParseData });
  }

  setSchemaByPath(id: string, patch: object) {
    const { patches } = this.inputs;
    this.commit({ patches: new Map(patches).set(id, { ...patches.get(id), ...patch }) });
  }

  /** Sets values by data path. An equal value changes nothing, so widgets and watchers may echo freely. */
  write(values: FormData): boolean {
    let { formData } = this;
    for (const [path, value] of Object.entries(values)) {
      if (isSameData(getValueByPath(formData, path), value)) this.validator.validateIfFilled(getRegisteredName(path));
      else formData = withValueAt(formData, path, value);
    }
    const hasChanged = formData !== this.formData;
    if (hasChanged) this.commit({ formData });
    return hasChanged;
  }

  addItem(listPath: string) {
    this.write({ [listPath]: [...this.rowsOf(listPath), {}] });
  }

  /** Takes a row out; the rows below move up with their errors. */
  deleteItem(listPath: string, index: number) {
    const { errors } = this.validator;
    this.write({ [listPath]: this.rowsOf(listPath).filter((_row, position) => position !== index) });
    for (const { path, name } of this.fields.shown.values()) {
      const formerPath = pathBeforeDeletion(path, listPath, index);
      if (!formerPath) continue;
      const error = errors[getRegisteredName(formerPath)];
      if (error) this.validator.setError(name, error);
      else this.validator.clearErrors(name);
    }
  }

  resetFields() {
    this.validator.reset();
    this.commit({ formData: withDefaults({}, this.flatten) });
  }

  async submit() {
    if (this.uploads.refuses()) return;
    const errors = await this.validator.validateAll();
    const hiddenPaths = this.host?.removeHiddenData ? this.fields.hiddenPaths : [];
    this.host?.onSubmitted(hiddenPaths.reduce(withoutValueAt, this.formData), errors);
  }

  private rowsOf(listPath: string) {
    const list = this.getField(listPath);
    return list ? displayListOf(list.entry, getValueByPath(this.formData, listPath)) : [];
  }

  /** Options that the screen set stay under a rebuilt schema, unless that schema changes the same key. */
  private patchesKeptBy(flatten: Flatten) {
    const kept = new Map<string, object>();
    for (const [id, patch] of this.inputs.patches) {
      const before = this.flatten.get(id)?.schema;
      const after = flatten.get(id)?.schema;
      const isKept = (key: string) =>
        !before || toText(getValueByPath(before, key)) === toText(getValueByPath(after, key));
      kept.set(id, Object.fromEntries(Object.entries(patch).filter(([key]) => isKept(key))));
    }
    return kept;
  }

  private commit(change: Partial<FormInputs>) {
    this.inputs = { ...this.inputs, ...change };
    this.fields = resolveFields(this.inputs, this.fields);

    const registrations = new Map<string, Registration>();
    for (const { path, name, entry } of this.fields.shown.values()) {
      const isRow = path.endsWith(']');
      if (path === ROOT || isRow) continue;
      registrations.set(name, {
        rules: entry.rules,
        holdsPhotos: entry.widgetName === 'multiUpload',
        value: getValueByPath(this.formData, path),
      });
    }
    this.validator.sync(registrations);
    this.notify();
  }

  private notify() {
    for (const listener of this.listeners) listener();
  }
}
