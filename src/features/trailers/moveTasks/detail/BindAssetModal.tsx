/*
 * Shows a drawer in which the driver binds a scanned trailer number and optional platform photos
 * to a task. Scanning happens elsewhere: the form asks for it through `onOpenRecognition` and gets
 * the result back as the `recognized` prop. On confirmation it hands number and photos to
 * `onBound`, and leaves saving and closing to its owner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NewDrawer } from '@/components/NewDrawer';
import { QelButton } from '@/components/QelButton';
import { color, common, size } from '@/components/theme';
import { toast } from '@/platform/toast';
import { QueryBox } from '../../QueryBox';
import { ORANGE } from '../look';
import type { BindInfo } from '../types';
import { PanelPhoto, PanelTitle } from './panelParts';

/** A fresh value for every scan, so that a repeated code is applied again. */
export interface Recognized {
  code: string;
  /**
   * Not read in this form, which tells scans apart by object identity.
   */
  ts: number;
}

interface Props {
  bindInfo: BindInfo;
  recognized?: Recognized;
  onOpenRecognition: () => void;
  onBound: (binding: BindInfo) => unknown;
  onClose: () => void;
}

export function BindAssetModal({ visible, ...props }: Props & { visible: boolean }) {
  return (
    <NewDrawer isOpen={visible} drawerHeight={350} closeDrawer={props.onClose}>
      <BindAssetForm {...props} />
    </NewDrawer>
  );
}

/** Exists for one opening: it starts from the task's binding and then keeps the driver's entries. */
function BindAssetForm({ bindInfo, recognized, onOpenRecognition, onBound, onClose }: Props) {
  // State without a setter, so it keeps the values of the first render. It remembers the scan that
  // was already there, which must not replace the task's own number.
  const [atOpening] = useState({ code: bindInfo.trailerId, recognized });
  const [photoIds, setPhotoIds] = useState(bindInfo.platformImage);
  // Only a scan object other than the remembered one counts. Opened with 'A1' bound and an old
  // scan 'B2' present, the form shows 'A1'; a new scan of 'B2' is a new object, so the form then
  // shows 'B2'.
  const code = recognized && recognized !== atOpening.recognized ? recognized.code : atOpening.code;

  // Only the number is required; photos may be missing. The result of `onBound` is not awaited, so
  // a failure has to be dealt with there.
  function confirm() {
    if (code) onBound({ trailerId: code, platformImage: photoIds });
    else toast.warning('请扫描或输入挂号二维码');
  }

  return (
    <View style={styles.form}>
      <PanelTitle required text="扫码挂号二维码" />
      <QueryBox text={code} placeholder="请扫描车挂号二维码" scanIconSize={22} onPress={onOpenRecognition} />
      <PanelTitle text="上传月台照片" />
      <PanelPhoto ids={photoIds} onChange={setPhotoIds} />
      <View style={styles.buttons}>
        <QelButton
          type="cancel"
          style={[styles.button, common.borderContent]}
          textStyle={styles.cancelLabel}
          onPress={onClose}
        >
          取消
        </QelButton>
        <QelButton color={ORANGE} style={styles.button} onPress={confirm}>
          确认
        </QelButton>
      </View>
    </View>
  );
}

/**
 * The automatic top margin pushes the buttons to the bottom of the drawer.
 */
const styles = StyleSheet.create({
  form: { flex: 1, gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 'auto' },
  button: { flex: 1, height: 42, borderRadius: 21 },
  cancelLabel: { fontSize: size.minor, color: color.font.textMain },
});
