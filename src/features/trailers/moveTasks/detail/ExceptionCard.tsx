/*
 * Shows the exception reported for a task, with its summary, time and photos, for reading only.
 */
import { View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { clockIconSvg } from '@/icons/trailerMoves';
import { MediaMultiUpload } from '@/media/items/MediaMultiUpload';
import { look } from '../look';
import { exceptionSummary } from '../rules';
import { ToneBadge } from '../TaskSummary';
import type { MoveTrailerTaskRecord } from '../types';

export function ExceptionCard({ task }: { task: MoveTrailerTaskRecord }) {
  // The summary decides whether there is a card: without one nothing is shown, even if the task
  // has photos.
  const summary = exceptionSummary(task);
  const photos = task.exceptionImage;
  if (!summary) return null;
  // Characters 11 to 15 of a time written as 'YYYY-MM-DD HH:mm:ss' are its 'HH:mm'. A missing or
  // too short time gives '--'. The upload widget is disabled and its limit equals the number of
  // photos.
  return (
    <View testID="exception-card" style={look.card}>
      <Text role="heading" style={look.heading}>
        异常反馈
      </Text>
      <View style={look.line}>
        <ToneBadge tone="red" text={summary} />
        <Icons xml={clockIconSvg} size={20} />
        <Text style={look.minor}>{task.exceptionTime?.slice(11, 16) || '--'}</Text>
      </View>
      {photos?.length ? <MediaMultiUpload disabled mediaType="image" value={photos} maxCount={photos.length} /> : null}
    </View>
  );
}
