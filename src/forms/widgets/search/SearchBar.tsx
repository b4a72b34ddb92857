import { isValidElement, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { common } from '@/components/theme';
import type { OptionValue, SelectOption } from '../options';
import { PickerRow } from '../PickerRow';
import { SearchLayer } from './SearchLayer';

/** A choice as `labelInValue` holds it. */
export interface LabelledValue<Key extends OptionValue = OptionValue> {
  key: Key;
  label: string;
}

export type SearchValue = OptionValue | LabelledValue | null;

/** The settings that a form field hands on to its search bar unchanged. */
export interface SearchBarSettings {
  labelInValue?: boolean;
  loading?: boolean;
  showClear?: boolean;
  /** Also offers the typed text as the value. */
  manual?: boolean;
  hideValueContent?: boolean;
  placeholder?: string;
  disabled?: boolean;
  isView?: boolean;
}

export interface SearchBarProps extends SearchBarSettings {
  value?: SearchValue;
  /** Taken as a choice when it arrives while the field is empty. */
  initValue?: SearchValue;
  /** Shown as they come: searching is the screen's business. */
  options: readonly SelectOption[] | null | undefined;
  /** An element that replaces the trailing icon. */
  extra?: ReactNode;
  accessibilityLabel?: string;
  onChange?(value: SearchValue): void;
  onChangeText?: (text: string) => void;
  /** Called with the empty text when the layer opens and when its input gains focus. */
  onFocus?: (text: string) => void;
}

const searchText = (value: SearchValue | undefined) => String((typeof value === 'object' ? value?.label : value) ?? '');

export function SearchBar(props: SearchBarProps) {
  const { value, initValue, labelInValue, disabled, isView, extra, onChange, onFocus } = props;
  const [isOpen, setOpen] = useState(false);
  // Without a `value` the bar holds its choice itself.
  const [ownChoice, setOwnChoice] = useState<SearchValue>(null);
  const text = searchText(value === undefined ? ownChoice : value);

  const choose = (choice: SearchValue) => {
    if (value === undefined) setOwnChoice(choice);
    onChange?.(choice);
    setOpen(false);
  };

  const adoptInitValue = useEffectEvent(() => {
    if (initValue && !value) choose(initValue);
  });
  // By content: a screen builds a labelled `initValue` anew on every display, which must not undo a clearing.
  const initContent = JSON.stringify(initValue);
  useEffect(() => {
    if (initContent) adoptInitValue();
  }, [initContent]);

  return (
    <>
      <PickerRow
        text={text}
        placeholder={props.placeholder}
        accessibilityLabel={props.accessibilityLabel}
        hideText={props.hideValueContent}
        disabled={disabled}
        minHeight={isView ? 0 : undefined}
        textStyle={isView ? common.formContent : styles.text}
        trailing={isValidElement(extra) ? extra : undefined}
        onClear={text && props.showClear && !disabled ? () => choose(null) : undefined}
        onPress={() => {
          setOpen(true);
          onFocus?.('');
        }}
      />
      {isOpen ? (
        <SearchLayer
          options={props.options ?? []}
          loading={props.loading}
          placeholder={props.manual ? '输入搜索或确认...' : undefined}
          onFocus={() => onFocus?.('')}
          onChangeText={props.onChangeText}
          onSelect={(option) => choose(labelInValue ? { key: option.value, label: option.label } : option.value)}
          onManualConfirm={props.manual ? choose : undefined}
          onCancel={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ text: { marginLeft: 4 } });
