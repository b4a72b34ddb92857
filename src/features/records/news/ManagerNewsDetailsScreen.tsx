/*
 * Shows one piece of news: its text on top and its PDF documents below. Only the id comes with the
 * route, so the content is read here. Until there is data, the empty component takes the place of
 * the text and is given the look-up to show its state.
 */
import { StyleSheet } from 'react-native';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { finishedFileIds } from '@/media/finishedFileIds';
import { StoredPdfView } from '@/media/pdf/StoredPdfView';
import { selectIdNewsManage } from './api';

export default function ManagerNewsDetailsScreen({ route }: ScreenProps<'ManagerNewsDetails'>) {
  const { newsManageId } = route.params;
  const reading = useLookUp(selectIdNewsManage, { newsManageId });
  // Before the news has arrived this is given undefined. The number of ids also decides the
  // layout: with none the text may take the full height, with one or more it is limited.
  const fileIds = finishedFileIds(reading.data?.attachInfo);

  return (
    <ScreenRoot title="详情" containerStyle={styles.body} loading={isPending(reading)}>
      {reading.data ? (
        <ScrollView style={[styles.textArea, fileIds.length > 0 && styles.aboveDocuments]}>
          <Text style={styles.text}>{reading.data.newsContent}</Text>
        </ScrollView>
      ) : (
        <ListEmptyComponent load={reading} />
      )}
      {fileIds.map((fileId) => (
        <StoredPdfView key={fileId} fileId={fileId} style={styles.document} />
      ))}
    </ScreenRoot>
  );
}

/**
 * Each document has `flex: 1`, so two of them share the height left below the text equally.
 */
const styles = StyleSheet.create({
  body: { padding: 12, gap: 12 },
  textArea: { flexGrow: 0 },
  // A long text scrolls rather than leaving the documents no room.
  aboveDocuments: { maxHeight: '40%' },
  text: { marginLeft: 12, fontSize: size.minor, lineHeight: 22, color: color.font.textTips },
  document: { flex: 1, backgroundColor: color.background.blockBg },
});
