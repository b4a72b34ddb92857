/*
 * Picks the name of the widget that draws a resolved entry. A name set on the entry wins;
 * otherwise lookup keys are gathered in order of precedence, ending with the bare type, and the
 * first one found in the table decides. A table passed by the caller takes the place of the
 * default one and is not merged with it here.
 */
import type { ResolvedEntry } from './types';

export type WidgetMapping = Readonly<Record<string, string>>;

const DATE_FORMATS = ['dateTime', 'date', 'year', 'month', 'week', 'quarter'];

const forDateFormats = (type: string, name: string) =>
  Object.fromEntries(DATE_FORMATS.map((format) => [`${type}:${format}`, name]));

/** The widget of an entry that names none. Several of these names have a widget only if the screen brings one. */
export const mapping: WidgetMapping = {
  default: 'input',
  string: 'input',
  array: 'list',
  boolean: 'checkbox',
  integer: 'number',
  number: 'number',
  object: 'map',
  html: 'html',
  'string:upload': 'upload',
  'string:url': 'url',
  ...forDateFormats('string', 'date'),
  'string:time': 'time',
  'string:textarea': 'textarea',
  'string:color': 'color',
  'string:image': 'imageInput',
  'range:time': 'timeRange',
  ...forDateFormats('range', 'dateRange'),
  '*?enum': 'radio',
  '*?enum_long': 'select',
  'array?enum': 'checkboxes',
  'array?enum_long': 'multiSelect',
  '*?readOnly': 'html',
};

export function getWidgetName(entry: Omit<ResolvedEntry, '$id'>, table = mapping): string | undefined {
  if (typeof entry.widgetName === 'string' && entry.widgetName) return entry.widgetName;

  const { type } = entry;
  const candidates: string[] = [];
  if (entry.readOnly) candidates.push(`${type}?readOnly`, '*?readOnly');
  if (entry.enum) {
    // An enum of exactly 6 in an array, or 2 elsewhere, still counts as short.
    const trait = entry.enum.length > (type === 'array' ? 6 : 2) ? 'enum_long' : 'enum';
    candidates.push(`${type}?${trait}`, `*?${trait}`);
  }
  const variant = entry.widget || entry.format;
  if (variant) candidates.push(`${type}:${variant}`);
  candidates.push(`${type}`);
  // Keys that the table lacks are skipped. A read-only string with an enum tries
  // 'string?readOnly', then '*?readOnly', and gets 'html' before its enum keys are reached.
  return candidates.map((key) => table[key]).find(Boolean);
}
