/*
 * Builds the workbench page: banner, tiles and footer in one scroller, with the driver's strips
 * and risk notice laid over it. The user's identity is first narrowed to one of three audiences,
 * and that choice steers the hooks that load tiles, counters and induction state. The hooks run
 * for every audience, as hooks must, and take the audience or a flag that tells them whether to
 * act. Scrolling feeds back into the page in one way: it decides whether the strip behind the
 * clock is painted.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gird } from '@/components/cards/Gird';
import { useIdentity } from '@/components/hooks/useIdentity';
import { useInsets } from '@/components/hooks/useInsets';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize, size, themeVars } from '@/components/theme';
import { useTimeout } from '@/core/hooks/useTimeout';
import { useUser } from '@/core/hooks/useUser';
import { useMap } from '@/core/location/useMap';
import { users } from '@/core/models/users';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { notification } from '../notices/model';
import { TrainingStrips } from '../strips/HomepageTask';
import { MenuList } from '../tiles/MenuList';
import { IntegrityFooter } from './IntegrityFooter';
import { RiskNotice } from './RiskNotice';
import { SwiperBanner } from './SwiperBanner';
import { useInduction } from './useInduction';
import { usePayNotice } from './usePayNotice';
import { useTiles } from './useTiles';

/** Asks for one position soon after the start, so that a missing permission shows before a clock-in needs it. */
function useFirstPosition() {
  const { getCurrentLocationPromise } = useMap('position');
  // The location hook reports its own failures.
  useTimeout(() => getCurrentLocationPromise().catch(() => undefined), 200);
}

/** The workbench: a driver's middle tab, and the whole of a service user's home. */
export default function HomeScreen() {
  const navigation = useAppNavigation();
  const user = useUser();
  const { top, bottom } = useInsets();
  // Held in a ref because the scroll handler alone reads it, so a new layout needs no render.
  const panelTop = useRef(0);
  // Turns true once the panel's top edge has passed the lower edge of the top inset. With the
  // panel at 206 and an inset of 44, that is at any offset above 162.
  const [isUnderClock, setUnderClock] = useState(false);
  const isDriver = useModel(users, (state) => state.identity === 'driver');
  const { isExternalDriver, identity } = useIdentity();
  // Worked out for a service user too, but the next line then drops it: external or internal
  // matters for drivers alone.
  const driverKind = isExternalDriver ? 'externalDriver' : 'internalDriver';
  const audience = isDriver ? driverKind : 'service';

  // External drivers and service users pass false here, so their exam result and notice are not
  // fetched by this hook.
  const { noticeShown, notifyId, goToSign } = useInduction(audience === 'internalDriver', identity?.name);
  const { tiles, gridPress } = useTiles(audience);
  // Runs on mount and again if the identity turns into a driver's. The banner reads its pictures
  // from the same notification model.
  useEffect(() => {
    if (isDriver) void notification.getQueryModule({ module: '首页', hasModal: false });
  }, [isDriver]);
  useFirstPosition();
  usePayNotice(isDriver);

  // Later siblings lie over earlier ones, so the clock strip, the training strips and the notice
  // stay in place while the page scrolls beneath them. The notice comes last, above the rest.
  return (
    <View style={styles.page}>
      {/* A driver's tab bar keeps the system bar off the page. */}
      <ScrollView
        contentContainerStyle={isDriver ? null : { paddingBottom: bottom }}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setUnderClock(nativeEvent.contentOffset.y > panelTop.current - top)}
      >
        <SwiperBanner navigation={navigation} />
        <View
          onLayout={({ nativeEvent }) => {
            // Measured inside the scrolled content, so it can be compared directly with the scroll
            // offset.
            panelTop.current = nativeEvent.layout.y;
          }}
          style={styles.panel}
        >
          {!isDriver && user?.userName && user.siteName ? (
            <TouchableOpacityEm
              aria-label="用户中心"
              onPress={() => navigation.push('UserCenter')}
              style={styles.userRow}
            >
              <Text style={styles.userName}>{user.userName}</Text>
              <Text numberOfLines={1} style={styles.siteName}>
                {user.siteName}
              </Text>
              <Glyph name="right" size={14} color={themeVars.gray} />
            </TouchableOpacityEm>
          ) : null}
          <Text role="heading" style={styles.heading}>
            工作台
          </Text>
          {isDriver ? <Gird data={tiles} onPress={gridPress} /> : <MenuList data={tiles} onPress={gridPress} />}
        </View>
        <IntegrityFooter onReport={() => navigation.push('TipOff')} />
      </ScrollView>
      {/* The banner may lie beneath the clock, but not the texts that follow it. */}
      {isUnderClock ? <View style={[styles.clock, { height: top }]} /> : null}
      {isDriver ? <TrainingStrips /> : null}
      {isDriver && noticeShown ? <RiskNotice fileId={notifyId} onSign={goToSign} /> : null}
    </View>
  );
}

/**
 * The panel's margin of -30 against the banner's bottom margin of 8 draws it 22 over the banner's
 * foot. The carousel's dots stand 30 above that foot and so stay 8 clear of the panel. A change to
 * one of these numbers has to be checked against the others.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.pageBg },
  clock: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: color.background.pageBg },
  panel: {
    marginTop: -30,
    paddingHorizontal: size.standardPaddingHorizontal,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: color.background.pageBg,
  },
  userRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 16,
    padding: 16,
    borderRadius: 10,
    backgroundColor: color.background.blockBg,
  },
  userName: { fontSize: size.main, fontWeight: size.midWeight },
  siteName: { flex: 1, fontSize: size.tips, color: themeVars.gray },
  heading: { marginVertical: 14, fontSize: fontSize.big, fontWeight: size.midWeight },
});
