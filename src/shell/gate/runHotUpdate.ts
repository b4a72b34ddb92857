/*
 * Carries a hot update from the version check to the restart and reports each stage through
 * `setStatus`, which the gate uses to cover the screens. Without a stored token it ends before any
 * request. Errors end in a warning and not in a rejection, so callers can start it without a
 * catch.
 */
import { getCurrentHotVersion } from '@/core/api/versions';
import { sleep } from '@/core/async/sleep';
import { messageOf } from '@/core/errorMessage';
import { dataOf } from '@/core/http/envelope';
import { alert } from '@/platform/alert';
import { type HotUpdateCheck, hotUpdateClient } from '@/platform/hotUpdate';
import { isProduction } from '@/platform/settings';
import { storage } from '@/platform/storage';

export type UpdateStatus = 'NONE' | 'UPDATE' | 'UPDATING';

const AUTH_WAIT = 800;

const askToApply = (found: HotUpdateCheck) =>
  new Promise<boolean>((resolve) =>
    alert({
      title: '热更新JSON',
      message: JSON.stringify(found),
      buttons: [
        { text: '暂不更新', style: 'cancel', onPress: () => resolve(false) },
        { text: '立即更新', onPress: () => resolve(true) },
      ],
      // Each way out of the dialog has to settle the promise. Otherwise the check would hang at
      // `UPDATE` and the screens would stay covered.
      onDismiss: () => resolve(false),
    }),
  );

/** The update service is asked only when the back end names a version other than the installed one. */
async function findUpdate(): Promise<HotUpdateCheck | undefined> {
  const wanted = dataOf(await getCurrentHotVersion());
  const installed = await hotUpdateClient.getInstalledVersion();
  // `String` lets a numeric 7 match the installed name '7'. With no installed version the names
  // differ, and the service is asked.
  if (!wanted || String(wanted) === installed?.name) return undefined;
  const result = await hotUpdateClient.check();
  return result.update ? result : undefined;
}

/** One hot-update check, up to the restart. However it ends, the status returns to `NONE`. */
export async function runHotUpdate(setStatus: (status: UpdateStatus) => void, isShown: () => boolean): Promise<void> {
  try {
    if (!(await storage.get('token'))) return;
    await sleep(AUTH_WAIT);
    const found = isShown() && (await findUpdate());
    // The gate may have been unmounted during the requests, so it is asked again before anything
    // is shown or downloaded.
    if (!found || !isShown()) return;

    setStatus('UPDATE');
    if (!isProduction && !(await askToApply(found))) return;
    setStatus('UPDATING');
    if (await hotUpdateClient.download()) await hotUpdateClient.switchVersion();
    else console.warn('热更新失败:', 'the update was not downloaded');
  } catch (error) {
    console.warn('热更新失败:', messageOf(error));
  } finally {
    setStatus('NONE');
  }
}
