/*
 * Registers, as a side effect of being imported, the controls through which the phone platform
 * module moves the navigation tree, and adds their signatures to its `PhoneControls` type.
 */
import '@/platform/camera/scene';
import { CommonActions } from '@react-navigation/native';
import { currentRoute, navigationRef, reset } from '@/core/navigation/root';
import type { RouteName } from '@/core/navigation/types';
import { addPhoneControls } from '@/platform/phone';

/**
 * Merges with the interface the module declares, so the object passed below is checked against it.
 */
declare module '@/platform/phone' {
  interface PhoneControls {
    navigate(route: string, params?: object): void;
    /** Leaves that route alone in the stack. */
    reset(route: RouteName, params?: object): void;
    /** Undefined until the navigation tree is up. */
    currentRoute(): string | undefined;
  }
}

addPhoneControls({
  navigate: (route, params) => navigationRef.dispatch(CommonActions.navigate(route, params)),
  reset: (name, params) => reset({ routes: [{ name, params }] }),
  currentRoute,
});
