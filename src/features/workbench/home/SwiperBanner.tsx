/*
 * Fills the head of the workbench: a fixed drawing for service users, a carousel of the home
 * notice's pictures for the others. The pictures come as file ids from the notification model, and
 * the place of an id in that list picks its label and target from a table. The navigation object
 * is handed down from the page and reaches the target on a press.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { users } from '@/core/models/users';
import type { Navigation } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { StoredImage } from '@/media/StoredImage';
import { settings } from '@/platform/settings';
import { notification } from '../notices/model';
import { Carousel } from './Carousel';
import { serviceBannerPicture } from './serviceBannerPicture';

const HEIGHT = 228;
/**
 * Leaves 12 of the banner's height to its background colour. The page's panel covers the lowest
 * 22, so that strip is not seen.
 */
const PICTURE_HEIGHT = 216;

/** What a picture leads to is fixed by its place in the home notice. */
const TARGETS: { label: string; open: (navigation: Navigation) => void }[] = [
  { label: '廉洁举报', open: (navigation) => navigation.push('FraudReport') },
  { label: '公告', open: (navigation) => navigation.push('NotificationDetail', { module: 'home' }) },
  { label: '应急管理', open: (navigation) => navigation.push('EmergencyManagement') },
  {
    label: '隐患举报',
    // The setting is read on the press, not when the module loads.
    open: (navigation) =>
      navigation.push('DocumentViewPage', { title: '行舟APP隐患举报', source: settings.HAZARD_REPORT_FILE_ID }),
  },
];

export function SwiperBanner({ navigation }: { navigation: Navigation }) {
  const { width } = useWindowDimensions();
  const isService = useModel(users, (state) => state.identity === 'service');
  // Anything but an array, such as a notice without pictures, gives no pages instead of failing in
  // the map below.
  const fileIds = useModel(notification, ({ homeDataSource: { annex } }) => (Array.isArray(annex) ? annex : []));

  // The carousel's key is the number of pictures, so a longer or shorter list mounts it anew at
  // the first page. A picture beyond the fourth has no target: it gets the general label and a
  // press does nothing.
  return (
    <View style={styles.banner}>
      {isService ? (
        <Icons xml={serviceBannerPicture} width={width} height={HEIGHT} preserveAspectRatio="xMidYMid slice" />
      ) : (
        <Carousel key={fileIds.length} width={width} dotsBottom={30}>
          {fileIds.map((fileId, place) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place, and a picture may stand twice
              key={place}
              aria-label={TARGETS[place]?.label ?? '宣传图'}
              activeOpacity={0.9}
              onPress={() => TARGETS[place]?.open(navigation)}
            >
              <StoredImage fileId={fileId} style={{ width, height: PICTURE_HEIGHT }} />
            </Touchable>
          ))}
        </Carousel>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { height: HEIGHT, marginBottom: 8, backgroundColor: '#CEE7FF' },
});
