/*
 * Shows the two driver seats of a leg and sends the confirmation or change of both in one request.
 * The order is queried while the drawer is open, and a picked driver takes precedence over the one
 * the order names. Confirming builds the changes in `prepare`, sends them through
 * `modifyOrderInfo` and closes the drawer in `onDone`. Picking is left to the parent, which learns
 * the seat from `onPress` and hands the choice back as props.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { windowHeight } from '@/components/dimensions';
import { Glyph } from '@/components/kit/Glyph';
import { NewDrawer } from '@/components/NewDrawer';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, size } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import { modifyOrderInfo } from '@/core/api/orderModify';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { ORDER_MISSING } from '../../rules';
import { orderQuery } from '../orderQuery';
import { DriverLines } from './DriverLines';
import { type ChosenDrivers, changesDriver, driverChanges, type Seat } from './rules';

interface Props extends ChosenDrivers {
  visible: boolean;
  setVisible: () => void;
  orderId?: string;
  orderSectionId: string;
  onPress: (seat: Seat) => void;
}

/**
 * `chosen` gathers whatever is not destructured by name, so a prop added to `Props` must be listed
 * here or it ends up among the seats.
 */
export function DriverDrawer({ visible, setVisible, orderId, orderSectionId, onPress, ...chosen }: Props) {
  const { data: order, isLoading, refetch } = useQuery({ ...orderQuery(orderId), enabled: visible });

  // The changes need the order's id and its present drivers. Without them this returns undefined,
  // warns the driver and asks for the order again, so that a later tap can succeed.
  function prepare() {
    if (order?.id) return driverChanges(order, orderSectionId, chosen);
    void refetch();
    toast.warning(ORDER_MISSING);
  }

  const [confirm, isConfirming] = useSend(modifyOrderInfo, {
    prepare,
    isOpen: visible,
    about: orderSectionId,
    reread: () => refetch(),
    // A change is a request of its own each time.
    mark: chosen.driverFirst || chosen.driverSecond ? undefined : HARMLESS_TWICE,
    tell: '',
    // The alert about approval appears when at least one seat's driver differs. Confirming both as
    // they are closes the drawer without it.
    onDone(_, changes) {
      setVisible();
      if (changes.some(changesDriver)) showAlert('已提交变更申请待审核');
    },
  });

  // Without a pick, the name comes from the order's `driverFirstName` or `driverSecondName` and
  // the phone shows "-". `ownCode` is given for the first seat alone, so an unpicked second driver
  // has no number beside the name.
  function row(seat: Seat, label: string, ownCode?: string | null) {
    const driver = chosen[seat];
    return (
      <TouchableOpacityEm aria-label={label} style={styles.row} onPress={() => onPress(seat)}>
        <Text style={styles.label}>{label}</Text>
        <DriverLines
          name={driver?.driverName || order?.[`${seat}Name`] || '-'}
          details={`    ${driver?.empId || ownCode || ''}`}
          phone={driver?.driverPhone || '-'}
        />
        <Glyph name="right" size={16} color={color.font.textTips} />
      </TouchableOpacityEm>
    );
  }

  return (
    <NewDrawer
      isOpen={visible}
      closeDrawer={setVisible}
      drawerTitle="确认主/副驾信息"
      drawerHeight={windowHeight * 0.45}
      loading={visible && isLoading}
      btns={[{ title: '确认', freezeTime: 1, loading: isConfirming, onPress: confirm }]}
    >
      <ScrollView contentContainerStyle={styles.rows}>
        {row('driverFirst', '主驾司机', order?.confirmerCode)}
        <DashLine />
        {row('driverSecond', '副驾司机')}
      </ScrollView>
    </NewDrawer>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  label: { fontSize: size.minor, color: color.font.textTips },
});
