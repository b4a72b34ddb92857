/*
 * Shows the state of one document upload as a single field and passes the stored file's id to the
 * caller. The variant sets the accepted kinds, the size limit and the texts that mention it.
 * `useDocumentUpload` does the picking and uploading; this component chooses a face from what the
 * hook returns.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize, size } from '@/components/theme';
import { RetryFace } from '../tiles/RetryFace';
import { UploadingFace } from '../tiles/UploadingFace';
import { useDocumentUpload } from './useDocumentUpload';

const VARIANTS = {
  anyMedia: { kinds: ['image', 'video', 'audio'], limitMb: 20 },
  recording: { kinds: ['video', 'audio'], limitMb: 30 },
} as const;

interface Props {
  value?: string | null;
  onChange?: (fileId: string) => void;
  variant?: keyof typeof VARIANTS;
}

/** A one-line field that uploads one file from the phone's documents; its value is the file id. */
export function TulvDocumentPicker({ value, onChange, variant = 'anyMedia' }: Props) {
  const { kinds, limitMb } = VARIANTS[variant];
  const [label, setLabel] = useState(value);
  useEffect(() => setLabel(value), [value]);

  const { unfinished, isPicking, pick, giveUp, retry, discard } = useDocumentUpload({
    kinds,
    limitMb,
    tooLargeText: `上传文件不能超过${limitMb}M`,
    // The two parts of the result go separate ways: the name is for the user to read, the id is
    // what the form keeps.
    onStored({ id, name }) {
      setLabel(name);
      onChange?.(id);
    },
  });

  // Checked first, so a failed upload takes the place of the field until the user retries or
  // deletes it.
  if (unfinished?.status === 'failed') {
    return (
      <View style={styles.failed}>
        <RetryFace subject="file" onRetry={retry} onDelete={discard} />
      </View>
    );
  }

  // Covers the time before an upload exists, so stopping here gives up the pick and not a request.
  if (isPicking) {
    return (
      <View style={styles.box}>
        <UploadingFace subject="file" onStop={giveUp} />
      </View>
    );
  }

  // An empty label counts as none and gives the prompt, such as `选择文件（20M以内）`. During an upload
  // the text still names the button for screen readers, although the uploading face is drawn in
  // its place.
  const text = label || `选择文件（${limitMb}M以内）`;
  return (
    <TouchableOpacityEm aria-label={text} onPress={pick} style={styles.box}>
      {unfinished ? (
        <UploadingFace subject="file" />
      ) : (
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      )}
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    height: 40,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: size.hairlineWidth,
    borderColor: color.border.split,
    borderRadius: 2,
  },
  failed: { width: '100%', height: 56, marginVertical: 6 },
  text: { fontSize: fontSize.minor },
});
