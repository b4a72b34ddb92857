/*
 * Shows the PDF of one insurance policy; the whole policy arrives in the route params, so nothing
 * about it is asked for again and only the file is left to load.
 */
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { StoredPdfView } from '@/media/pdf/StoredPdfView';

export default function CarInsuranceDetailsScreen({ route }: ScreenProps<'CarInsuranceDetails'>) {
  return (
    <ScreenRoot title="详情">
      <StoredPdfView fileId={route.params.data.insurancePolicyFiles} style={styles.document} />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ document: { flex: 1, margin: 12, backgroundColor: color.background.blockBg } });
