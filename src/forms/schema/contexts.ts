/*
 * Hands a form's store, display flags and tools down to its fields through three contexts, each
 * with a hook to read it.
 */
import { createContext, useContext } from 'react';
import type { WidgetMapping } from './getWidgetName';
import type { FormStore } from './state/FormStore';
import type { XFormWidgets } from './types';

interface SharedStore {
  store: FormStore;
  globalProps: object;
}

interface DisplayFlags {
  readOnly?: boolean;
  readOnlyVerticalLayout?: boolean;
}

export interface Tools {
  widgets: XFormWidgets;
  mapping: WidgetMapping;
  onValuesChange?(changed: Record<string, unknown>, formerData: Record<string, unknown>): void;
}

// None of these changes with the form's data: each field follows its own part of the store.
export const StoreCtx = createContext<SharedStore | undefined>(undefined);
/**
 * Unlike the store, flags and tools have empty defaults, so reading them outside a form does not
 * throw.
 */
export const Store2Ctx = createContext<DisplayFlags>({});
export const Ctx = createContext<Tools>({ widgets: {}, mapping: {} });

/**
 * Throws outside a form, so callers get a store without checking for undefined.
 */
export function useStore(): SharedStore {
  const shared = useContext(StoreCtx);
  if (!shared) throw new Error('A schema field must be drawn inside its form');
  return shared;
}

export const useStore2 = () => useContext(Store2Ctx);
export const useTools = () => useContext(Ctx);
