/*
 * Lays out a scrolling page with a vehicle picture, its number, the caller's children and two
 * buttons. It keeps no state of its own: the caller passes in what is shown and gets both presses
 * as callbacks. The action first has to pass the upload scope, while cancelling goes straight
 * through.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { QelButton } from '@/components/QelButton';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useUploadScope } from '@/core/send/UploadBoundary';
import { ic_car_head, ic_trailer } from './bindPictures';

const FREEZE_MS = 500;

/**
 * What a caller such as `BindConfirmation` can pass on unchanged. `isRed` and `children` are left
 * to the component's own props, since that caller derives them from its mismatch. Without
 * `isCarHead` the page shows the trailer.
 */
export interface VehiclePageProps {
  number?: string;
  isCarHead?: boolean;
  actionLabel: string;
  actionDisabled?: boolean;
  onAction(): void;
  onCancel(): void;
}

/** The body of each binding step: a vehicle with its number, the step's own content, and the two ways on. */
export function VehiclePage(props: VehiclePageProps & { isRed: boolean; children: ReactNode }) {
  const uploads = useUploadScope();
  // The scope is asked at the press, not while rendering, so the answer fits the uploads of that
  // moment. If it refuses, `onAction` is not called.
  function act() {
    if (!uploads.refuses()) props.onAction();
  }

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.vehicle}>
        <SvgXml xml={props.isCarHead ? ic_car_head : ic_trailer} width={180} height={99} />
        <Text style={[styles.number, props.isRed && styles.red]}>{props.number}</Text>
        {props.children}
      </View>
      <QelButton freezeTime={FREEZE_MS} disabled={props.actionDisabled} onPress={act}>
        {props.actionLabel}
      </QelButton>
      <QelButton type="cancel" freezeTime={FREEZE_MS} onPress={props.onCancel}>
        取消
      </QelButton>
      <Text style={styles.footer}>请仔细确认是否与所需绑定车牌一致！</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 12, padding: 20 },
  vehicle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 12 },
  number: { fontSize: size.H1, fontWeight: 'bold' },
  red: { color: color.font.textEmphasisTips },
  footer: { textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
});
