import * as Updates from 'expo-updates';
import { settings } from './settings';

export interface HotUpdateCheck {
  update: boolean;
  /** What identifies the update that was found. */
  id?: string;
}

/** The client does nothing unless it is asked. */
export interface HotUpdateClient {
  check(): Promise<HotUpdateCheck>;
  /** True when the update is ready. */
  download(): Promise<boolean>;
  /** Restarts the app into the downloaded update. */
  switchVersion(): Promise<void>;
  /** Nothing while the app runs the script that came with the APK. */
  getInstalledVersion(): Promise<{ name: string } | undefined>;
}

// Without a certificate nothing would check the signature of the downloaded code.
const isOn = () => Updates.isEnabled && settings.HOT_UPDATE_CERTIFICATE !== '';

export const hotUpdateClient: HotUpdateClient = {
  async check() {
    if (!isOn()) return { update: false };
    const { isAvailable, isRollBackToEmbedded, manifest } = await Updates.checkForUpdateAsync();
    return { update: isAvailable || isRollBackToEmbedded, id: manifest?.id };
  },
  async download() {
    if (!isOn()) return false;
    const { isNew, isRollBackToEmbedded } = await Updates.fetchUpdateAsync();
    return isNew || isRollBackToEmbedded;
  },
  switchVersion: () => Updates.reloadAsync(),
  // A hot update brings its own settings.
  getInstalledVersion: async () =>
    isOn() && !Updates.isEmbeddedLaunch ? { name: settings.HOT_UPDATE_NAME } : undefined,
};
