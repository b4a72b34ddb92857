/*
 * The receiver's side of a handover: it shows a QR code until a record arrives, then the form for
 * that record. useReceiverPoll supplies both the id in the code and the record found under it.
 */
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { cardSurface } from '@/components/theme';
import { showCancelAlert } from '@/core/alerts';
import { isLost } from '@/core/hooks/useLookUp';
import { useUser } from '@/core/hooks/useUser';
import type { HandoverKind } from '../model';
import { ReceiverForm } from '../receiver/ReceiverForm';
import { Spinner } from '../Spinner';
import type { HandoverType } from '../types';
import { qrText } from './qrPayload';
import { useReceiverPoll } from './useReceiverPoll';

/**
 * The code and its frame share this size, so the card keeps its shape while the spinner stands in.
 */
const CODE_SIZE = 211;

export function Recipient({ kind, handoverType }: { kind: HandoverKind; handoverType: HandoverType }) {
  const user = useUser();
  const { carHandoverId, issue, isIssuing, record } = useReceiverPoll(kind);

  if (record) {
    // Clearing waits for the alert. It empties the store but not the id held by the poll hook, so
    // the same code comes back.
    const askToClear = () => showCancelAlert('是否返回二维码界面？', kind.model.clearReceiverData);
    return <ReceiverForm record={record} model={kind.model} onClear={askToClear} />;
  }
  // This comes before the code because a lost id is empty, and readQrText passes over a code with
  // an empty id.
  if (isLost(issue)) return <LoadAgain lookUps={[issue]} />;
  return (
    <View style={styles.card}>
      <Text>请移交人扫描此二维码</Text>
      <View testID="handover-code" style={styles.code}>
        {isIssuing ? (
          <Spinner />
        ) : (
          <QRCode size={CODE_SIZE} value={qrText({ ...user, handoverType, curCarHandoverId: carHandoverId })} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, margin: 16, paddingVertical: 48, alignItems: 'center', gap: 28 },
  code: { width: CODE_SIZE, height: CODE_SIZE },
});
