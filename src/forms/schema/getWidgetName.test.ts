/*
 * Pins the order in which a widget name is chosen: an explicit name, then read-only, enum, and
 * widget or format.
 */
import { getWidgetName } from './getWidgetName';

/**
 * Only the length matters to the choice, so the rows sit on both sides of each limit: 2 and 3, or
 * 6 and 7 for arrays.
 */
const values = (length: number) => Array.from({ length }, (_, index) => index);

test.each<[Parameters<typeof getWidgetName>[0], string | undefined]>([
  [{ type: 'string', readOnly: true, widgetName: 'press' }, 'press'],
  [{ type: 'string', readOnly: true, enum: values(2) }, 'html'],
  [{ type: 'string', enum: values(2) }, 'radio'],
  [{ type: 'string', enum: values(3) }, 'select'],
  [{ type: 'array', enum: values(6) }, 'checkboxes'],
  [{ type: 'array', enum: values(7) }, 'multiSelect'],
  [{ type: 'string', widget: 'textarea', format: 'date' }, 'textarea'],
  [{ type: 'range', format: 'week' }, 'dateRange'],
  [{ type: 'array', widget: 'customList' }, 'list'],
  [{ widgetName: '' }, undefined],
])('%j is drawn by %s', (entry, name) => {
  expect(getWidgetName(entry)).toBe(name);
});
