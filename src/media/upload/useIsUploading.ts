import { useSyncExternalStore } from 'react';
import { runningUploads } from './uploadAttempt';

/** True while any file is on its way, with or without a watermark. */
export const useIsUploading = () => useSyncExternalStore(runningUploads.subscribe, () => runningUploads.get() > 0);
