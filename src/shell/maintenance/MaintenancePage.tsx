/*
 * Fills the screen with a picture and writes the start and end of the maintenance window over it.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { formatMaintenanceTime, type MaintenanceWindow } from './maintenanceWindow';

export function MaintenancePage({ start, end }: MaintenanceWindow) {
  return (
    <View style={styles.page}>
      <Image source={require('@/assets/images/system_maintenance_bg.png')} resizeMode="cover" style={styles.picture} />
      <View style={styles.notice}>
        <Text style={styles.line}>{`维护开始时间：【${formatMaintenanceTime(start)}】`}</Text>
        <Text style={styles.line}>{`维护结束时间：【${formatMaintenanceTime(end)}】`}</Text>
      </View>
    </View>
  );
}

/**
 * The picture is positioned absolutely and takes no room, so the notice begins at the top and
 * centres its two lines within the upper 78% of the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  notice: { height: '78%', alignItems: 'center', justifyContent: 'center', gap: 8 },
  line: { fontSize: 14, fontWeight: 'bold', color: '#111111' },
});
