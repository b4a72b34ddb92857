/*
 * Fits four upload controls to form entries, two holding a single id and two holding a list.
 * Mostly the entry's settings are spread first and the form's value, handler and lock are set over
 * them; `TulvMultiUpload` does the reverse. Reports that bring the form nothing new are held back
 * for the single photo and for the lists.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { MediaMultiUpload, type MediaMultiUploadProps } from '@/media/items/MediaMultiUpload';
import { MediaUpload, type MediaUploadProps } from '@/media/items/MediaUpload';
import { MultiUpload, type MultiUploadProps } from '@/media/photo/MultiUpload';
import { Upload, type UploadProps } from '@/media/photo/Upload';
import type { XFormWidgetProps } from '../types';
import { settingsOf } from './widgetBasics';

/**
 * Where names clash the form's props replace the control's, so `value` and `onChange` carry the
 * type of the form's value.
 */
type Adapted<Value, ControlProps> = XFormWidgetProps<Value> & Omit<ControlProps, keyof XFormWidgetProps>;

export function TulvUpload(props: Adapted<string, UploadProps> & { containerStyle?: StyleProp<ViewStyle> }) {
  const { schema, value, onChange, readOnly, disabled } = props;
  const { containerStyle, ...tile } = settingsOf(props);
  return (
    <View style={[styles.box, containerStyle]}>
      <Upload
        {...tile}
        value={value}
        disabled={disabled || readOnly}
        onChange={(id) => {
          // A report that repeats the held id does not reach the form.
          if (id !== value) onChange(id);
        }}
      />
      {schema.placeholder ? <Text style={styles.caption}>{schema.placeholder}</Text> : null}
    </View>
  );
}

/** A control reports its empty list at first display, which must not call up an untouched field's message. */
const reportList =
  ({ value, onChange }: XFormWidgetProps<string[]>) =>
  (ids: string[]) => {
    // With nothing held, [] is dropped. With ['a'] held, [] goes through, because the last file
    // was removed.
    if (ids.length > 0 || value?.length) onChange(ids);
  };

/** A `disabled` in the entry's `props`, even a false one, wins over the form's read-only state. */
export function TulvMultiUpload(props: Adapted<string[], MultiUploadProps>) {
  // An entry without `limit` takes one photo. As `control` is spread last, an `onSourceUrlsChange`
  // in the entry would replace the report to the form.
  const { limit = 1, disabled = props.readOnly, ...control } = settingsOf(props);
  return (
    <MultiUpload
      uploadedValues={props.value || []}
      maximum={limit}
      disabled={disabled}
      onSourceUrlsChange={reportList(props)}
      {...control}
    />
  );
}

/**
 * Null becomes undefined for the control. Unlike in `TulvMultiUpload`, a `disabled` of false
 * cannot open a read-only form.
 */
export function TulvMediaUpload(props: Adapted<string, MediaUploadProps>) {
  const { value, onChange, readOnly, disabled } = props;
  return (
    <MediaUpload
      {...settingsOf(props)}
      value={value ?? undefined}
      onChange={onChange}
      disabled={disabled || readOnly}
    />
  );
}

/**
 * A value that is not a list is shown as no files.
 */
export function TulvMediaMultiUpload(props: Adapted<string[], MediaMultiUploadProps>) {
  const { value, readOnly, disabled } = props;
  return (
    <MediaMultiUpload
      {...settingsOf(props)}
      value={Array.isArray(value) ? value : []}
      onChange={reportList(props)}
      disabled={disabled || readOnly}
    />
  );
}

const styles = StyleSheet.create({
  box: { padding: 10 },
  caption: { marginTop: 4, fontSize: size.minor, color: '#666' },
});
