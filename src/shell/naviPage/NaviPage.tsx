/*
 * Draws a running navigation from the session and state given as props: the leg, the route choice
 * or the route in use, the voice setting and a bar of actions. The one thing it keeps itself is
 * whether the menu is open. Presses go out through `ownNavi`, `chooseRoute` and `emitNaviEvent`,
 * and the page changes when new props come in, so the mute label follows the state and not the
 * press.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { onBackKey } from '@/platform/backKey';
import { chooseRoute, emitNaviEvent, type NaviSession, type OwnNaviState, ownNavi } from '@/platform/navi/ownNavi';
import { LegCard } from './LegCard';
import { MoreMenu } from './MoreMenu';

/**
 * Shared by both kinds of button: `disabled` is read by the bar's buttons, `detail` by the route
 * buttons.
 */
interface ButtonProps {
  label: string;
  detail?: string;
  disabled?: boolean;
  onPress(): void;
}

function BarButton({ label, disabled, onPress }: ButtonProps) {
  return (
    <Touchable aria-label={label} disabled={disabled} onPress={onPress} style={styles.barButton}>
      <Text style={styles.barLabel}>{label}</Text>
    </Touchable>
  );
}

/**
 * An empty or missing `detail` draws no second line.
 */
function RouteButton({ label, detail, onPress }: ButtonProps) {
  return (
    <Touchable aria-label={label} onPress={onPress} style={styles.route}>
      <Text style={styles.routeName}>{label}</Text>
      {detail ? <Text style={styles.routeDetail}>{detail}</Text> : null}
    </Touchable>
  );
}

/** Our own navigation page. It has no map and gives no guidance; everything else of a running leg works on it. */
export default function NaviPage({ session, ...state }: OwnNaviState & { session: NaviSession }) {
  const { options, mpids, followed } = session;
  // The order of the ids carries the meaning: the first is the standard route, the second the
  // alternative. With ids a and b, following b shows 备选路线, as does any followed id other than a.
  const [standard = '', alternative = ''] = mpids;
  const { top, bottom } = useInsets();
  const [menuOpen, setMenuOpen] = useState(false);

  // The key is handled from the top layer down. While pages are open it returns false and leaves
  // the key alone; next it closes the menu, and only then does it leave the navigation. With the
  // menu open, the first press closes it and the second exits.
  const goBack = useEvent(() => {
    if (state.pages.length > 0) return false;
    if (menuOpen) setMenuOpen(false);
    else ownNavi.exitCurrentNavi();
    return true;
  });
  // Removed on unmount, or the back key would go on ending the navigation from other screens.
  useEffect(() => {
    const backKey = onBackKey(goBack);
    return () => backKey.remove();
  }, [goBack]);

  // Matters only while the voice is not muted. When it is both muted and paused, the page says
  // 已静音.
  const voice = state.voicePaused ? '已暂停' : '已开启';

  // The prompt's colours fall back through `||`, so an empty string gets the default too. The
  // route buttons give way to a status line once `followed` is set. The menu's context spreads
  // `jamEvidence` last, so its current fields replace those of the same name from the start of the
  // navigation; the other way round, the jam entry would be judged by old values.
  return (
    <View testID="navi-page" style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <StatusBar barStyle="light-content" />
      {options.content ? (
        <Text
          style={[
            styles.prompt,
            { backgroundColor: options.backColor || '#FFF3D6', color: options.textColor || '#8A5A00' },
          ]}
        >
          {options.content}
        </Text>
      ) : null}
      <ScrollView contentContainerStyle={styles.content}>
        <LegCard options={options} />
        {followed ? (
          <Text style={styles.status}>{`正在按${followed === standard ? '标准路线' : '备选路线'}行驶`}</Text>
        ) : (
          <>
            <Text role="heading" style={styles.status}>
              请选择路线
            </Text>
            <RouteButton label="标准路线" onPress={() => chooseRoute(standard)} />
            <RouteButton label="备选路线" detail={options.expandDesc} onPress={() => chooseRoute(alternative)} />
          </>
        )}
        <Text style={styles.note}>本页不提供逐向导航指引，请按道路标志行驶</Text>
        <Text style={styles.note}>{`导航语音${state.voiceMuted ? '已静音' : voice}`}</Text>
      </ScrollView>
      <View style={styles.bar}>
        <BarButton label="退出导航" onPress={ownNavi.exitCurrentNavi} />
        <BarButton
          label={state.voiceMuted ? '取消静音' : '静音'}
          onPress={() => ownNavi.setVoiceMuted(!state.voiceMuted)}
        />
        <BarButton
          label="在途服务"
          disabled={!state.popupReady}
          onPress={() => emitNaviEvent('showPopup', undefined)}
        />
        <BarButton label="更多" onPress={() => setMenuOpen(true)} />
      </View>
      <MoreMenu
        isOpen={menuOpen}
        context={{ ...options.overlayContext, ...state.jamEvidence }}
        onClose={() => setMenuOpen(false)}
      />
    </View>
  );
}

const DIM = 'rgba(255,255,255,0.7)';

/**
 * The four bar buttons share the width equally through `flex: 1`, whatever the length of their
 * labels.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#1B2440' },
  prompt: { paddingHorizontal: 16, paddingVertical: 10, fontSize: size.minor },
  content: { padding: 16, gap: 12 },
  status: { marginTop: 12, textAlign: 'center', fontSize: size.H3, fontWeight: 'bold', color: color.font.textInBg },
  note: { textAlign: 'center', fontSize: size.minor, color: DIM },
  route: { padding: 16, gap: 4, borderRadius: 8, backgroundColor: color.background.formBg },
  routeName: { fontWeight: 'bold', color: color.font.textInBg },
  routeDetail: { fontSize: size.minor, color: DIM },
  bar: { flexDirection: 'row', padding: 12, gap: 8 },
  barButton: { flex: 1, height: 52, justifyContent: 'center', borderRadius: 8, backgroundColor: '#303C63' },
  barLabel: { textAlign: 'center', fontSize: size.minor, color: color.font.textInBg },
});
