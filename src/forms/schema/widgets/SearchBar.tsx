/*
 * Picks one of two search fields by the entry's settings and gives both the same basic props. One
 * plate setting is enough for the plate field, and so is a read-only form, since the plain field
 * is given no lock.
 */
import { PlateSearchBar, type PlateSearchSettings } from '../../widgets/plate/PlateSearchBar';
import type { Picks } from '../../widgets/search/picks';
import { SearchBar as PlainSearchBar } from '../../widgets/search/SearchBar';
import type { XFormWidgetProps } from '../types';
import { optionsOf } from './optionsOf';
import { settingsOf, useWriteBack } from './widgetBasics';

export function SearchBar(props: XFormWidgetProps<Picks> & PlateSearchSettings) {
  const { schema, value, onChange, readOnly, getFormData } = props;
  const { action, scanCarId, multiMode, searchItemComponent, disablePlaceholder } = props;
  // Stands before the branch, because a hook must run on each render whichever field is drawn.
  useWriteBack(value, props);

  const field = { ...settingsOf(props), accessibilityLabel: schema.label, options: optionsOf(schema), onChange };
  if (action || scanCarId || multiMode || searchItemComponent || readOnly || disablePlaceholder) {
    return <PlateSearchBar {...field} value={value} readOnly={readOnly} getFormData={getFormData} />;
  }
  // The plain field takes a single pick, so a list is handed over as null.
  return <PlainSearchBar {...field} value={Array.isArray(value) ? null : (value ?? null)} extra={props.extra?.()} />;
}
