/*
 * Turns the text of a scanned code into a navigation step, using the reader that the route's
 * `type` selects. Fuel, trailer and urea codes are settled on the spot, while a check-in code goes
 * on only once its hours and venue have been accepted. The readers share one latch, which closes
 * with the first usable code; rejected text leaves it open and scanning goes on.
 */
import { StackActions } from '@react-navigation/native';
import { useRef } from 'react';
import { Loading } from '@/components/Loading';
import type { RouteName, ScreenProps } from '@/core/navigation/types';
import { useBackStep } from '@/core/navigation/useSmartBack';
import { trailer } from '@/features/trailers/binding/model';
import { settings } from '@/platform/settings';
import { ScanCode } from '../shared/ScanCode';
import { readFuelCode, readUreaCode } from './rules';
import { useCheckInReader } from './useCheckInReader';

export default function ScanCodeScreen({ navigation, route }: ScreenProps<'ScanCode'>) {
  const goBack = useBackStep();
  const { type, sourceRouteName, targetRouteName, carId } = route.params ?? {};
  // A ref, not state: the camera may report the same code again before a render, and the next call
  // must already see the change.
  const isHandled = useRef(false);

  function replaceBy(usualRoute: RouteName, params: object) {
    isHandled.current = true;
    navigation.dispatch(StackActions.replace(targetRouteName || usualRoute, params));
  }

  const checkIn = useCheckInReader((scanData) => replaceBy('CheckIn', { scanData }));

  const readers = {
    manageCost(text: string) {
      const scanData = readFuelCode(text);
      if (!scanData) return;
      isHandled.current = true;
      // With `merge`, the screen gone back to keeps its other parameters and gains `scanData`.
      if (sourceRouteName) navigation.dispatch(StackActions.popTo(sourceRouteName, { scanData }, { merge: true }));
      else navigation.goBack();
    },
    trailer(trailerScanData: string) {
      isHandled.current = true;
      trailer.update({ trailerScanData });
      navigation.goBack();
    },
    AddUrea(text: string) {
      const dispenser = readUreaCode(text, { hy: settings.UREA_MARKER_HY, bm: settings.UREA_MARKER_BM });
      if (dispenser) replaceBy('AddUrea', { carId, ...dispenser });
    },
    CheckIn: checkIn.read,
  };

  return (
    <>
      <ScanCode
        navigation={navigation}
        onBarCodeRead={({ data }) => {
          if (type && !isHandled.current) readers[type]?.(data);
        }}
      />
      <Loading loading={checkIn.checking} onBack={goBack} />
    </>
  );
}
