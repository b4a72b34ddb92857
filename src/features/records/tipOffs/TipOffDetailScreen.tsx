import { Fragment, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { common } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { NewMultiUpload } from '@/media/photo/NewMultiUpload';
import { tipOff } from './model';

export default function TipOffDetailScreen({ route }: ScreenProps<'TipOffDetail'>) {
  const { reportId } = route.params;
  const detail = useModel(tipOff, (state) => state.detail);
  const loading = useLoading(tipOff, 'fetchCharacterReportDetailById');
  const photos = detail.evidenceInfo?.annexList;

  useEffect(() => {
    void tipOff.fetchCharacterReportDetailById({ reportId });
  }, [reportId]);

  return (
    <ScreenRoot pageType="modal" loading={loading}>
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
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 }, photosTitle: { marginBottom: 11 } });
