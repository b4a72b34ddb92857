/*
 * Shows a scanned tractor or trailer next to the one the order expects and asks the driver to
 * confirm it. A number that differs can be confirmed only with a photo as evidence. The result
 * goes to the bind callback or the next-step callback, depending on `isBindStep`; the host then
 * does the binding and hides the dialog through `visible`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { WindowLayer } from '@/components/kit/WindowLayer';
import { BackButton, ScreenHeader } from '@/components/ScreenHeader';
import { color } from '@/components/theme';
import { BindConfirmation } from '@/features/clockin/shared/BindConfirmation';
import { expectedTrailer, referenceLine } from '@/features/clockin/shared/expectedTrailer';
import type { Order, PdaBinding, StationEntry } from '../types';

type OnConfirmed = (result: { carChangeAfter?: string; photo?: string }) => void;

interface Props {
  visible?: boolean;
  scanResult?: { carChangeAfter?: string };
  costInfo?: Order;
  currentItem?: StationEntry;
  isCarHead?: boolean;
  pdaBindInfo?: PdaBinding;
  /** This confirmation completes the binding. */
  isBindStep?: boolean;
  nextBtnOnPress?: OnConfirmed;
  bindBtnOnPress?: OnConfirmed;
  onDismiss?: () => void;
}

/** Has a scanned vehicle confirmed before its host binds it. It sends nothing and never closes itself. */
export function TrailerBindModal({ visible = false, ...props }: Props) {
  // Hiding unmounts the page, which also discards its photo and hint, so each opening starts
  // afresh.
  return visible ? (
    <WindowLayer animationType="slide">
      <Page {...props} />
    </WindowLayer>
  ) : null;
}

function Page({
  scanResult: { carChangeAfter } = {},
  costInfo = {},
  currentItem: { via, trailerNoField } = {},
  isCarHead = false,
  pdaBindInfo,
  isBindStep = false,
  nextBtnOnPress,
  bindBtnOnPress,
  onDismiss,
}: Props) {
  const insets = useInsets();
  const [photo, setPhoto] = useState<string>();
  const [photoHint, setPhotoHint] = useState(false);
  const dismiss = () => onDismiss?.();

  // What counts here is the dock's binding, not the station's own number.
  const expected = isCarHead ? costInfo.carId : expectedTrailer({ trailerNoField }, pdaBindInfo, costInfo.trailerNo);
  // A tractor is compared even if the order names none, so it then counts as different and needs a
  // photo. A trailer with no expected number is accepted as it is.
  const mismatched = (isCarHead || Boolean(expected)) && expected !== carChangeAfter;
  // The station's own leg comes before the order's whole schedule. Only the first dash is
  // replaced: 上海-苏州-南京 shows as 上海→苏州-南京.
  const routeLine = via
    ? `${via.startLocationName ?? ''}→${via.endLocationName ?? ''}`
    : (costInfo.actualSchedule?.replace('-', '→') ?? '');

  // Without the needed photo it only shows the hint and calls nobody. After handing on the result
  // it drops the photo, so that confirming a differing number a second time needs a new one.
  function confirm() {
    if (mismatched && !photo) return setPhotoHint(true);
    (isBindStep ? bindBtnOnPress : nextBtnOnPress)?.({ carChangeAfter, photo });
    setPhoto(undefined);
  }

  return (
    <View style={[styles.page, { paddingBottom: insets.bottom }]}>
      <ScreenHeader
        title="车挂绑定"
        left={<BackButton modal tint={color.icon.iconMain} onPress={dismiss} />}
        right={null}
        topInset={insets.top}
        style={null}
        rightStyle={null}
      />
      <BindConfirmation
        number={carChangeAfter}
        isCarHead={isCarHead}
        mismatched={mismatched}
        photo={photo}
        onPhoto={(id) => {
          // A new photo takes the hint away at once, without waiting for the next press.
          setPhoto(id);
          setPhotoHint(false);
        }}
        photoHint={photoHint}
        routeLine={routeLine}
        referenceLine={referenceLine(isCarHead, expected, trailerNoField?.value)}
        actionLabel={isBindStep ? '绑定' : '下一步'}
        onAction={confirm}
        onCancel={dismiss}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background.modalBg } });
