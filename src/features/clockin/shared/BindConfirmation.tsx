import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { Upload } from '@/media/photo/Upload';
import { VehiclePage, type VehiclePageProps } from './VehiclePage';

interface Props extends VehiclePageProps {
  mismatched: boolean;
  /** The file id of the evidence that a mismatch needs. */
  photo?: string;
  /** Gets nothing when the photo is removed. */
  onPhoto(photo: string | undefined): void;
  photoHint: boolean;
  routeLine: string;
  warning?: string | null;
  referenceLine: string;
}

/** Shows a scanned vehicle against the order's own, and takes a photo as evidence when they differ. */
export function BindConfirmation({
  mismatched,
  photo,
  onPhoto,
  photoHint,
  routeLine,
  warning,
  referenceLine,
  ...page
}: Props) {
  return (
    <VehiclePage {...page} isRed={mismatched}>
      {mismatched ? (
        <View style={styles.mismatch}>
          <Text style={styles.note}>与订单车牌不一致！</Text>
          <Text style={styles.note}>若继续绑定，需拍照留证</Text>
          <Upload
            value={photo}
            newOptions={{ onlyCamera: true }}
            onChange={(id) => {
              // The tile echoes its value, which is no choice of the driver's.
              if ((id || undefined) !== photo) onPhoto(id || undefined);
            }}
          />
          {photoHint ? <Text style={styles.note}>*请拍照留证</Text> : null}
        </View>
      ) : null}
      <Text style={styles.route}>{routeLine}</Text>
      {warning ? <Text style={styles.warning}>{warning}</Text> : null}
      <Text style={styles.reference}>{referenceLine}</Text>
    </VehiclePage>
  );
}

const styles = StyleSheet.create({
  mismatch: { alignItems: 'center', gap: 6 },
  note: { fontSize: size.minor, color: color.font.textEmphasisTips },
  route: { marginTop: 8, textAlign: 'center', fontWeight: size.midWeight },
  warning: { textAlign: 'center', fontSize: size.minor, color: '#C9971C' },
  reference: { color: color.font.textTips },
});
