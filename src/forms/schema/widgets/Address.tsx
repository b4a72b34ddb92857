/*
 * Draws an address field as a growing text input with one icon button beside it, or as plain text
 * when it is read-only or a view. While the field is empty, the button asks for the phone's
 * position and passes the address found to `onChange`; once there is text, the same button clears
 * it.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icons } from '@/components/Icons';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { useLatest } from '@/core/hooks/useLatest';
import { ifUntouched } from '@/core/ifUntouched';
import { useMap } from '@/core/location/useMap';
import { address } from '@/icons/fields';
import type { XFormWidgetProps } from '../types';
import { GrowingInput } from './GrowingInput';
import { type Lockable, PlainValue, settingsOf, type TextSettings, widgetStyles } from './widgetBasics';

interface AddressProps extends XFormWidgetProps<string>, TextSettings, Lockable {
  inputStyle?: StyleProp<TextStyle>;
  extraStyle?: StyleProp<ViewStyle>;
}

/** An address that is typed or taken from the phone's position. `disabled` locks only the typing. */
export function Address(props: AddressProps) {
  const { schema, value, onChange, readOnly } = props;
  const { isView, disabled, inputStyle, extraStyle, style, ...input } = settingsOf(props);
  const { getCurrentLocation } = useMap();
  // The position comes after later renders, so the callback needs the value of that moment, not
  // the one its press closed over.
  const held = useLatest(value);
  if (readOnly || isView) return <PlainValue value={value} />;

  // Writes an empty text and not undefined, which `withDefaults` takes as missing and would fill
  // with the schema's default.
  const deleteAddress = () => onChange('');
  // The `|| ''` makes undefined, null and an empty text count as the same. A field that goes from
  // undefined to '' while the lookup runs is thus still untouched and takes the address.
  const getAddress = () =>
    getCurrentLocation(
      ifUntouched(
        () => held.current || '',
        ({ address }) => onChange(address),
      ),
    );
  return (
    <View style={widgetStyles.row}>
      <GrowingInput
        aria-label={schema.label}
        textAlignVertical="top"
        editable={!disabled}
        {...input}
        style={[inputStyle, style]}
        value={value ?? ''}
        onChangeText={onChange}
      />
      <Pressable
        role="button"
        aria-label={value ? '清除地址' : '定位'}
        onPress={value ? deleteAddress : getAddress}
        style={[styles.icon, extraStyle]}
      >
        {value ? <Glyph name="delete" size={20} color="#ccc" /> : <Icons xml={address} size={20} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ icon: { paddingLeft: 10 } });
