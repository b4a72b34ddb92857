/*
 * Shows a field's value as a row which, when searchable, opens a drawer to pick a record. This
 * component only reads the value: the drawer gets the field's `name`, and the caller's
 * `renderItem` can write the picked record through `setValue`. The text is the value itself if it
 * is a string, else the record's `name`, or its `label` when the name is empty.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PickerRow } from '../../widgets/PickerRow';
import type { SearchBarProps } from '../types';
import { useBoundField } from '../useBoundField';
import { blockStyles } from './blockStyles';
import { FieldError } from './FieldError';
import { SearchDrawer } from './SearchDrawer';

/** Holds the record picked in its search drawer. Without a search, or disabled, it only shows its value. */
export function SearchBar(props: SearchBarProps) {
  const { placeholder = '请输入内容', disabled = false, searchOptions = {}, ...display } = props.options ?? {};
  const { request, renderItem } = searchOptions;
  const { value, message } = useBoundField(props);
  const [visible, setVisible] = useState(false);
  // Also narrows `request` and `renderItem` to defined, as the drawer's props require.
  const searchable = !disabled && request !== undefined && renderItem !== undefined;

  return (
    <View style={blockStyles.frame}>
      <PickerRow
        text={(typeof value === 'string' ? value : value?.name || value?.label) ?? ''}
        placeholder={placeholder}
        disabled={!searchable}
        trailing={searchable ? undefined : null}
        containerStyle={blockStyles.inset}
        onPress={() => setVisible(true)}
        {...display}
      />
      <FieldError message={message} errorComponent={props.errorComponent} />
      {searchable ? (
        <SearchDrawer
          {...searchOptions}
          request={request}
          renderItem={renderItem}
          name={props.name}
          visible={visible}
          setVisible={setVisible}
        />
      ) : null}
    </View>
  );
}
