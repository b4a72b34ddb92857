/*
 * Builds the driver's account tab: person, tiles, map theme and legal footer scroll over a fixed
 * background picture. Theme, account actions and update check live in hooks, and this screen joins
 * them to the parts that show them. The stored theme gates the page: until it is known, a spinner
 * stands in for the column. Presses on tiles pass through one function, which keeps the account
 * actions here and sends the rest to the shared tile opener.
 */
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { ControlledFirUpdate } from '@/components/ControlledFirUpdate';
import { Gird } from '@/components/cards/Gird';
import { useInsets } from '@/components/hooks/useInsets';
import { Icons } from '@/components/Icons';
import { Badge } from '@/components/kit/Badge';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, size } from '@/components/theme';
import { useUser } from '@/core/hooks/useUser';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { userBgSvg } from '@/icons/userCentre';
import { settings } from '@/platform/settings';
import { openLink } from '../openLink';
import { TrainingStrips } from '../strips/HomepageTask';
import type { GridItem } from '../tiles/GridItem';
import { openTile } from '../tiles/openTile';
import { getDriverMineAuths } from '../tiles/tileTables';
import { MapThemeCard } from './MapThemeCard';
import { avatarPicture } from './pictures';
import { useAccountActions } from './useAccountActions';
import { useMapTheme } from './useMapTheme';
import { useUpdateCheck } from './useUpdateCheck';

/** The driver's "我的" tab. */
export default function UserScreen() {
  const navigation = useAppNavigation();
  const insets = useInsets();
  const user = useUser();
  // Undefined until the theme has been read. Drawing the card before that would show a choice that
  // might not be the driver's.
  const [theme, setTheme] = useMapTheme();
  const { refreshPermissions, signOut, version } = useAccountActions();
  // `hasUpdate` puts the dot on the update button, `checkNow` answers a press on it, and `prompt`
  // holds the props of the update dialog at the end of the page.
  const { hasUpdate, prompt, checkNow } = useUpdateCheck();

  // Two tiles stand for actions and have no screen to open. The strings must match the `url`
  // values of the tile table letter for letter, odd spelling included: a tile that matches neither
  // goes to the opener.
  function press(tile: GridItem) {
    if (tile.url === 'RefreshPremission') refreshPermissions();
    else if (tile.url === 'Logout') void signOut();
    else openTile(navigation, tile);
  }

  // The background comes first and is placed absolutely, so the column scrolls over it while it
  // stays put. The scroller starts below the top inset, which keeps its content from sliding under
  // the clock. The training strips wait for the theme like the column does, but the update dialog
  // does not, so it can show while the spinner is still turning.
  return (
    <View style={styles.page}>
      <Icons xml={userBgSvg} width="100%" height={230} preserveAspectRatio="none" style={styles.banner} />
      {theme === undefined ? (
        <ActivityIndicator size="large" color={color.navy} style={common.flex1} />
      ) : (
        <ScrollView style={{ marginTop: insets.top }} contentContainerStyle={styles.column}>
          <View style={styles.userRow}>
            <View style={styles.avatar}>
              <Icons xml={avatarPicture} size={56} />
            </View>
            <View style={common.flex1}>
              <Text style={styles.name}>{user?.userName}</Text>
              {user?.loginName ? <Text style={styles.number}>{`工号：${user.loginName}`}</Text> : null}
            </View>
            <TouchableOpacityEm aria-label="获取最新版" onPress={checkNow} style={styles.update}>
              <Text style={styles.updateLabel}>获取最新版</Text>
              {hasUpdate ? (
                <View testID="update-dot" style={styles.dot}>
                  <Badge />
                </View>
              ) : null}
            </TouchableOpacityEm>
          </View>
          <Gird data={getDriverMineAuths(user)} onPress={press} />
          <Text role="heading" style={styles.section}>
            导航主题
          </Text>
          <MapThemeCard theme={theme} onChange={setTheme} />
          <View style={styles.footer}>
            <Text style={styles.small}>{`APP版本：V${version}`}</Text>
            <TouchableOpacityEm role="link" onPress={() => openLink(settings.ICP_REGISTRY_PAGE)} style={styles.filing}>
              <Text style={styles.small}>{`ICP备案号：${settings.ICP_FILING_NUMBER}`}</Text>
              <Glyph name="right" size={12} color={color.font.textTips} />
            </TouchableOpacityEm>
            <Text style={styles.small}>{settings.OWNERSHIP_NOTICE}</Text>
          </View>
        </ScrollView>
      )}
      {theme === undefined ? null : <TrainingStrips />}
      <ControlledFirUpdate {...prompt} />
    </View>
  );
}

/**
 * The avatar picture is 56 wide and its border adds 2 on either side. That makes 60, so a radius
 * of 30 gives a full circle: a new picture size needs a new radius. The dot is placed in the
 * corner of the update button and takes no room from its label.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.pageBg },
  banner: { position: 'absolute', top: 0, left: 0 },
  column: { paddingHorizontal: size.standardPaddingHorizontal },
  userRow: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 28, paddingBottom: 20 },
  avatar: { borderRadius: 30, borderWidth: 2, borderColor: color.icon.light, overflow: 'hidden' },
  name: { fontSize: size.H3, fontWeight: size.midWeight },
  number: { marginTop: 4, fontSize: size.minor, color: color.font.textTips },
  update: { paddingHorizontal: 12, paddingVertical: 7, borderRadius: 16, backgroundColor: color.background.blockBg },
  updateLabel: { fontSize: size.tips, color: color.theme },
  dot: { position: 'absolute', top: 0, right: 0 },
  section: { marginTop: 18, marginBottom: 10, fontSize: size.main, fontWeight: size.midWeight },
  footer: { alignItems: 'center', gap: 6, paddingVertical: 20 },
  filing: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  small: { fontSize: size.tips, color: color.font.textTips, textAlign: 'center' },
});
