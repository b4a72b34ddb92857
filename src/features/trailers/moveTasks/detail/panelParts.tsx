/*
 * Draws a panel's title, with a star if the field is required, and a field for a single camera
 * photo whose value is a list of file ids.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { finishedFileIds } from '@/media/finishedFileIds';
import { MultiUpload } from '@/media/photo/MultiUpload';

const PHOTO_SIZE = { width: 90, height: 90 };

export function PanelTitle({ text, required }: { text: string; required?: boolean }) {
  return (
    <Text style={styles.title}>
      {required ? <Text style={styles.star}>* </Text> : null}
      {text}
    </Text>
  );
}

/** One camera photo; the list holds its id once the upload has ended. */
export function PanelPhoto({ ids, onChange }: { ids: string[]; onChange: (ids: string[]) => void }) {
  // The value stays a list although the maximum is 1, so an empty list means that there is no
  // finished photo yet.
  return (
    <MultiUpload
      onlyCamera
      maximum={1}
      uploadSize={PHOTO_SIZE}
      uploadedValues={ids}
      onChange={(next) => onChange(finishedFileIds(next))}
    />
  );
}

const styles = StyleSheet.create({
  title: { fontSize: size.minor, fontWeight: size.midWeight },
  star: { fontSize: size.minor, color: color.label.tips },
});
