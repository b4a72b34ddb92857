/*
 * Shows the attendance tabs with a statistics drawer over them. The model's drawVisible decides
 * whether the drawer is open, and this screen only ever sets it to false.
 */
import { View } from 'react-native';
import { NewDrawer } from '@/components/NewDrawer';
import { flexStyles } from '@/components/theme';
import { useLoading, useModel } from '@/core/store/hooks';
import { driverAttendance } from './model';
import { TopTab } from './page/TopTab';
import { StatisticsDrawer } from './statistics/StatisticsDrawer';

/**
 * Needs nothing from a render, so the drawer and its content share this one function.
 */
const closeDrawer = () => driverAttendance.update({ drawVisible: false });

export default function DriverAttendanceScreen() {
  const drawVisible = useModel(driverAttendance, (state) => state.drawVisible);
  const loading = useLoading(driverAttendance, 'selectAttendanceDetailList');
  return (
    <View style={flexStyles.flex1}>
      <TopTab />
      <NewDrawer isOpen={drawVisible} placement="bottom" drawerHeight="95%" loading={loading} closeDrawer={closeDrawer}>
        <StatisticsDrawer onClose={closeDrawer} />
      </NewDrawer>
    </View>
  );
}
