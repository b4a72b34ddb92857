/*
 * Keeps an update flag and the prompt's props, fed by two paths. The check on focus sets only the
 * flag, while `checkNow` may also fill the prompt.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ComponentProps, useCallback, useState } from 'react';
import type { ControlledFirUpdate } from '@/components/ControlledFirUpdate';
import { checkAndShowFirUpdateModal, checkAppUpdate } from '@/core/appUpdate';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import { storage } from '@/platform/storage';
import { toast } from '@/platform/toast';

/** Looks for a newer version whenever the tab gains focus, and offers it on demand. */
export function useUpdateCheck() {
  const userData = useUser();
  const [hasUpdate, setHasUpdate] = useState(false);
  const [prompt, setPrompt] = useState<ComponentProps<typeof ControlledFirUpdate>>({ show: false });

  useFocusEffect(
    useCallback(() => {
      // Both a failed token read and a failed check end in the second handler, which clears the
      // flag. A change of `userData` during focus repeats the check.
      storage
        .get('token')
        .then((token) => checkAppUpdate({ userData, token }))
        .then(
          (result) => setHasUpdate(result.hasUpdate),
          () => setHasUpdate(false),
        );
    }, [userData]),
  );

  const [checkNow] = useSingleFlight(async () => {
    try {
      const result = await checkAndShowFirUpdateModal({ userData, token: await storage.get('token') });
      // Set before the throw, so an answer with an error still updates the flag but brings neither
      // prompt nor toast.
      setHasUpdate(result.hasUpdate);
      if (result.error) throw result.error;
      if (result.hasUpdate) setPrompt(result);
      else toast.info('已经是最新版本');
    } catch (error) {
      console.warn('检查更新失败:', error);
    }
  });

  return { hasUpdate, prompt, checkNow };
}
