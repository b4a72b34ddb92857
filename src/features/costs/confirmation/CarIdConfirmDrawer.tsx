/*
 * Asks the driver to check the plate before signing. It keeps no state: the plate comes from the
 * parent, a tap on it asks for another, and the button hands over to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, common, size } from '@/components/theme';

interface Props {
  isOpen: boolean;
  plate: string;
  onChangePlate: () => void;
  /**
   * Does not close the drawer. DriverConfitmScreen leaves it open behind the signature screen
   * until the report counts as confirmed or the driver closes it.
   */
  onConfirm: () => void;
  onClose: () => void;
}

export function CarIdConfirmDrawer({ isOpen, plate, onChangePlate, onConfirm, onClose }: Props) {
  return (
    <NewDrawer
      isOpen={isOpen}
      drawerHeight="50%"
      drawerTitle="车牌确认"
      closeDrawer={onClose}
      btns={[{ title: '确认', type: 'primary', freezeTime: 1, onPress: onConfirm }]}
    >
      <View style={styles.body}>
        <Text style={styles.warning}>车牌号错误会产生罚款，请确保显示的车牌与实际加油车辆一致</Text>
        <TouchableOpacityEm aria-label={`修改车牌 ${plate}`} style={styles.frame} onPress={onChangePlate}>
          <Text style={styles.plate}>{plate}</Text>
        </TouchableOpacityEm>
        <Text style={styles.warning}>可修改为正确车牌</Text>
      </View>
    </NewDrawer>
  );
}

/**
 * The shared border is spread first, so the keys listed after it win.
 */
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 16 },
  warning: { textAlign: 'center', fontSize: size.minor, color: color.font.textEmphasisTips },
  frame: {
    ...common.borderContent,
    minWidth: 200,
    minHeight: 60,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 4,
  },
  plate: { fontSize: 30, color: color.font.textEmphasisTips },
});
