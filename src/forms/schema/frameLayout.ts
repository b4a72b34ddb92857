/*
 * Works out from an entry's widget name, direction and mode, and from the read-only flags, whether
 * its field is laid out vertically and whether it has a line.
 */
import type { XFormWidgetProps } from './types';

const TILE_WIDGETS = ['upload', 'multiUpload', 'mediaUpload', 'mediaMultiUpload', 'multiSign'];
const VERTICAL_WIDGETS = new Set([...TILE_WIDGETS, 'textarea']);
const UNLINED_WIDGETS = new Set([...TILE_WIDGETS, 'segmentedControl']);

type Inputs = Pick<XFormWidgetProps, 'schema' | 'readOnly' | 'readOnlyVerticalLayout'>;

export function frameLayout({ schema, readOnly, readOnlyVerticalLayout }: Inputs) {
  const { widgetName = '', direction, mode } = schema;
  const isVertical =
    VERTICAL_WIDGETS.has(widgetName) || direction === 'vertical' || Boolean(readOnly && readOnlyVerticalLayout);
  // 'segmentedControl' loses its line only when `direction` or the read-only layout makes it
  // vertical; the tile widgets are vertical by name.
  const isUnlined = isVertical && UNLINED_WIDGETS.has(widgetName) && mode !== 'single';
  return { isVertical, hasLine: widgetName !== 'textarea' && !isUnlined };
}
