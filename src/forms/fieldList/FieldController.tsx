/*
 * Ties one descriptor to the form state. The hook registers the field under the item's name, and
 * the render function gets a small binding through which the widget reads, writes, validates and
 * reports.
 */
import { useController } from 'react-hook-form';
import type { FormFieldItem } from '../FormFieldItem';
import { requireFinishedUpload, toControllerRules } from '../fieldRules';
import { useFieldList } from './FieldListContext';
import { initialValue, spokenName } from './fieldValues';
import { renderContent, renderLegacyContent } from './renderContent';

/** Keeps a field in the form state for as long as it shows, and draws its widget. */
export function FieldController({ item }: { item: FormFieldItem }) {
  const { control, trigger, onItemChange, isView, isReadOnly, isLegacy } = useFieldList();
  const { name } = item;
  const { field } = useController({
    control,
    name,
    rules: toControllerRules(item.type === 'muilityUpload' ? requireFinishedUpload(item.rules) : item.rules),
    defaultValue: initialValue(item),
    shouldUnregister: true,
  });
  // The placeholder is blanked on a copy, while `spokenName` still reads the original item, so a
  // field that is named only by its placeholder keeps its spoken name.
  return (isLegacy ? renderLegacyContent : renderContent)(isReadOnly ? { ...item, placeholder: '' } : item, {
    value: field.value,
    isView,
    accessibilityLabel: spokenName(item),
    write: field.onChange,
    validate: () => void trigger(name),
    report: (...change) => onItemChange?.(name, ...change),
  });
}
