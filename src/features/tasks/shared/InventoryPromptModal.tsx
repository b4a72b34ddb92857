/*
 * Keeps its visibility in its own state and opens only through `show()` on the ref, so a parent
 * needs no flag for it. Confirming, cancelling and dismissing all close it through one shared
 * wrapper.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ModalBox } from '@/components/ModalBox';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';

export interface InventoryPromptHandle {
  show(): void;
}

interface Props {
  ref?: Ref<InventoryPromptHandle>;
  carId?: string | null;
  onOkPress?: () => void;
  onCancelPress?: () => void;
}

/** Tells the driver that a vehicle lacks this month's inventory, and offers to do it now or later. */
export function InventoryPromptModal({ ref, carId, onOkPress, onCancelPress }: Props) {
  const [visible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ show: () => setVisible(true) }), []);
  // The action runs before the hide, so one that throws leaves the box open, and a promise it
  // returns is not awaited. Dismissal passes no action and just hides.
  const hideAfter = (action?: () => void) => () => {
    action?.();
    setVisible(false);
  };

  return (
    <ModalBox
      useView
      visible={visible}
      title="车辆盘点"
      titleIcon="information-o"
      cancenText="稍后盘点"
      okText="立即盘点"
      onCancel={hideAfter(onCancelPress)}
      onOk={hideAfter(onOkPress)}
      onDismiss={hideAfter()}
    >
      <Text style={styles.text}>{`“${carId ?? ''}”本月未盘点，请完成盘点！`}</Text>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  text: { padding: 16, textAlign: 'center', fontSize: size.H3, fontWeight: 'bold' },
});
