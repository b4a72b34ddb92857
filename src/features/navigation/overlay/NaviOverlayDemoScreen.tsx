/*
 * Shows the route's parameters as indented JSON in a card at the bottom of the screen, with a
 * button that goes back. It keeps no state and changes none, so what it prints is just what the
 * caller passed; absent parameters print as {}.
 */
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';

/**
 * Also the base to which the bottom inset is added, so the two uses must stay the same number.
 */
const PADDING = 20;

/** For developers: shows what the navigation page opened it with. */
export default function NaviOverlayDemoScreen({ navigation, route }: ScreenProps<'NaviOverlayDemo'>) {
  // The inset keeps the button clear of the system's bottom area: with an inset of 34 the bottom
  // padding is 20 + 34 = 54, while the other sides keep 20.
  const { bottom } = useInsets();
  return (
    <View style={styles.screen}>
      <View style={[styles.card, { paddingBottom: PADDING + bottom }]}>
        <Text role="heading" style={styles.title}>
          Navi Overlay Demo
        </Text>
        <Text style={styles.note}>应用的独立承载页面已打开</Text>
        <Text style={styles.params}>{JSON.stringify(route.params ?? {}, null, 2)}</Text>
        <QelButton onPress={() => smartGoBack(navigation)}>关闭并返回导航</QelButton>
      </View>
    </View>
  );
}

/**
 * `flex-end` is what pushes the card to the bottom edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  card: {
    padding: PADDING,
    gap: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.background.blockBg,
  },
  title: { fontSize: size.H3, fontWeight: 'bold' },
  note: { fontSize: size.minor, color: color.font.textTips },
  params: { padding: 12, borderRadius: 8, fontSize: size.tips, backgroundColor: color.background.pageBg },
});
