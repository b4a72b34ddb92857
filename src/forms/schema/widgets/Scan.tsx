/*
 * Draws a text input together with a button that opens the scan page or, once there is a value,
 * one that can empty the field. Typing, scanning and clearing all end in the form's `onChange`;
 * the new value comes back through `value`, and from there an effect passes it to the entry's
 * `onChangeValue`. That listener therefore also hears of changes that did not start in this
 * widget.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { TextInput } from '@/components/kit/TextInput';
import { color } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import type { ScanPageParams, ScanPageResult } from '@/core/scanPage';
import { LEGACY_TEXT_COLOR } from '../../widgets/fieldStyles';
import { RecognitionPicture } from '../../widgets/plate/RecognitionPicture';
import type { XFormWidgetProps } from '../types';
import { settingsOf, type TextSettings, widgetStyles } from './widgetBasics';

const ANY_VEHICLE: ScanPageParams = { tag: '请扫描 车头/车挂 二维码', scanType: 'carId', carType: '' };

interface ScanProps extends XFormWidgetProps<string>, TextSettings {
  disabled?: boolean;
  showClear?: boolean;
  /** Hears of the value at first display and after every change. */
  onChangeValue?(value: string | null | undefined): void;
  /** Replaces the default whole. */
  scanPageProps?: ScanPageParams;
}

/** A vehicle number that is scanned on the scan page rather than typed. */
export function Scan(props: ScanProps) {
  const { schema, value, onChange, readOnly } = props;
  // `editable` is taken out of `input`, as the spread at the end of the text input would otherwise
  // undo the read-only lock. Left unset it counts as false, so typing has to be allowed expressly.
  const { disabled, showClear, onChangeValue, scanPageProps = ANY_VEHICLE, editable, ...input } = settingsOf(props);
  const navigation = useAppNavigation();

  const report = useEvent((current: ScanProps['value']) => onChangeValue?.(current));
  // `void` drops the listener's result, which React would otherwise take for a cleanup function.
  useEffect(() => void report(value), [value, report]);

  const onResult = ({ success, data }: ScanPageResult) => {
    // Without success the field keeps what it had.
    if (success) onChange(data);
  };
  // The handler travels with the page's parameters, so the scan page can hand its result straight
  // back to this field.
  const scan = () => navigation.push('ScanPage', { onResult, ...scanPageProps });

  return (
    <View style={widgetStyles.row}>
      <TextInput
        aria-label={schema.label}
        placeholder="请输入"
        placeholderTextColor={color.font.textTips}
        editable={Boolean(editable) && !readOnly}
        value={value ?? ''}
        onChangeText={onChange}
        style={[widgetStyles.input, styles.input]}
        {...input}
      />
      {value || readOnly ? null : (
        <Pressable role="button" aria-label="扫码" disabled={disabled} onPress={scan}>
          <RecognitionPicture kind="qrCodeRecognition" dimmed={disabled} />
        </Pressable>
      )}
      {value && showClear && !readOnly ? (
        <Pressable role="button" aria-label="清除" onPress={() => onChange('')}>
          <Glyph name="circle-close-o" size={18} color="#ccc" />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ input: { color: LEGACY_TEXT_COLOR, backgroundColor: color.background.blockBg } });
