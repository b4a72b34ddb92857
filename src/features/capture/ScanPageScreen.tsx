import { StackActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ScreenProps } from '@/core/navigation/types';
import { VehicleScanView } from './shared/VehicleScanView';

export default function ScanPageScreen({ navigation, route }: ScreenProps<'ScanPage'>) {
  const { onResult, flag, scanType = 'normal', ...options } = route.params ?? {};
  const [closing, setClosing] = useState(false);

  useEffect(() => {
    if (!closing) return;
    // The scanner gets a frame to pause. The caller may have opened another screen by then, so the route is named.
    const frame = requestAnimationFrame(() =>
      navigation.dispatch({ ...StackActions.pop(), source: route.key, target: navigation.getState().key }),
    );
    return () => cancelAnimationFrame(frame);
  }, [closing, navigation, route.key]);

  return (
    <VehicleScanView
      {...options}
      variant="page"
      scanType={scanType}
      closing={closing}
      onClose={() => setClosing(true)}
      onResult={({ data, type }) => {
        setClosing(true);
        // After the back key the page is still mounted while it slides away.
        if (navigation.isFocused()) onResult?.({ success: true, data, type, flag });
      }}
    />
  );
}
