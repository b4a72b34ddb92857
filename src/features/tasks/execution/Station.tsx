/*
 * Draws one stop of an order's route: a rail with an arrow to the next stop, the title with an
 * optional trailer chip, the address and further labelled lines. It keeps no state, and presses
 * are handed to the parent. Whether a chip shows, and whether it can be pressed, is decided
 * beforehand by `trailerChip`.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size, themeVars } from '@/components/theme';
import { downArrowSvg } from '@/icons/arrows';
import { circleSvg, copySvg } from '@/icons/records';
import type { StationEntry } from '../types';
import type { trailerChip } from './cardRules';

interface Props {
  station: StationEntry;
  /**
   * Leaves out the arrow, as no stop follows.
   */
  isLast: boolean;
  /**
   * Undefined means no chip at all, whereas a chip without a trailer number invites the driver to
   * bind one. Deriving the type from `trailerChip` keeps both sides in step.
   */
  chip: ReturnType<typeof trailerChip>;
  onChipPress: () => void;
  /**
   * Called on a short and on a long press alike, but not when the station has no address.
   */
  onAddressPress: (address: string) => void;
}

export function Station({ station, isLast, chip, onChipPress, onAddressPress }: Props) {
  // A station of another than an internal order has its city and address in place of `labels` and `address`.
  const address = station.labels ? station.address : station.labelDesc;
  // A station with `labels` gets the general word for address, because its own labels are listed
  // line by line below. One without them uses its `label`, or the same general word if that is
  // missing or empty.
  const addressLabel = (!station.labels && station.label) || '地址';
  // Stops at a missing or empty address, for which a red notice stands in the line, so nothing
  // empty reaches the clipboard.
  const copyAddress = () => address && onAddressPress(address);
  // Uses `||` so that an empty number counts as unbound too: the chip then shows the binding
  // prompt in red instead of a blank grey frame.
  const chipText = chip?.trailerNo || '车挂绑定';
  const chipColor = chip?.trailerNo ? '#aaaaaa' : themeVars.red;

  return (
    <View style={styles.station}>
      <View style={styles.rail}>
        <Icons xml={circleSvg} size={7} />
        {isLast ? null : <Icons xml={downArrowSvg} size={60} />}
      </View>
      <View style={styles.details}>
        <View style={styles.titleRow}>
          <Text style={styles.title}>{station.title}</Text>
          {chip ? (
            <Pressable role="button" aria-label={chipText} disabled={chip.disabled} onPress={onChipPress}>
              <Text style={[styles.chip, { color: chipColor, borderColor: chipColor }]}>{chipText}</Text>
            </Pressable>
          ) : null}
        </View>
        <Pressable
          role="button"
          aria-label={`复制地址 ${address ?? ''}`}
          onPress={copyAddress}
          onLongPress={copyAddress}
          hitSlop={{ top: 2 }}
          style={styles.address}
        >
          <Text style={styles.line}>
            {addressLabel}：{address || <Text style={[styles.line, styles.missing]}>无分拨地址，请联系管理员</Text>}
          </Text>
          {address ? <Icons xml={copySvg} size={14} /> : null}
        </Pressable>
        {station.labels?.map(({ label, labelDesc }) => (
          <Text key={label} style={styles.line}>
            {label}：{labelDesc}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  station: { flexDirection: 'row', gap: 8 },
  rail: { width: 16, paddingTop: 11, gap: 12, alignItems: 'center' },
  details: { flex: 1, paddingBottom: 16, gap: 4 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 22, lineHeight: 29, fontWeight: size.midWeight },
  chip: { paddingHorizontal: 8, paddingVertical: 3, borderWidth: 1, borderRadius: 4, fontSize: size.tips },
  address: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  line: { flexShrink: 1, fontSize: size.minor, color: color.font.textTips },
  missing: { color: themeVars.red },
});
