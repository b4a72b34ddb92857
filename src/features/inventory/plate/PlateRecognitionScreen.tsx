/*
 * Centres the plate recognition button on a page without a header; it passes no result callback.
 */
import { ScreenRoot } from '@/components/ScreenRoot';
import { flexStyles } from '@/components/theme';
import { PlateRecognition } from './PlateRecognition';

export default function PlateRecognitionScreen() {
  return (
    <ScreenRoot noHeader containerStyle={flexStyles.flexCenter}>
      <PlateRecognition />
    </ScreenRoot>
  );
}
