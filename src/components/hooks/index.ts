// The hooks catalogue. Screens import each hook from its own file.
export { useAmapNaviGlobalListeners } from '@/core/bridges/useAmapNaviListeners';
export { useEvent as useMemoizedFn } from '@/core/hooks/useEvent';
export { useMap } from '@/core/location/useMap';
export { useMapWithCache } from '@/core/location/useMapWithCache';
export { useSmartBack } from '@/core/navigation/useSmartBack';
export { useDeepEqualSelector } from './useDeepEqualSelector';
export { useForceRender } from './useForceRender';
export { useHardwareBackPress } from './useHardwareBackPress';
export { useIdentity } from './useIdentity';
export { useMount } from './useMount';
export { usePermission } from './usePermission';
export { usePrevious } from './usePrevious';
