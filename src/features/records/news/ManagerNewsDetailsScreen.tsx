import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { StoredPdfView } from '@/media/pdf/StoredPdfView';
import { managerNews } from './model';

export default function ManagerNewsDetailsScreen({ route }: ScreenProps<'ManagerNewsDetails'>) {
  const { newsManageId } = route.params;
  const newsContent = useModel(managerNews, (state) => state.newsContent);
  const fileIds = useModel(managerNews, (state) => state.pdfUrlList);

  useEffect(() => {
    void managerNews.selectIdNewsManage({ newsManageId });
    return () => managerNews.resetState('pdfUrlList', 'newsContent');
  }, [newsManageId]);

  return (
    <ScreenRoot title="详情" containerStyle={styles.body}>
      <ScrollView style={[styles.textArea, fileIds.length > 0 && styles.aboveDocuments]}>
        <Text style={styles.text}>{newsContent}</Text>
      </ScrollView>
      {fileIds.map((fileId) => (
        <StoredPdfView key={fileId} fileId={fileId} style={styles.document} />
      ))}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  body: { padding: 12, gap: 12 },
  textArea: { flexGrow: 0 },
  // A long text scrolls rather than leaving the documents no room.
  aboveDocuments: { maxHeight: '40%' },
  text: { marginLeft: 12, fontSize: size.minor, lineHeight: 22, color: color.font.textTips },
  document: { flex: 1, backgroundColor: color.background.blockBg },
});
