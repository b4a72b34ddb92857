/*
 * Turns the record of a dock clock-in into form entries: a head with plate and status, lines of
 * text, the photo uploads and the button. One flag, taken from the record's clock status, picks
 * the wording of the head and disables both uploads and button once the clock-in is made. The
 * uploads bear the names under which the screen later reads the photos.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { ALREADY_CLOCK, isSameEnum } from '@/core/enums';
import type { MFormEntries, MFormItem } from '@/forms/nested/types';
import { finishedFileIds } from '@/media/finishedFileIds';
import type { CarStagePhotos, CarStageRecord } from './types';

interface PhotoSlot {
  name: keyof CarStagePhotos;
  /** Blanks line the shorter labels up with the longest. */
  label: string;
  tips: string;
  /**
   * Message for a missing photo. Left out, as for the trailer, the photo is optional.
   */
  required?: string;
  onlyCamera?: boolean;
}

const PHOTO_SLOTS: PhotoSlot[] = [
  { name: 'carImg', label: '车头照片：    ', tips: '图片需包含车牌号', required: '请拍照车牌号', onlyCamera: true },
  { name: 'carTrailerImg', label: '车挂照片：    ', tips: '图片需包含车挂号', onlyCamera: true },
  { name: 'travelLicensePositImg', label: '行驶证照片：', tips: '图片需包含行驶证', required: '请拍照行驶证' },
];

/**
 * A missing value leaves the label alone; joined directly, null would appear as the word "null".
 */
const line = (label: string, value?: string | null): MFormItem => ({ type: 'title', value: label + (value ?? '') });

const isClocked = ({ clockStatus }: CarStageRecord) => isSameEnum(clockStatus, ALREADY_CLOCK);

/**
 * The stored address goes before the phone's, and an empty one gives way too, because the choice
 * is made with `||`. Whether the button is disabled follows from the record; the caller supplies
 * only its press and its loading state.
 */
export function buildCarStageForm(
  record: CarStageRecord,
  phoneAddress: string | undefined,
  button: { onPress(): void; loading: boolean },
): MFormEntries {
  const done = isClocked(record);
  return [
    {
      type: 'template',
      render: (
        <View style={styles.head}>
          <Text style={styles.plate}>{record.carId}</Text>
          <Text style={done ? styles.done : styles.due}>{done ? '已靠台打卡' : '未靠台打卡'}</Text>
        </View>
      ),
    },
    line('实际线路：', record.actualSchedule),
    line('计划发车时间：', record.planStartTime),
    line('当前地点：', record.address || phoneAddress),
    PHOTO_SLOTS.map(
      ({ name, label, tips, required, onlyCamera }): MFormItem => ({
        type: 'upload',
        name,
        defaultValue: finishedFileIds(record[name]),
        rules: { required },
        options: { label, tips, limit: 1, disabled: done, newOptions: { onlyCamera } },
      }),
    ),
    line('靠台打卡时间：', record.arriveLocationTime),
    { type: 'button', title: '靠台打卡', disabled: done, ...button },
  ];
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 12 },
  plate: { fontSize: size.H3, fontWeight: 'bold' },
  done: { color: '#0600F1' },
  due: { color: color.font.textEmphasisTips },
});
