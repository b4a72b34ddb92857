/*
 * Shows the reference photos of the upkeep record held in `upKeep`, without letting the user
 * change them. It loads nothing itself, so the record must be in the model before the screen
 * opens.
 */
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { useModel } from '@/core/store/hooks';
import { finishedFileIds } from '@/media/finishedFileIds';
import { MultiUpload } from '@/media/photo/MultiUpload';
import { upKeep } from './model';

export default function ReferencePhotoScreen() {
  const fileIds = useModel(upKeep, (state) => finishedFileIds(state.record.attachInfo?.configAttach));
  return (
    <ScreenRoot pageType="modal" title="保养参考标准">
      <ScrollView contentContainerStyle={styles.page}>
        <MultiUpload disabled uploadedValues={fileIds} maximum={fileIds.length} />
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ page: { padding: 16 } });
