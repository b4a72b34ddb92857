/*
 * Shows a centred column of buttons, one for each entry of a map from label to handler. Three
 * handlers open a handover screen and pass the handover type along as a route parameter, while the
 * fourth only shows an alert.
 */
import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { Button } from '@/components/kit/Button';
import { ScreenRoot } from '@/components/ScreenRoot';
import { showAlert } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation/types';
import { RecordsLink } from './RecordsLink';

export default function EntryScreen({ navigation }: ScreenProps<'VehicleHandover'>) {
  // Object.entries keeps the order written here, so this is also the order of the buttons. Each
  // label doubles as the React key.
  const ways = {
    常山提车交接: () => navigation.navigate('RedavozurCarHandover', { handoverType: 'PICK_CAR' }),
    司机离职交接: () => navigation.navigate('DimissionCarHandover', { handoverType: 'QUIT' }),
    司机变更交接: () => navigation.navigate('CarHandover', { handoverType: 'CHANGE' }),
    车辆临时交接: () => showAlert('功能暂未开放'),
  };
  return (
    <ScreenRoot title="车辆交接" headerRight={<RecordsLink />}>
      <View style={styles.ways}>
        {Object.entries(ways).map(([label, open]) => (
          <Button key={label} type="primary" bordered={false} style={styles.way} onPress={open}>
            {label}
          </Button>
        ))}
      </View>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  ways: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 28, paddingBottom: 80 },
  way: { width: windowWidth / 2, height: 52 },
});
