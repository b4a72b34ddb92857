/*
 * Chooses the widget for a form field by its `type` and wires it to the field binding, with one
 * switch for the current form and one for the legacy form. The value goes down as a prop, and a
 * change comes back through `commit(field)` or through the bare `write`. Choice, photo and text
 * kinds are handed to renderers in neighbouring modules, which the legacy switch tells apart by a
 * flag or a separate function. A type without a case falls through to the text renderers.
 */
import type { ReactNode } from 'react';
import { TulvDocumentPicker } from '@/media/documents/TulvDocumentPicker';
import type { DateTimeField, FormFieldItem } from '../FormFieldItem';
import { CityPicker } from '../widgets/city/CityPicker';
import { Datetimepicker } from '../widgets/date/Datetimepicker';
import { NumberInput } from '../widgets/NumberInput';
import { PeriodDatetimepicker } from '../widgets/PeriodDatetimepicker';
import { SwitchRadio } from '../widgets/SwitchRadio';
import { SearchSelectList } from '../widgets/searchSelect/SearchSelectList';
import { UploadAttachments } from '../widgets/UploadAttachments';
import { renderCheckbox, renderRadio, renderSearchBar, renderSelect } from './choiceFields';
import { commit, type FieldBinding } from './FieldBinding';
import { renderMuilityUpload, renderPhotoTile, renderSingleUpload } from './photoFields';
import { renderInput, renderLegacyInput, renderPressableText, renderTextarea } from './textFields';

/**
 * The spread has already brought `extra` in, so the later undefined is what removes it in view
 * mode. Props that must win over the item have to stay below the spread.
 */
function renderDateTime(item: DateTimeField, field: FieldBinding) {
  return (
    <Datetimepicker
      {...item}
      value={field.value}
      accessibilityLabel={field.accessibilityLabel}
      isView={field.isView}
      extra={field.isView ? undefined : item.extra}
      onChange={commit(field)}
    />
  );
}

/**
 * A copy of the binding whose `report` does nothing. The original keeps its own `report`, and the
 * other members are shared.
 */
const unreported = (field: FieldBinding): FieldBinding => ({ ...field, report: () => {} });

/** The widget of a field, by its `type`. */
export function renderContent(item: FormFieldItem, field: FieldBinding): ReactNode {
  const { value, isView, write, accessibilityLabel } = field;
  // Meant for the widgets below that are given `disabled` but no `isView`: for them, view mode
  // amounts to being disabled.
  const isLocked = item.disabled || isView;
  switch (item.type) {
    case 'custom':
      // A custom field gets `write` itself, and `disabled` and `isView` separately, so its
      // `render` decides what each one means. Without a `render` the result is undefined and
      // nothing is drawn.
      return item.render?.({ value, onChange: write, name: item.name, disabled: item.disabled, isView });
    case 'select':
      return renderSelect(item, field);
    case 'searchBar':
      return renderSearchBar(item, field);
    case 'periodDateTime':
      return <PeriodDatetimepicker {...item} value={value} isView={isView} onChange={commit(field)} />;
    // The item is spread after its `attributes`, so it wins where both have the same name, and the
    // props written below win over both. The choices go in as `testData`, and changes are written
    // without a report.
    case 'searchSelectList':
      return (
        <SearchSelectList
          {...item.attributes}
          {...item}
          testData={item.options}
          value={value}
          isView={isView}
          onChange={commit(unreported(field))}
        />
      );
    case 'dateTime':
      return renderDateTime(item, field);
    case 'radio':
      return renderRadio(item, field);
    case 'checkbox':
      return renderCheckbox(item, field);
    case 'textarea':
      return renderTextarea(item, field);
    case 'documentPicker':
      return <UploadAttachments {...item} value={value} disabled={isLocked} onChange={write} />;
    case 'upload':
      // An item in 'multi' mode draws nothing; the other modes get a single tile.
      return item.mode === 'multi' ? null : renderPhotoTile(item, field);
    case 'singleUpload':
      return renderSingleUpload(item, field);
    case 'muilityUpload':
      return renderMuilityUpload(item, field);
    case 'switchRadio':
      return <SwitchRadio {...item} value={value} accessibilityLabel={accessibilityLabel} onChange={commit(field)} />;
    case 'number':
      return (
        <NumberInput
          {...item}
          value={value}
          accessibilityLabel={accessibilityLabel}
          disabled={isLocked}
          onChange={commit(field)}
        />
      );
    // Only the `attributes` are spread here, not the item. Their `isView` can put this one picker
    // into view mode while the rest of the form stays editable.
    case 'cityPicker':
      return (
        <CityPicker
          {...item.attributes}
          value={value}
          accessibilityLabel={accessibilityLabel}
          isView={isView || item.attributes?.isView}
          disabled={item.disabled}
          onChange={write}
        />
      );
    default:
      // An item with `onPress` becomes a button that shows its text, so the user cannot type into
      // it.
      return item.onPress ? renderPressableText(item, field) : renderInput(item, field);
  }
}

/** As `renderContent` for the first library's form, where every kind that it lacks is a text input. */
export function renderLegacyContent(item: FormFieldItem, field: FieldBinding): ReactNode {
  switch (item.type) {
    case 'select':
      return renderSelect(item, field, true);
    case 'searchBar':
      return renderSearchBar(item, field, true);
    case 'dateTime':
      // The date widget is the same as in the current form, but here its changes go unreported.
      return renderDateTime(item, unreported(field));
    case 'radio':
      return renderRadio(item, field, true);
    case 'checkbox':
      return renderCheckbox(item, field, true);
    case 'textarea':
      return renderTextarea(item, field, true);
    case 'documentPicker':
      return <TulvDocumentPicker variant="recording" value={field.value} onChange={field.write} />;
    case 'upload':
      return item.mode === 'multi' ? null : renderPhotoTile(item, field, true);
    default:
      // Unlike the default case of `renderContent`, this takes no account of `onPress`: such an
      // item is an ordinary input in the legacy form.
      return renderLegacyInput(item, field);
  }
}
