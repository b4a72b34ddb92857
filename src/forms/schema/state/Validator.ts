import { createFormControl, type FieldErrors } from 'react-hook-form';
import { isSameData } from '@/core/isSameData';
import { awaitsFirstUpload, requireFinishedUpload, toControllerRules } from '../../fieldRules';
import type { XFormError, XFormErrors, XFormRules } from '../types';

export interface Registration {
  rules: XFormRules | undefined;
  holdsPhotos: boolean;
  value: unknown;
}

/** An emptied field is not scolded while the user is still at it: its message waits for the submission. */
const isFilled = (value: unknown) => value !== undefined && value !== '';

/** The form-state store of one schema form: the shown fields by registered name, with their rules and errors. */
export class Validator {
  errors: XFormErrors = {};
  private registered: ReadonlyMap<string, Registration> = new Map();
  private readonly state = createFormControl<Record<string, unknown>>();

  constructor(private readonly onErrorsChange: () => void) {
    this.state.subscribe({ formState: { errors: true }, callback: ({ errors }) => this.publish(errors ?? {}) });
  }

  /** Makes exactly these names the registered ones, and validates what came in or changed. */
  sync(next: ReadonlyMap<string, Registration>) {
    const former = this.registered;
    this.registered = next;
    const gone = [...former.keys()].filter((name) => !next.has(name));
    if (gone.length > 0) this.state.unregister(gone);

    for (const [name, { rules, holdsPhotos, value }] of next) {
      const before = former.get(name);
      const hasNewRules = !before || !isSameData(before.rules, rules);
      const hasNewValue = !before || !isSameData(before.value, value);
      if (hasNewRules) this.state.register(name, toControllerRules(holdsPhotos ? requireFinishedUpload(rules) : rules));
      if (hasNewValue) this.state.setValue(name, value);
      if (hasNewRules && before && this.errors[name]) void this.state.trigger(name);
      else if (hasNewValue) this.validateIfFilled(name);
    }
  }

  validateIfFilled(name: string) {
    const { rules, holdsPhotos, value } = this.registered.get(name) ?? {};
    if (holdsPhotos && awaitsFirstUpload(value)) return;
    if (this.errors[name] || (rules && isFilled(value))) void this.state.trigger(name);
  }

  /** The errors of the shown fields; one that the user cannot see must not block a submission. */
  async validateAll(): Promise<XFormErrors> {
    await this.state.trigger();
    return Object.fromEntries(Object.entries(this.errors).filter(([name]) => this.registered.has(name)));
  }

  getValues(): Record<string, unknown> {
    return Object.fromEntries(
      [...this.registered].map(([name, { value }]) => [name, value === undefined ? '' : value]),
    );
  }

  setError(name: string, error: XFormError) {
    this.state.setError(name, error);
  }

  clearErrors(names?: string | readonly string[]) {
    this.state.clearErrors(names);
  }

  /** Forgets every field, and with them the verdicts that are still on their way. */
  reset() {
    this.sync(new Map());
    this.clearErrors();
  }

  private publish(errors: FieldErrors) {
    const next: XFormErrors = {};
    for (const [name, found] of Object.entries(errors)) {
      const error = { type: String(found?.type), message: String(found?.message ?? '') };
      const before = this.errors[name];
      next[name] = before && isSameData(before, error) ? before : error;
    }
    if (isSameData(next, this.errors)) return;
    this.errors = next;
    this.onErrorsChange();
  }
}
