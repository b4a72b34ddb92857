import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { MultiUploadProps } from '@/media/photo/MultiUpload';
import type { UploadProps } from '@/media/photo/Upload';
import type { FieldRules } from './fieldRules';
import type { CheckBoxOption } from './widgets/ChoiceGroups';
import type { CityPickerProps } from './widgets/city/CityPicker';
import type { DateMode, DateValue } from './widgets/date/dateText';
import type { NumberInputSettings } from './widgets/NumberInput';
import type { OptionValue, SelectOption } from './widgets/options';
import type { SwitchRadioSettings, SwitchRadioValue } from './widgets/SwitchRadio';
import type { SearchBarSettings, SearchValue } from './widgets/search/SearchBar';
import type { SearchSelectListProps } from './widgets/searchSelect/SearchSelectList';
import type { SelectProps } from './widgets/select/Select';
import type { SelectValue } from './widgets/select/selection';
import type { AttachmentValue } from './widgets/UploadAttachments';

// Callbacks are declared as methods throughout, so that a screen may name the narrower value it knows it gets.

/** Every field starts as the empty text unless it has an `initValue`, so that is one of its values. */
interface Field<Value> {
  /** The key of the field's value and error; unique within a form. */
  name: string;
  label?: string | ReactElement;
  labelExtra?: ReactNode;
  rules?: FieldRules<Value | ''>;
  /** Read when the field first shows. */
  initValue?: Value | '' | null;
  /** A hidden field is not drawn, not validated and absent from the values. */
  hide?: boolean;
  disabled?: boolean;
  placeholder?: string;
  /** A unit, an icon or a button after the widget. */
  extra?: ReactNode;
  warn?: string;
  contentStyle?: StyleProp<ViewStyle>;
  /** The style of an input's text, of each radio, or of a multi-photo section's title. */
  innerStyle?: StyleProp<TextStyle & ViewStyle>;
  /** The flag of a server configuration that makes the field required; see `setFormRequiredForm`. */
  need?: string;
}

type TextSettings = Pick<TextInputProps, 'keyboardType' | 'maxLength' | 'textAlign' | 'textAlignVertical'>;

export interface InputField extends Field<string>, TextSettings {
  type?: 'input';
  multiline?: boolean;
  onChangeText?(text: string): void;
  /** Turns the input into a pressable text. */
  onPress?(): void;
}

export interface TextareaField extends Field<string>, TextSettings {
  type: 'textarea';
  containerStyle?: StyleProp<ViewStyle>;
  onChangeText?(text: string): void;
}

/** Holds a list of the one chosen value, or `null` once cleared. */
export interface SelectField extends Field<SelectValue>, Omit<SelectProps, 'value' | 'onChange' | 'isView'> {
  type: 'select';
}

export interface SearchBarField extends Field<SearchValue>, Omit<SearchBarSettings, 'isView'> {
  type: 'searchBar';
  options: readonly SelectOption[] | null | undefined;
  attributes?: SearchBarSettings;
  /** Called when the search layer opens and when its input gains focus. */
  onFocus?(name: string, value: SearchValue): void;
  onChangeText?(text: string): void;
  onSelected?(value: SearchValue): void;
}

type SearchSelectSettings = Pick<
  SearchSelectListProps,
  'firstPlaceholder' | 'secondPlaceholder' | 'currentSearchValue'
>;

export interface SearchSelectListField
  extends Field<Parameters<SearchSelectListProps['onChange']>[0]>,
    SearchSelectSettings {
  type: 'searchSelectList';
  options: SearchSelectListProps['testData'];
  attributes?: SearchSelectSettings;
}

export interface CityPickerField extends Field<CityPickerProps['value']> {
  type: 'cityPicker';
  attributes?: Pick<CityPickerProps, 'labelInValue' | 'isView' | 'readOnly'>;
}

interface DateSettings {
  mode?: DateMode;
  minimumDate?: DateValue;
  maximumDate?: DateValue;
  onDateTimeSelected?(moment: Date): void;
}

export interface DateTimeField extends Field<DateValue>, DateSettings {
  type: 'dateTime';
}

/** Holds [start, end]. */
export interface PeriodDateTimeField extends Field<DateValue[]>, DateSettings {
  type: 'periodDateTime';
  showClear?: boolean;
}

export interface RadioField extends Field<OptionValue> {
  type: 'radio';
  options: readonly SelectOption[] | null | undefined;
  direction?: 'row' | 'column';
  /** Handed to the form's `onItemChange` as its third argument. */
  handoverType?: string;
}

export interface CheckboxField extends Field<OptionValue[]> {
  type: 'checkbox';
  options: readonly CheckBoxOption[] | null | undefined;
  direction?: 'row' | 'column';
}

export interface SwitchRadioField extends Field<SwitchRadioValue>, SwitchRadioSettings {
  type: 'switchRadio';
}

export interface NumberField extends Field<number | null>, NumberInputSettings {
  type: 'number';
}

/** Holds {id, name}; in `LegacyForms` the file id alone. */
export interface DocumentPickerField extends Field<AttachmentValue> {
  type: 'documentPicker';
  /** In megabytes. */
  maxSize?: number;
  style?: StyleProp<ViewStyle>;
}

type PhotoSettings = Pick<
  UploadProps,
  'newOptions' | 'uploadNeedMark' | 'labelInBox' | 'uploadSize' | 'boxSize' | 'boxStyle' | 'enableUploadControl'
> & { onSourceUrlIdx?(fileId: string, idx: ''): void };

type PhotoListSettings = Pick<
  MultiUploadProps,
  | 'newOptions'
  | 'uploadNeedMark'
  | 'uploadSize'
  | 'singleFileMaxSize'
  | 'enableUploadControl'
  | 'onlyCamera'
  | 'immediatelyLaunchCamera'
> & { title?: string | ReactElement; desc?: string; tips?: string };

/** One photo in a row of its own; holds the file id. */
export interface SingleUploadField extends Field<string>, PhotoSettings {
  type: 'singleUpload';
  title?: string;
  onValueChange?: UploadProps['onChange'];
}

/** Photos in a row of their own; holds the list of file ids, or the empty text. Submit `finishedFileIds` of it. */
export interface MuilityUploadField extends Field<string[]>, PhotoListSettings {
  type: 'muilityUpload';
  limit?: number;
  onValueChange?: MultiUploadProps['onChange'];
}

/** One tile of the photo block under the rows; holds the file id. */
export interface PhotoTileField extends Field<string>, PhotoSettings {
  type: 'upload';
  mode?: 'single';
}

/** A photo section under the rows. Each photo is a field of its own, named `name` followed by its position. */
export interface PhotoSectionField extends Omit<Field<string>, 'initValue'>, PhotoListSettings {
  type: 'upload';
  mode: 'multi';
  initValue?: readonly string[] | '' | null;
  limit: number;
  /** The fewest photos that the rules demand; 1 by default. */
  minLimit?: number;
  /** The count and the ids of the screen's slot map, which `onSourceUrlIdx` fills. */
  uploadedAmount: number;
  uploadedValues?: readonly string[];
  onSourceUrlIdx?(fileId: string, slot: number): void;
}

export interface CustomFieldProps<Value = unknown> {
  value: Value;
  onChange(value: Value): void;
  name: string;
  disabled?: boolean;
  isView?: boolean;
}

export interface CustomField extends Field<unknown> {
  type: 'custom';
  render?(props: CustomFieldProps): ReactNode;
}

type AnyField =
  | InputField
  | TextareaField
  | SelectField
  | SearchBarField
  | SearchSelectListField
  | CityPickerField
  | DateTimeField
  | PeriodDateTimeField
  | RadioField
  | CheckboxField
  | SwitchRadioField
  | NumberField
  | DocumentPickerField
  | SingleUploadField
  | MuilityUploadField
  | PhotoTileField
  | PhotoSectionField
  | CustomField;

/**
 * Describes one field of `QuickForm`, `Forms` or `LegacyForms`. Name the form's values, so that a misspelt field does not
 * compile. A photo section alone is free in its name, since it holds no value: each of its photos does.
 */
export type FormFieldItem<Values = Record<string, unknown>> =
  (Exclude<AnyField, PhotoSectionField> & { name: keyof Values & string }) | PhotoSectionField;
