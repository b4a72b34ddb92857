/*
 * Draws nothing; it subscribes to the store's form data and reports changes to one watcher, which
 * follows either a single key or the keys that match a pattern.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import { isSameData } from '@/core/isSameData';
import type { FormStore } from './state/FormStore';
import { getDataPath, ROOT } from './state/paths';
import type { WatchedField, XFormWatch } from './types';

function matchingFields({ flatten, formData }: FormStore, regExp: RegExp): WatchedField[] {
  const schemaKeys = flatten.get(ROOT)?.children.map((id) => getDataPath(id)) ?? [];
  // Schema keys come first, which sets the order of the fields. `search` ignores `lastIndex`, so a
  // pattern with the `g` flag gives the same result on each call.
  return [...new Set([...schemaKeys, ...Object.keys(formData)])]
    .filter((key) => key in formData && key.search(regExp) >= 0)
    .map((key) => ({ key, value: formData[key] }));
}

interface Props {
  store: FormStore;
  watchKey: string;
  watcher: XFormWatch[string];
}

/** Calls one watcher after each change of what it watches, a value present at first display included. */
export function Watcher({ store, watchKey, watcher }: Props) {
  const formData = useSyncExternalStore(store.subscribe, () => store.formData);

  const report = useEvent(() => {
    const isNews = (seen: unknown, atFirst?: unknown) => {
      // What was last reported lives on the store and so outlasts this component. It is recorded
      // before the watcher runs, so one that writes back equal data is not called again.
      if (isSameData(seen, store.watched.get(watchKey) ?? atFirst)) return false;
      store.watched.set(watchKey, seen);
      return true;
    };
    if (typeof watcher === 'function') {
      const value = store.formData[watchKey];
      // The value is boxed so that a reported undefined, [undefined], differs from nothing
      // reported yet. A key without a value at first display is not news.
      if (isNews([value], [undefined])) watcher(value);
    } else {
      const fields = matchingFields(store, watcher.regExp);
      if (isNews(fields, [])) watcher.handler(fields);
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the report reads the very latest data itself
  useEffect(report, [formData]);
  return null;
}
