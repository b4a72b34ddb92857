/*
 * Covers a tile with a spinner while its file is being picked or sent, and offers a stop if the
 * parent can carry one out.
 */
import { ActivityIndicator, View } from 'react-native';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import { useUploadHold } from '@/core/send/UploadBoundary';
import type { UnfinishedUpload } from '@/core/send/UploadScope';
import { tileStyles } from './tileStyles';

interface Props {
  subject?: UnfinishedUpload['subject'];
  onStop?: () => void;
}

/** Holds back the form that it is drawn in. */
export function UploadingFace({ subject = 'photo', onStop }: Props) {
  useUploadHold('running', subject);
  const spinner = <ActivityIndicator size="small" color={color.navy} aria-label="上传中" />;
  // Without a handler the face is a plain view with no caption, so nothing suggests that a press
  // would stop the upload.
  if (!onStop) return <View style={tileStyles.face}>{spinner}</View>;
  return (
    <TouchableOpacityEm aria-label="点击停止" onPress={() => onStop()} style={tileStyles.face}>
      {spinner}
      <Text style={tileStyles.caption}>点击停止</Text>
    </TouchableOpacityEm>
  );
}
