/*
 * Offers a canvas in a bottom drawer, with buttons to clear it and to save. The strokes are not
 * kept in React state here: both buttons reach them through the canvas handle, and the drawing is
 * read once, at saving. The drawer does not close itself after a save; that is left to `handleOK`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Drawer } from '@/components/drawer/Drawer';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, flexStyles, size } from '@/components/theme';
import { SignatureCanvas, type SignatureCanvasHandle } from '@/media/signature/SignatureCanvas';
import { toast } from '@/platform/toast';

interface Props {
  visible: boolean;
  /**
   * Accepts only `false`: the drawer may ask to be closed, while opening belongs to the parent.
   */
  setVisible: (visible: false) => void;
  /** Receives the drawing as a PNG data URL. */
  handleOK: (dataUrl: string) => void;
}

export function SignDrawer({ visible, setVisible, handleOK }: Props) {
  const canvas = useRef<SignatureCanvasHandle>(null);

  const save = () => {
    const drawing = canvas.current?.read();
    // Without a drawing nothing is reported, and the drawer stays open for another try.
    if (drawing) handleOK(drawing);
    else toast.info('请签名');
  };

  return (
    <Drawer inWindow placement="bottom" drawerHeight="49%" isOpen={visible} closeDrawer={setVisible}>
      <SignatureCanvas ref={canvas} style={flexStyles.flex1} />
      <View style={styles.row}>
        <QelButton type="cancel" style={styles.button} onPress={() => canvas.current?.clear()}>
          清除
        </QelButton>
        <Text style={styles.hint}>请签名</Text>
        <QelButton style={styles.button} onPress={save}>
          保存
        </QelButton>
      </View>
    </Drawer>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: size.standardPaddingHorizontal,
    paddingTop: 10,
    paddingBottom: 30,
  },
  button: { width: 80, height: 40 },
  hint: { color: color.font.textIgnore },
});
