/*
 * Draws one bind or unbind record as a list item: operation and time in the header, the trailer
 * number below, then five rows of icon and text. Everything shown comes from the record passed in,
 * and the card keeps no state.
 */
import tagGlyph from 'lucide-static/dist/esm/icons/tag.mjs';
import truckGlyph from 'lucide-static/dist/esm/icons/truck.mjs';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { List } from '@/components/list/List';
import { Text } from '@/components/Text';
import { color, size, themeVars } from '@/components/theme';
import { formatTime, SHOWN_TIME } from '@/core/helpers/time';
import type { TrailerBindRecord } from '@/features/trailers/binding/types';
import { largeIcon, outline } from '@/icons/draw';
import { address } from '@/icons/fields';
import { fileIcon, lineIcon } from '@/icons/records';

const ROW_GREY = '#BFBFBF';
/**
 * Built once when the module loads, so the cards of a long list share the same icon text.
 */
const tagIcon = largeIcon(outline(ROW_GREY, tagGlyph));
const truckIcon = largeIcon(outline(ROW_GREY, truckGlyph));

/**
 * A missing text still leaves the row with its icon, which keeps the rows of all cards in the same
 * places.
 */
function Row({ icon, text, strong }: { icon: string; text?: string; strong?: boolean }) {
  return (
    <View style={styles.row}>
      <Icons xml={icon} size={16} />
      <Text style={[styles.text, strong && styles.strong]}>{text}</Text>
    </View>
  );
}

/**
 * Without the fallback for trailerId the template would print the word "undefined" after the
 * label.
 */
export function BindRecordCard({ record }: { record: TrailerBindRecord }) {
  return (
    <List.Item
      headerTitle={<Text style={styles.strong}>{record.operateType?.value}</Text>}
      headerExtra={formatTime(record.createTime, SHOWN_TIME)}
      contentTitle={`绑定挂号: ${record.trailerId ?? ''}`}
      annexes={
        <>
          <Row icon={lineIcon} text={record.actualSchedule} strong />
          <Row icon={fileIcon} text={record.orderId} />
          <Row icon={tagIcon} text={record.businessType?.value} />
          <Row icon={truckIcon} text={record.carId} />
          <Row icon={address} text={record.operateAddress} />
        </>
      }
    />
  );
}

/**
 * The strong style follows the text style in Row, so its black wins over the grey. The flex on the
 * text makes a long address wrap inside the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1, fontSize: size.minor, color: color.font.textTips },
  strong: { fontWeight: 'bold', color: themeVars.black },
});
