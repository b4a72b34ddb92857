import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { FieldRules } from '../fieldRules';
import type { SelectOption } from '../widgets/options';
import type { widgets } from './registry';

/**
 * A text that is evaluated whenever the data change, such as "{{formData.mode !== '3'}}". `formData` is the whole
 * form and `rootValue` the list row; both include the form's `extendParseData`. It knows `.`, `[]`, `includes`,
 * `valueOf`, `!`, `>`, `===`, `!==`, `&&`, `||`, `? :` and record literals, and nothing else.
 */
export type Expression = `{{${string}}}`;

type Dynamic<T> = { [Key in keyof T]: T[Key] | Expression };

export type XFormRules = FieldRules;

export interface XFormError {
  type: string;
  message: string;
}

/** By registered name; a top-level field's is its key. */
export type XFormErrors = Record<string, XFormError>;

export interface XFormOption extends SelectOption {
  checkBoxItemsStyle?: StyleProp<ViewStyle>;
}

export interface ListSettings {
  /** Blank rows shown while the list has no value; one when absent. */
  initDisplayCount?: number;
  maximum?: number;
}

export interface CustomListLook {
  addContentText?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The keys of an entry, as the engine and the widgets read them once its expressions are resolved. */
interface EntryKeys {
  type?: 'string' | 'number' | 'integer' | 'boolean' | 'array' | 'object' | 'html' | 'range';
  /** On a list, its row renderer; elsewhere, like `format`, it refines `type` when there is no `widgetName`. */
  widget?: 'customList' | 'simpleList' | 'list' | 'textarea' | 'upload';
  format?: string;
  enum?: readonly unknown[];
  label?: string;
  /** Not drawn. */
  title?: string;
  /** Not drawn. */
  description?: string;
  /** The caption under an "upload" tile. */
  placeholder?: string;
  options?: readonly XFormOption[] | readonly string[] | ListSettings;
  custom?: CustomListLook;
  /** Not read: only the `required` of `rules` makes a field mandatory. */
  required?: boolean;
  /** Counts only while the form itself has no `readOnly`. */
  readOnly?: boolean;
  /** A hidden field keeps its value in `formData`, but is neither validated nor submitted. */
  hidden?: boolean;
  /** The first value of a field outside list rows. */
  default?: unknown;
  direction?: 'vertical';
  /** Shown under the field; it does not block a submission. */
  warn?: string;
  slot?: {
    placement: 'top' | 'bottom';
    content(value: unknown, onChange: (value: unknown) => void): ReactNode;
  };
  mode?: 'upload' | 'single';
}

export interface ResolvedEntry extends EntryKeys {
  $id: string;
  widgetName?: string;
  rules?: XFormRules;
  props?: Record<string, unknown>;
}

/** What every widget receives, with the entry's `props` laid over it. */
export interface XFormWidgetProps<Value = unknown> {
  schema: ResolvedEntry;
  value?: Value | null;
  /** What the form holds. It differs from `value` in a derived field, whose `props` give that. */
  heldValue: unknown;
  /** The only way to change the form. It keeps its identity, and an equal value changes nothing. */
  onChange(value: Value | null | undefined): void;
  readOnly?: boolean;
  readOnlyVerticalLayout: boolean;
  error?: XFormError;
  /** The whole form's data. A function, so that the widget need not be drawn again for another field's change. */
  getFormData(): Record<string, unknown>;
  children?: ReactNode;
}

export type XFormWidgets = Readonly<Record<string, (props: never) => ReactNode>>;

type Registry = typeof widgets;

/** A widget's settings are its properties less those that the form gives. */
type SettingsOf<Props> = Omit<Props, keyof XFormWidgetProps> & Pick<XFormWidgetProps, 'value' | 'readOnly'>;

type RegistrySettings = { [Name in keyof Registry]: SettingsOf<Parameters<Registry[Name]>[0]> };

/** The `props` of each widget name. A screen that brings a widget of a new name merges it into this interface. */
export interface WidgetSettings extends RegistrySettings {}

export type WidgetName = keyof WidgetSettings;

type NamedWidget = { [Name in WidgetName]: { widgetName: Name; props?: Dynamic<WidgetSettings[Name]> } }[WidgetName];

type AnySettings = Partial<NonNullable<NamedWidget['props']>>;

interface WrittenKeys extends Dynamic<EntryKeys> {
  rules?: Dynamic<XFormRules>;
}

export type XFormEntry = WrittenKeys & {
  /** The fields of an object. */
  properties?: XFormProperties;
  /** The fields of one row of a list. */
  items?: XFormSchema;
} & (NamedWidget | { widgetName: Expression; props?: AnySettings } | { widgetName?: undefined; props?: AnySettings });

/** Fields by key, in the order in which they show. */
export type XFormProperties = Record<string, XFormEntry>;

export interface XFormSchema {
  type: 'object';
  properties: XFormProperties;
}

/** Each key replaces the entry's own. */
export interface XFormEntryPatch extends WrittenKeys {
  widgetName?: WidgetName | Expression;
  props?: AnySettings;
}

export interface WatchedField {
  key: string;
  value: unknown;
}

/** Hears of every top-level field whose key matches, in the schema's order, when one of them changes. */
export interface PatternWatcher {
  regExp: RegExp;
  handler(fields: WatchedField[]): unknown;
}

/** A method, so that a watcher may name the type of its field. */
export type ValueWatcher = { watch(value: unknown): unknown }['watch'];

/** A function watches the top-level field of its key; the key of a pattern watcher is only a label. */
export type XFormWatch = Readonly<Record<string, ValueWatcher | PatternWatcher>>;
