/*
 * Offers two outside map apps for a station's address. A tap first looks the address up for its
 * coordinates, then passes these, the chosen app and the address to `linkApp`. A failed look-up
 * shows a warning, whereas one that finds no place ends without a message.
 */
import { StyleSheet } from 'react-native';
import { windowHeight } from '@/components/dimensions';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { common } from '@/components/theme';
import { NETWORK_FAILURE } from '@/core/errorMessage';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { linkApp } from '@/core/linkApp';
import { mineTask } from '@/features/tasks/model';
import { recommend } from '@/icons/records';
import { TIMED_OUT, TimeLimitError } from '@/platform/timeLimit';
import { toast } from '@/platform/toast';

/**
 * `closeDrawer` is handed to the drawer alone: choosing an app does not call it.
 */
interface Props {
  address: string;
  isOpen: boolean;
  closeDrawer(): void;
}

/** Plans the drive to a station's address in an outside map app. */
export function RoutePlan({ address, isOpen, closeDrawer }: Props) {
  // The second argument identifies a call by app and address, so the two apps count as different
  // calls.
  const [planIn] = useSingleFlight(
    async (app: 'gaode' | 'baidu') => {
      // The handler returns nothing, so after a failure `answer` is undefined and the steps below
      // fall through without opening an app.
      const answer = await mineTask.getByAddressLocation({ city: '', address }).catch((error: unknown) => {
        toast.warning(error instanceof TimeLimitError ? TIMED_OUT : NETWORK_FAILURE);
      });
      const location = answer?.geocodes?.[0]?.location;
      // The text is longitude first: "121.25,31.22" gives "121.25" and "31.22". Anything but a
      // string gives two undefined values, which the next check stops.
      const [longitude, latitude] = typeof location === 'string' ? location.split(',') : [];
      if (longitude && latitude) await linkApp(longitude, latitude, app, address);
    },
    (app) => [app, address],
  );

  return (
    <NewDrawer isOpen={isOpen} drawerHeight={windowHeight / 4} closeDrawer={closeDrawer}>
      <Touchable aria-label="高德地图" onPress={() => planIn('gaode')} style={[styles.row, common.borderBottom]}>
        <Text>高德地图</Text>
        <Icons xml={recommend} size={42} />
      </Touchable>
      <Touchable aria-label="百度地图" onPress={() => planIn('baidu')} style={styles.row}>
        <Text>百度地图</Text>
      </Touchable>
    </NewDrawer>
  );
}

const styles = StyleSheet.create({
  row: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
