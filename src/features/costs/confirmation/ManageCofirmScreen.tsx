/*
 * Shows the cost list with sign 2 under a header of its own. The header's back control and the
 * hardware back button both go through leaveList, so the two ways out behave alike; a change to
 * one should be made to the other.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHardwareBackPress } from '@/components/hooks/useHardwareBackPress';
import { AboveBar } from '@/components/kit/AboveBar';
import { HEADER_CONTROL_WIDTH, HeaderBack } from '@/components/standardHeader';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { leaveList } from '../list/listState';
import { ScrollList } from '../list/ScrollList';

export default function ManageCofirmScreen({ navigation }: ScreenProps<'ManageCofirm'>) {
  useHardwareBackPress('hardwareBackPress', () => leaveList(navigation));
  // Set here and not in the route table, which would load the model when the app starts.
  useLayoutEffect(() => {
    // The empty view on the right is as wide as the back control, which keeps the title centred. A
    // layout effect sets both before the screen is painted.
    navigation.setOptions({ headerLeft: () => <ManageCostLeft />, headerRight: () => <View style={styles.balance} /> });
  }, [navigation]);

  return (
    <AboveBar style={styles.page}>
      <ScrollList sign={2} />
    </AboveBar>
  );
}

function ManageCostLeft() {
  const navigation = useAppNavigation();
  return <HeaderBack onPress={() => leaveList(navigation)} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.pageBg },
  balance: { width: HEADER_CONTROL_WIDTH },
});
