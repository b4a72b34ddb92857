import { isRecord } from '@/core/isSameData';
import type { ResolvedEntry } from '../types';
import { evaluateExpression, isExpression, type Scope } from './evaluateExpression';

/** Data, often the server's, is never searched for expressions. An expression may still stand for whole options. */
function holdsData(key: string, value: unknown) {
  if (key === 'options') return Array.isArray(value);
  if (key === 'defaultOption' || key === 'enum') return !isExpression(value);
  return key === 'default';
}

/** Copies only the branches that hold an expression; results are not looked into again. */
function resolve(value: unknown, scope: Scope): unknown {
  if (isExpression(value)) return evaluateExpression(value, scope);
  if (Array.isArray(value)) {
    const items = value.map((item) => resolve(item, scope));
    return items.every((item, index) => item === value[index]) ? value : items;
  }
  if (!isRecord(value)) return value;
  const entries = Object.entries(value).map(
    ([key, item]) => [key, holdsData(key, item) ? item : resolve(item, scope)] as const,
  );
  return entries.every(([key, item]) => item === value[key]) ? value : Object.fromEntries(entries);
}

/** The entry with each expression replaced by its value. What an expression gives is its author's promise. */
export const resolveEntry = (entry: object, scope: Scope) => resolve(entry, scope) as ResolvedEntry;
