import type { ReactElement, ReactNode } from 'react';
import type { FieldValues, UseFormClearErrors, UseFormSetValue } from 'react-hook-form';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import type { CheckBoxProps } from '@/components/kit/CheckBox';
import type { QelButtonProps } from '@/components/QelButton';
import type { EnumRecord } from '@/core/enums';
import type { UploadProps } from '@/media/photo/Upload';
import type { OptionValue } from '../widgets/options';
import type { SelectProps } from '../widgets/select/Select';

// Callbacks that receive a screen's own records are declared as methods, so that they may name a narrower type.

/** An element, or a function that gives one. */
export type Slot = ReactElement | (() => ReactNode);

/** Fails by giving a message; true or a found record passes. */
type Check<Value> = { check(value: Value): string | boolean | object | null | undefined }['check'];

export interface MFormRules<Value> {
  required?: boolean | string | { value: boolean; message: string };
  validate?: Record<string, Check<Value>>;
}

export interface BoundProps<Value> {
  /** The path in the form's values, such as "questions[0].radio". */
  name: string;
  defaultValue?: Value;
  rules?: MFormRules<Value>;
  /** While the entry is hidden, its value and rules leave the form. */
  shouldUnregister?: boolean;
  /** Shown instead of the standard error line. */
  errorComponent?: Slot;
}

/** One answer of a question. Further keys of the server's record stay as they are. */
export interface ChoiceOption {
  optionDesc: string;
  selectedCurrent?: EnumRecord | null;
  style?: StyleProp<ViewStyle>;
}

export interface ChoiceProps extends BoundProps<readonly ChoiceOption[]> {
  options?: { disabled?: boolean; otherOptions?: CheckBoxProps };
}

type TextOptions = TextInputProps & { disabled?: boolean };

export interface InputProps extends BoundProps<string | null> {
  options?: TextOptions;
}

export interface RemarkProps extends BoundProps<string | null> {
  options?: TextOptions & { title?: string; titleStyle?: StyleProp<TextStyle> };
}

export interface SearchRecord {
  name?: string | null;
  label?: string;
  code?: string | number | null;
  id?: string | number | null;
}

export interface SearchItemInfo<Item extends SearchRecord = SearchRecord> {
  item: Item;
  index: number;
  /** The field's path, for `setValue` and `clearErrors`. */
  name: string;
  setValue: UseFormSetValue<FieldValues>;
  clearErrors: UseFormClearErrors<FieldValues>;
  closeModal: () => void;
}

export interface SearchOptions {
  title?: string;
  placeholder?: string;
  /** A hook: a server query for the keyword with automatic fetching off. */
  request?: (query: { keyword: string }) => {
    data?: readonly SearchRecord[] | null;
    isLoading: boolean;
    refetch: () => unknown;
  };
  renderItem?(info: SearchItemInfo): ReactElement | null;
  /** Whether typing searches by itself; the return key always does. */
  autoRequest?: boolean;
  disabled?: boolean;
}

export interface SearchBarProps extends BoundProps<SearchRecord | string | null> {
  options?: { placeholder?: string; disabled?: boolean; accessibilityLabel?: string; searchOptions?: SearchOptions };
}

export interface SelectFieldProps extends BoundProps<OptionValue[] | null> {
  options?: Partial<SelectProps>;
}

export interface UploadFieldProps extends BoundProps<readonly string[] | string | null> {
  options?: Omit<UploadProps, 'value' | 'onChange'> & {
    /** Photos can be added until both `limit` and `limitMax` are reached. */
    limit?: number;
    limitMax?: number;
    tips?: string | null;
    style?: StyleProp<ViewStyle>;
  };
}

export interface Rectification {
  content?: string | null;
  photos?: string[] | null;
}

export interface ButtonProps extends Omit<QelButtonProps, 'type' | 'children'> {
  title?: string;
  buttonType?: QelButtonProps['type'];
  /** Drawn instead of the button. */
  buttonComponent?: Slot;
}

export interface ButtonDrawerProps extends BoundProps<Rectification | null> {
  options?: { dataValidation?: (value: Rectification) => boolean };
  /** `subtitle` is the caption once the field is filled. */
  buttonProps?: ButtonProps & { subtitle?: string };
}

export interface DropdownProps {
  value?: readonly unknown[] | null;
  style?: StyleProp<ViewStyle>;
  options?: { renderItem?(info: { item: unknown; index: number }): ReactNode };
}

export interface TitleProps {
  value?: string | null;
  style?: StyleProp<TextStyle>;
  textComponent?: Slot;
}

export interface TemplateProps {
  render?: Slot;
}

export interface FieldPropsByKind {
  radio: ChoiceProps;
  checkbox: ChoiceProps;
  input: InputProps;
  remark: RemarkProps;
  searchBar: SearchBarProps;
  select: SelectFieldProps;
  upload: UploadFieldProps;
  buttonDrawer: ButtonDrawerProps;
  dropdown: DropdownProps;
  title: TitleProps;
  template: TemplateProps;
  button: ButtonProps;
}

export type FieldKind = keyof FieldPropsByKind;

export type MFormItem<Kind extends FieldKind = FieldKind> = {
  [K in Kind]: { type: K; name?: string; hide?: boolean } & FieldPropsByKind[K];
}[Kind];

/** Entries and groups of entries, nested to any depth. Groups only order them. */
export type MFormEntries = readonly (MFormItem | MFormEntries)[];
