/*
 * Shows a driver the QR code for refuelling, built from the current order and the moment it was
 * generated. That moment stays fixed until the button is pressed, because the code loses its
 * validity with age. The running clock below is independent of it and serves only as a display.
 * The order comes from the wrapper around the screen, and the costs already reported for it are
 * passed to the layout.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { TulvDashes } from '@/components/cards/TulvDashes';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { DATE_TIME } from '@/core/helpers/time';
import { useInterval } from '@/core/hooks/useInterval';
import { useUser } from '@/core/hooks/useUser';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { mineTask } from '@/features/tasks/model';
import { useScreenOrder, withOrder } from '@/features/tasks/shared/withOrder';
import { ReportedCosts } from '../report/ReportedCosts';
import { fuelCodeText } from './payload';

const CODE_SIZE = 211;
/**
 * The tear line is widened by half of this on both sides, so each 20-wide circle sits 10 beyond
 * the ticket's content and looks like a punched edge.
 */
const NOTCH = 20;

/**
 * Passed to useState uncalled, so React runs it for the first drawing only and not on each later
 * one.
 */
const now = () => dayjs().format(DATE_TIME);

function QrCodeScreen({ navigation }: ScreenProps<'QrCode'>) {
  const user = useUser();
  const order = useScreenOrder();
  // A new value changes the text of the code, which is what makes the QR code redraw. The fuel
  // form compares the scanned time with its own clock.
  const [generatedAt, setGeneratedAt] = useState(now);

  function back() {
    smartGoBack(navigation);
    mineTask.changeConfirmVisible();
  }

  // The name falls back to the order's second driver when the signed-in user has none; the plate
  // comes from the order.
  return (
    <FloatTemplateLayout title="集中加油" backFun={back} extraDom={<ReportedCosts rows={order.fuleTableData} />}>
      <Text style={styles.notice}>如果信息不正确请及时联系调度进行修改！</Text>
      <View style={styles.tearLine}>
        <View style={styles.notch} />
        <View style={styles.dashes}>
          <TulvDashes />
        </View>
        <View style={styles.notch} />
      </View>
      <View style={styles.ticket}>
        <View style={styles.holder}>
          <Text style={styles.name}>{user?.userName || order.driverSecondName}</Text>
          <Text style={styles.name}>{order.carId}</Text>
        </View>
        <View role="img" aria-label="加油二维码">
          <QRCode value={fuelCodeText(order, generatedAt)} size={CODE_SIZE} />
        </View>
        <Clock />
        <QelButton type="primary" style={styles.button} onPress={() => setGeneratedAt(now())}>
          重新生成
        </QelButton>
      </View>
    </FloatTemplateLayout>
  );
}

/** On its own, so that the code is not drawn again every second. */
function Clock() {
  const [time, setTime] = useState(now);
  // Renewing this time does not renew the code, so a current clock does not mean that the code is
  // still valid.
  useInterval(() => setTime(now()), 1000);
  return <Text style={styles.clock}>{time}</Text>;
}

/**
 * The screen reads fields of the order without checking that there is one, so it must be used
 * through this wrapper.
 */
export default withOrder(QrCodeScreen, () => ({ title: '集中加油' }));

const styles = StyleSheet.create({
  notice: { paddingTop: 20, paddingBottom: 10, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  tearLine: { flexDirection: 'row', alignItems: 'center', gap: 4, marginHorizontal: -NOTCH / 2 },
  notch: { width: NOTCH, height: NOTCH, borderRadius: NOTCH / 2, backgroundColor: color.background.formBg },
  dashes: { flex: 1 },
  ticket: { alignItems: 'center', gap: 18, padding: 20, paddingTop: 10 },
  holder: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16 },
  name: { fontSize: 24, fontWeight: 'bold' },
  clock: { color: color.font.textTips },
  button: { width: CODE_SIZE },
});
