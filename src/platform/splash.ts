import * as SplashScreen from 'expo-splash-screen';

/** Call while the script loads: the splash otherwise goes with the first, still empty, frame. */
export function holdSplash(): void {
  void SplashScreen.preventAutoHideAsync();
}

export function hideSplash(): void {
  SplashScreen.setOptions({ fade: true });
  SplashScreen.hide();
}
