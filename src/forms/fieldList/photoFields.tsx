/*
 * Draws the photo entries of a field list: a bare tile, a tile under a caption, and a multi-photo
 * control under a title line. Each renderer takes its value from the field binding and writes a
 * change back there before an `onValueChange` of the item hears of it. The captioned upload wraps
 * the bare tile, so both store one file id in the same way. The multi-photo control stores a list
 * instead, and is the only one that also calls `report`.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { MultiUpload } from '@/media/photo/MultiUpload';
import { Upload } from '@/media/photo/Upload';
import type { MuilityUploadField, PhotoTileField, SingleUploadField } from '../FormFieldItem';
import type { FieldBinding } from './FieldBinding';
import { PhotoCaption, RequiredMark, TitleNote } from './marks';

export function renderPhotoTile(item: PhotoTileField | SingleUploadField, field: FieldBinding, isLegacy = false) {
  return (
    <Upload
      value={field.value}
      label={!isLegacy && typeof item.label === 'string' ? item.label : undefined}
      labelInBox={item.labelInBox}
      disabled={item.disabled}
      newOptions={item.newOptions}
      uploadNeedMark={item.uploadNeedMark}
      enableUploadControl={item.enableUploadControl}
      uploadSize={item.uploadSize}
      boxSize={item.boxSize}
      boxStyle={item.boxStyle}
      onSourceUrlIdx={(fileId) => item.onSourceUrlIdx?.(fileId ?? '', '')}
      onChange={(fileId, watermark) => {
        field.write(fileId);
        // Both item types share this tile. The check narrows the union: a plain photo tile is
        // written to the field, but nothing here calls an `onValueChange` for it.
        if (item.type === 'singleUpload') item.onValueChange?.(fileId, watermark);
      }}
    />
  );
}

export function renderSingleUpload(item: SingleUploadField, field: FieldBinding) {
  return (
    <View style={styles.block}>
      {item.title ? <PhotoCaption isRequired={Boolean(item.rules?.required)}>{item.title}</PhotoCaption> : null}
      {renderPhotoTile(item, field)}
    </View>
  );
}

function renderListTitle({ title, desc, tips, rules }: MuilityUploadField) {
  // A title that is not a string is returned as it stands, so `desc`, the required mark and `tips`
  // appear only with a string title.
  if (typeof title !== 'string') return title;
  return (
    <View style={styles.titleLine}>
      {desc ? <Text style={styles.title}>{desc}</Text> : null}
      <Text style={styles.title}>
        {title}
        {rules?.required ? <RequiredMark /> : null}
      </Text>
      <TitleNote tips={tips} />
    </View>
  );
}

export function renderMuilityUpload(item: MuilityUploadField, field: FieldBinding) {
  return (
    <View style={styles.block}>
      {renderListTitle(item)}
      <MultiUpload
        uploadedValues={field.value || []}
        maximum={item.limit}
        disabled={item.disabled || field.isView}
        newOptions={item.newOptions}
        onlyCamera={item.onlyCamera}
        immediatelyLaunchCamera={item.immediatelyLaunchCamera}
        singleFileMaxSize={item.singleFileMaxSize}
        uploadNeedMark={item.uploadNeedMark}
        enableUploadControl={item.enableUploadControl}
        uploadSize={item.uploadSize}
        onChange={(fileIds, watermark) => {
          // The control also reports when it first shows. Only a list that has lost its photos becomes the empty text.
          const staysEmpty = Array.isArray(field.value) && field.value.length === 0;
          // With [] held and [] reported, [] is written back and the list stays a list. With ['a']
          // held and [] reported, '' is written, which `field.value || []` turns into [] again for
          // the control.
          field.write(fileIds.length > 0 || staysEmpty ? fileIds : '');
          // The receiver gets the list itself, so it sees [] even where the field now holds ''.
          field.report(fileIds);
          item.onValueChange?.(fileIds, watermark);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 10, gap: 6 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  title: { fontSize: 13, color: color.font.textTips },
});
