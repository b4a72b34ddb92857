/*
 * Keeps dependent form fields in step with the route facts and with the fields they follow from.
 * Rules turn the current values into lists of path and value pairs, and effects write these into
 * the form.
 */
import { useEffect, useRef } from 'react';
import { useStableByText } from '@/forms/schema/state/useStableByText';
import type { XFormHandle } from '@/forms/schema/useXForm';
import { followUpsOf } from '../rules/followUps';
import type { Mode } from '../rules/modes';
import type { OrderKind } from '../rules/orderKinds';
import {
  type FactsByRoute,
  legRouteWrites,
  mileageWrites,
  outdatedCopyWrites,
  tollWrites,
} from '../rules/routeFigures';
import type { OrderValues, Write } from '../rules/values';

type Form = XFormHandle<OrderValues>;

function apply(form: Form, writes: Write[]) {
  for (const [path, value] of writes) form.setValueByPath(path, value);
}

function useWrites(form: Form, writes: Write[], delay = 0) {
  // The rules build a new array on each render; comparing by text keeps equal writes from being
  // applied again and again.
  const due = useStableByText(writes);
  useEffect(() => {
    // Without a delay the writes go in at once. Otherwise the timer is cancelled when newer writes
    // replace them, so only the latest are applied.
    if (delay === 0 || due.length === 0) return apply(form, due);
    const timer = setTimeout(() => apply(form, due), delay);
    return () => clearTimeout(timer);
  }, [form, due, delay]);
}

/** Fills the fields that follow from others or from the route. A batch that is only shown stays as it was stored. */
export function useLinkedFields(form: Form, kind: OrderKind, mode: Mode, facts: FactsByRoute) {
  const values = form.formData;
  const ifEditable = (writesOf: typeof mileageWrites) =>
    mode === 'new' || mode === 'copy' ? writesOf(kind, values, facts) : [];

  const mileages = ifEditable(mileageWrites);
  // An undefined mileage clears a field and is written immediately, while measured ones may wait
  // for `copyDelay` in a copied batch.
  const outdated = mileages.filter(([, value]) => value === undefined);
  const measured = mileages.filter(([, value]) => value !== undefined);
  useWrites(form, [
    ...ifEditable(outdatedCopyWrites),
    ...outdated,
    ...ifEditable(tollWrites),
    ...ifEditable(legRouteWrites),
  ]);
  useWrites(form, measured, mode === 'copy' ? kind.copyDelay : 0);

  const before = useRef(values);
  useEffect(() => {
    const writes = followUpsOf(kind, before.current, values);
    // Moved on before the writes are applied, so the render they cause is compared with the values
    // that led to them.
    before.current = values;
    apply(form, writes);
  }, [form, kind, values]);
}
