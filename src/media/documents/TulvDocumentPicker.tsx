import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize, size } from '@/components/theme';
import { useLatest } from '@/core/hooks/useLatest';
import { pickAndUploadDocument } from './pickAndUploadDocument';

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
  const latestOnChange = useLatest(onChange);
  const [uploads, setUploads] = useState(0);
  const [label, setLabel] = useState(value);
  useEffect(() => setLabel(value), [value]);

  async function pick() {
    const outcome = await pickAndUploadDocument({
      kinds,
      limitMb,
      tooLargeText: `上传文件不能超过${limitMb}M`,
      onStart: () => setUploads((count) => count + 1),
    });
    if (outcome.kind === 'notStarted') return;
    setUploads((count) => count - 1);
    if (outcome.kind === 'failed') return;
    setLabel(outcome.name);
    latestOnChange.current?.(outcome.id);
  }

  const text = label || `选择文件（${limitMb}M以内）`;
  return (
    <TouchableOpacityEm aria-label={text} onPress={pick} style={styles.box}>
      {uploads > 0 ? (
        <ActivityIndicator size="small" color={color.navy} />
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
  text: { fontSize: fontSize.minor },
});
