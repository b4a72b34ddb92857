import { requestPermissions } from '../permissions';
import type { cameraAccess as androidAccess } from './cameraAccess';

const permission = async () => ((await requestPermissions(['camera'])).length > 0 ? 'granted' : 'denied');

/** A browser asks by itself when the stream is opened, and takes whichever camera it has. */
export const cameraAccess: typeof androidAccess = {
  hasLens: async () => true,
  readPermission: permission,
  requestPermission: permission,
};
