/*
 * Shows the error report modal as a page of its own: the route names the order and its section,
 * the modal stays visible as long as the page is mounted, and its request to toggle becomes a step
 * back.
 */
import { StyleSheet } from 'react-native';
import { ScreenRoot } from '@/components/ScreenRoot';
import { color } from '@/components/theme';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { NaviErrorReportModal } from '../shared/NaviErrorReportModal';

export default function NaviErrorReportScreen({ navigation, route }: ScreenProps<'NaviErrorReportScreen'>) {
  const { orderId, orderSectionId } = route.params;
  return (
    <ScreenRoot noHeader containerStyle={styles.page}>
      <NaviErrorReportModal
        visible
        orderId={orderId}
        orderSectionId={orderSectionId}
        toggleVisible={() => smartGoBack(navigation)}
      />
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: color.background.blockBg } });
