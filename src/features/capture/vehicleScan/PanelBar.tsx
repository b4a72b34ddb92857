/*
 * Draws the two tabs that switch between scanning and manual entry. The bar keeps no state: the
 * caller says which panel is shown and learns of a press through `onSelect`.
 */
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';

/**
 * The keys double as the panel names, and the titles serve as both visible text and accessible
 * name. A new entry widens `Panel` but adds no tab, because the bar lists its panels itself to fix
 * their order.
 */
export const PANEL_TITLES = { scan: '扫一扫', manual: '手动输入' };
export type Panel = keyof typeof PANEL_TITLES;

/**
 * `onSelect` is also called for a press on the tab already shown, so the caller must tolerate a
 * repeat.
 */
export function PanelBar({ shown, onSelect }: { shown: Panel; onSelect: (panel: Panel) => void }) {
  const { bottom } = useInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      {(['scan', 'manual'] as const).map((panel) => (
        <Pressable
          key={panel}
          role="tab"
          aria-label={PANEL_TITLES[panel]}
          aria-selected={panel === shown}
          style={styles.half}
          onPress={() => onSelect(panel)}
        >
          <Text style={panel === shown ? styles.shown : styles.other}>{PANEL_TITLES[panel]}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: color.background.blockBg },
  half: { flex: 1, height: 56, alignItems: 'center', justifyContent: 'center' },
  shown: { color: color.theme, fontWeight: 'bold' },
  other: { color: color.font.textTips },
});
