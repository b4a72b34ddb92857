/*
 * Has the driver photograph the trailer's plate and passes the picture, with the trailer number,
 * to the onResult callback from the route params. The photo lives in local state until the driver
 * goes on; cancelling drops it, and the opener then gets no call.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation/types';
import { UploadFile } from '@/media/photo/UploadFile';
import { trailer_example } from '../shared/bindPictures';
import { VehiclePage } from '../shared/VehiclePage';

/**
 * Shared by the example picture and the upload field, so the two stand side by side at the same
 * size.
 */
const TILE = { width: 110, height: 110 };

export default function TrailerScanScreen({ navigation, route }: ScreenProps<'TrailerScan'>) {
  const { trailerId, onResult } = route.params;
  const [trailerIdPhoto, setTrailerIdPhoto] = useState('');

  function next() {
    if (!trailerIdPhoto) return showAlert('请拍摄挂车牌照照片');
    // The screen closes before the result is handed over. In the reverse order, a callback that
    // opens another screen could have that one closed by goBack.
    navigation.goBack();
    onResult?.({ success: true, data: trailerId, trailerIdPhoto });
  }

  return (
    <ScreenRoot title="挂车牌照-照片" pageType="modal">
      <VehiclePage number={trailerId} isRed actionLabel="下一步" onAction={next} onCancel={() => navigation.goBack()}>
        <Text>请拍摄挂车牌照照片</Text>
        <Text style={styles.note}>确保牌照干净、无脏污</Text>
        <View style={styles.photos}>
          <Text style={styles.note}>{'示\n例\n图'}</Text>
          <SvgXml xml={trailer_example} {...TILE} />
          <UploadFile
            value={trailerIdPhoto}
            onChange={setTrailerIdPhoto}
            uploadNeedMark={false}
            uploadSize={TILE}
            newOptions={{ onlyCamera: true }}
          />
        </View>
      </VehiclePage>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  note: { fontSize: size.minor, color: color.font.textTips },
  photos: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
});
