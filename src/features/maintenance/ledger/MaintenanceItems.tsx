/*
 * Draws one ledger item as a card with its text lines, photos and total. The whole card opens the
 * item, while the photos and the delete cross keep their own presses. That works by layering: a
 * transparent button covers the card, and the photos and cross lie above it.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components/kit/Pressable';
import { LabelledValue } from '@/components/list/LabelledValue';
import { Text } from '@/components/Text';
import { cardSurface, color, size } from '@/components/theme';
import { toFixed } from '@/core/money';
import { PhotoStrip } from '@/media/photo/PhotoStrip';
import { DeleteIcon } from '../reports/DeleteIcon';
import type { MaintainItem } from '../reports/types';
import { afterPhotoIds, beforePhotoIds } from './rules';

interface Props {
  item: MaintainItem;
  isView: boolean;
  onPress: () => void;
  onDelete: () => void;
}

const THUMBNAIL = { width: 50, height: 50 };

/** One item of the ledger. */
export function MaintenanceItems({ item, isView, onPress, onDelete }: Props) {
  // The labels serve as React keys too, so they must differ from one another.
  const lines = [
    { label: '*服务内容', value: item.serviceContent },
    { label: '*业务性质', value: item.carCostApplyConfigName },
    { label: '*费用', value: item.totalCost },
  ];
  // Maintenance, "保养", has photos of the finished work only. Any other nature, including one not
  // yet set, shows photos from before and after the repair.
  const photoGroups =
    item.carCostApplyConfigName === '保养'
      ? [{ label: '*保养后照片', ids: afterPhotoIds(item) }]
      : [
          { label: '*维修前照片', ids: beforePhotoIds(item) },
          { label: '*维修后照片', ids: afterPhotoIds(item) },
        ];

  // The order matters: the cross comes after the covering button and so lies on top of it. If it
  // came earlier, a press on it would open the item instead of deleting it.
  return (
    <View style={styles.card}>
      {lines.map(({ label, value }) => (
        <LabelledValue key={label} label={label} value={value} style={styles.line} labelStyle={styles.label} />
      ))}
      {photoGroups.map(({ label, ids }) => (
        <Fragment key={label}>
          <Text style={styles.label}>{label}</Text>
          <PhotoStrip fileIds={ids} uploadSize={THUMBNAIL} eyeIconStyle={{ size: 18 }} style={styles.photos} />
        </Fragment>
      ))}
      <Text style={styles.total}>{`合计：${toFixed(item.totalCost)}元`}</Text>
      {/* Beside the photos and the cross rather than around them, so that each stays a button of its own. */}
      <Pressable
        role="button"
        aria-label={item.serviceContent || '维保项'}
        onPress={onPress}
        style={StyleSheet.absoluteFill}
      />
      {isView ? null : <DeleteIcon label="删除维保项" onPress={onDelete} style={styles.delete} />}
    </View>
  );
}

/**
 * `zIndex` lifts the photos over the covering button, which is rendered later. With `box-none` the
 * strip itself takes no presses, so the gaps between thumbnails still open the item. The right
 * margin of the lines keeps long values clear of the cross.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 12, marginBottom: 12, padding: 14, gap: 8 },
  line: { marginRight: 28, alignItems: 'baseline' },
  label: { width: 90, fontSize: size.minor, color: color.font.textTips },
  photos: { zIndex: 1, gap: 6, pointerEvents: 'box-none' },
  total: { textAlign: 'right', fontSize: size.minor, fontWeight: size.midWeight },
  delete: { position: 'absolute', top: 4, right: 4 },
});
