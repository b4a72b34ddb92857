/*
 * Shows one tip-off, read only, in a modal page. The id from the route goes through the tipOff
 * model's lookup, which also stores the record in the model's shared detail. The screen itself
 * draws from the answer that useLookUp hands back, not from that shared state.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { common } from '@/components/theme';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { NewMultiUpload } from '@/media/photo/NewMultiUpload';
import { tipOff } from './model';

export default function TipOffDetailScreen({ route }: ScreenProps<'TipOffDetail'>) {
  const { reportId } = route.params;
  const reading = useLookUp(tipOff.fetchCharacterReportDetailById, { reportId });
  const detail = reading.data;
  // A missing list or the empty text hides the photo section. An empty array is truthy, so it
  // would still show the section's title.
  const photos = detail?.evidenceInfo?.annexList;

  // Without a detail, the empty component receives the whole reading. The three text rows appear
  // even when their values are missing.
  return (
    <ScreenRoot pageType="modal" loading={isPending(reading)}>
      {detail ? (
        <ScrollView contentContainerStyle={styles.content}>
          {[
            ['举报对象', detail.reportObject],
            ['举报内容', detail.reportContent],
            ['举报类型', detail.reportType?.value],
          ].map(([label, value]) => (
            <Fragment key={label}>
              <Text style={common.formTitle}>{label}</Text>
              <Text style={common.formContent}>{value}</Text>
            </Fragment>
          ))}
          {photos ? (
            <>
              <Text style={[common.formTitle, styles.photosTitle]}>证据照片</Text>
              <NewMultiUpload disabled value={photos} />
            </>
          ) : null}
        </ScrollView>
      ) : (
        <ListEmptyComponent load={reading} />
      )}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 }, photosTitle: { marginBottom: 11 } });
