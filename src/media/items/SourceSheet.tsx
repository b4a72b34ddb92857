/*
 * Shows a bottom sheet with one button for each source and a cancel button. A choice first closes
 * the sheet and then, one frame later, passes the source on. Cancelling or dismissing only closes
 * it. The sheet keeps no state: its owner mounts it and must take it away in onClose.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Mask } from '@/components/kit/Mask';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize } from '@/components/theme';
import type { MediaSource, SourceOption } from './sourceChoice';

interface Props {
  title: string;
  options: SourceOption[];
  /**
   * Called a frame after onClose, so the handler must not count on the sheet still being there.
   */
  onChoose: (source: MediaSource) => void;
  onClose: () => void;
}

export function SourceSheet({ title, options, onChoose, onClose }: Props) {
  // The inset is added to the panel's own 12, so an inset of 34 gives 46 below the last button.
  const { bottom } = useSafeAreaInsets();

  function choose(source: MediaSource) {
    onClose();
    // The picker opens only once this layer has gone.
    requestAnimationFrame(() => onChoose(source));
  }

  return (
    <Mask visible opacity={0.3} onDismiss={onClose} style={styles.layer}>
      <View style={[styles.panel, { paddingBottom: bottom + 12 }]}>
        <Text style={styles.title}>{title}</Text>
        {options.map(({ key, label, source }) => (
          <SheetButton key={key} label={label} onPress={() => choose(source)} />
        ))}
        <SheetButton label="取消" onPress={onClose} />
      </View>
    </Mask>
  );
}

/**
 * The label serves as both the visible text and the accessible name, so the two cannot drift
 * apart.
 */
function SheetButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <TouchableOpacityEm aria-label={label} onPress={onPress} style={styles.button}>
      <Text>{label}</Text>
    </TouchableOpacityEm>
  );
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  panel: {
    gap: 8,
    padding: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.background.pageBg,
  },
  title: { paddingVertical: 4, fontSize: fontSize.common, color: color.font.textTips, textAlign: 'center' },
  button: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: color.background.blockBg,
  },
});
