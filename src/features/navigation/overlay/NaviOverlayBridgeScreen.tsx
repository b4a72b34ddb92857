import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { smartGoBack } from '@/core/navigation/goBack';
import type { ScreenProps } from '@/core/navigation/types';
import { holdOrder } from '@/features/tasks/model';
import { abnormalEvents } from '../eventReport/model';
import { naviOnWay } from '../model';

/** Prepares the store for a screen of the more menu and makes way for it, so that going back skips this one. */
export default function NaviOverlayBridgeScreen({ navigation, route: { params } }: ScreenProps<'NaviOverlayBridge'>) {
  useEffect(() => {
    const { targetRoute, targetParams = {}, bootstrapType, bootstrapPayload = {} } = params ?? {};
    if (!targetRoute) return smartGoBack(navigation);
    holdOrder(naviOnWay.getState().order);
    if (bootstrapType === 'abnormalEvents') abnormalEvents.update(bootstrapPayload);
    navigation.dispatch(StackActions.replace(targetRoute, targetParams));
  }, [navigation, params]);

  return null;
}
