import { useEffect } from 'react';
import { useEvent } from '@/core/hooks/useEvent';
import type { OptionValue, SelectOption } from '../options';
import { SearchLayer } from './SearchLayer';

type Props<Value extends OptionValue> = {
  visible: boolean;
  options?: readonly SelectOption<Value>[] | null;
  loading?: boolean;
  /** Asks for the unfiltered options: at each showing, and when the search box gains the focus. */
  onFocus: (text: '') => void;
  onChangeText?: (text: string) => void;
  onCancel: () => void;
} & (
  | { labelInValue?: false; onChange?: (value: Value) => void }
  | { labelInValue: true; onChange?: (choice: { key: Value; label: string }) => void }
);

/** A search page over its owner's options. Searching and hiding are the owner's. */
export function SearchBarLayer<Value extends OptionValue>(props: Props<Value>) {
  const { visible } = props;
  const askForOptions = useEvent(() => props.onFocus(''));
  useEffect(() => {
    if (visible) askForOptions();
  }, [visible, askForOptions]);

  if (!visible) return null;
  return (
    <SearchLayer
      options={props.options ?? []}
      loading={props.loading}
      onFocus={askForOptions}
      onChangeText={props.onChangeText}
      onCancel={props.onCancel}
      onSelect={({ value, label }) =>
        props.labelInValue ? props.onChange?.({ key: value, label }) : props.onChange?.(value)
      }
    />
  );
}
