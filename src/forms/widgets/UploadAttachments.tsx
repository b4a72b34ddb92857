/*
 * Holds a single attachment and shows one of four faces: busy, failed, stored or empty. Picking,
 * uploading and retrying belong to `useDocumentUpload`, and the field reports to its parent only
 * when a file is stored. What is shown as stored comes from `value` alone, so the parent has to
 * pass the new attachment back.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useUploadHold } from '@/core/send/UploadBoundary';
import { useDocumentUpload } from '@/media/documents/useDocumentUpload';
import { BYTES_PER_MB } from '@/media/fileKinds';
import { RetryFace } from '@/media/tiles/RetryFace';
import { alert } from '@/platform/alert';
import { IndeterminateBar } from './IndeterminateBar';

export interface Attachment {
  id: string;
  name: string;
}

/** The field writes an `Attachment`; a stored record may also bring a bare file id, or the name as `fileName`. */
export type AttachmentValue = string | { id?: string | null; name?: string | null; fileName?: string | null } | null;

/**
 * Brings each stored form to one shape with no nulls: "f1" gives the id "f1" and an empty name,
 * and `{ id: 'f1', fileName: 'a.mp3' }` gives the name "a.mp3". An empty `name` also falls through
 * to `fileName`.
 */
export function getAttachmentInfo(value: AttachmentValue | undefined): Attachment {
  if (!value) return { id: '', name: '' };
  if (typeof value !== 'object') return { id: value, name: '' };
  return { id: value.id ?? '', name: value.name || value.fileName || '' };
}

interface UploadAttachmentsProps {
  value?: AttachmentValue;
  onChange?: (attachment: Attachment) => void;
  /** In megabytes. */
  maxSize?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * From this size on, a running upload shows the sliding bar instead of the spinner.
 */
const SMALL_FILE_BYTES = 5 * BYTES_PER_MB;

/** One picture, recording or video from the phone's documents, uploaded as soon as it is picked. */
export function UploadAttachments({ value, onChange, maxSize = 30, disabled, style }: UploadAttachmentsProps) {
  const { id, name } = getAttachmentInfo(value);
  const { unfinished, isPicking, pick, giveUp, stop, retry, discard } = useDocumentUpload({
    kinds: ['image', 'audio', 'video'],
    limitMb: maxSize,
    tooLargeText: `上传文件不能超过${maxSize}MB`,
    onStored: (attachment) => onChange?.(attachment),
  });
  // Picking counts as busy too, so the hold below covers the time before there is an upload. A
  // failed upload is unfinished but not busy, and so passes no hold.
  const isBusy = isPicking || unfinished?.status === 'running';
  useUploadHold(isBusy ? 'running' : undefined, 'file');

  // Asking first matters because a new pick uploads at once. The old attachment is not touched
  // here: it stays in `value` until a new file is stored.
  const askToReplace = () =>
    alert({
      title: '提示',
      message: '您需要重新选择上传的附件吗？',
      cancelable: true,
      buttons: [
        { text: '取消', style: 'cancel' },
        { text: '是的', onPress: pick },
      ],
    });

  // The order of the checks matters. An upload in progress or a failed one must hide the stored
  // attachment, which is still in `value` during a replacement and shows again once the failed
  // file is discarded.
  const renderFace = () => {
    if (isBusy) {
      // While the picker is open there may be no file to measure yet, which counts as small. A
      // file of exactly 5 MB is not small.
      const isSmall = !unfinished || unfinished.input.size < SMALL_FILE_BYTES;
      return (
        <Pressable
          role="button"
          aria-label="点击停止"
          style={[styles.face, styles.dimmed]}
          onPress={isPicking ? giveUp : stop}
        >
          <View aria-label="上传中">
            {isSmall ? <ActivityIndicator size="large" color="#fff" /> : <IndeterminateBar width={200} />}
          </View>
          <Text style={styles.stop}>点击停止</Text>
        </Pressable>
      );
    }
    if (unfinished) return <RetryFace subject="file" onRetry={retry} onDelete={discard} />;
    // Either part is enough: a bare file id has no name and shows the general text instead.
    if (id || name) {
      return (
        <Pressable
          role="button"
          aria-label="重新选择文件"
          disabled={disabled}
          style={styles.face}
          onPress={askToReplace}
        >
          <Text>上传成功</Text>
          <Text numberOfLines={2} style={styles.name}>
            {name || '已上传附件'}
          </Text>
          {disabled ? null : <Text style={styles.hint}>点击重新选择文件</Text>}
        </Pressable>
      );
    }
    return (
      <Pressable
        role="button"
        aria-label="选择文件"
        disabled={disabled}
        style={[styles.face, disabled && styles.locked]}
        onPress={pick}
      >
        <Text style={styles.plus}>+</Text>
        <Text>选择文件</Text>
        <Text style={styles.hint}>{`最多一个，单文件大小不超过${maxSize}MB`}</Text>
      </Pressable>
    );
  };

  return <View style={[styles.box, style]}>{renderFace()}</View>;
}

const styles = StyleSheet.create({
  box: {
    height: 120,
    marginVertical: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.border.split,
    backgroundColor: color.background.pageBg,
  },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 8 },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.2)' },
  stop: { fontSize: size.tips },
  locked: { opacity: 0.4 },
  plus: { fontSize: size.H1, lineHeight: size.H1, color: color.font.textTips },
  name: { fontSize: size.minor, color: color.font.textLink, textAlign: 'center' },
  hint: { fontSize: size.tips, color: color.font.textTips, textAlign: 'center' },
});
