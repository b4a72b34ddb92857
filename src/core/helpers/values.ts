import { isObject } from '../json';

/** The value's kind as one lower-case word: "string", "array", "null", "date" and so on. */
export const type = (value: unknown) => Object.prototype.toString.call(value).slice(8, -1).toLowerCase();

export const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);
export const isContentString = (value: unknown): value is string => typeof value === 'string' && value !== '';
export const isObjectType = (value: unknown): value is object | null => typeof value === 'object';
export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);
export const isFunction = (value: unknown): value is (...args: never[]) => unknown => typeof value === 'function';
export const isEmptyObject = (value: unknown) => isObject(value) && Object.keys(value).length === 0;
export const hasErrors = (errors: unknown) => isObject(errors) && Object.keys(errors).length > 0;

export const hasContentArray = <List extends readonly unknown[]>(value: List | null | undefined): value is List =>
  Array.isArray(value) && value.length > 0;

/** Follows a dotted path through untyped data. A false-like value on the way, or at the end, gives the fallback. */
export function safeGet(source: unknown, path: string, fallback?: unknown): unknown {
  if (!isObject(source)) return fallback;
  return path.split('.').reduce<unknown>((value, field) => value && Object(value)[field], source) || fallback;
}

export const titleNumber: Partial<Record<number, string>> = Object.fromEntries(
  [...'一二三四五六七八九十'].map((numeral, index) => [index + 1, numeral]),
);

/** The next whole number away from zero. */
export const absCeil = (value: number) => (value < 0 ? Math.floor(value) : Math.ceil(value));
