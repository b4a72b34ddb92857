import { useEffect, useState } from 'react';
import { ControlledFirUpdate } from '@/components/ControlledFirUpdate';
import { type AppUpdateCheckResult, checkAppUpdate } from '@/core/appUpdate';
import { useEvent } from '@/core/hooks/useEvent';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import { useModel } from '@/core/store/hooks';
import { getAppState, onAppStateChange } from '@/platform/appState';
import { storage } from '@/platform/storage';

const CHECK_DELAY = 1000;

/** Looks for a newer APK once the user is known and on every return to the foreground. Once shown, it stays. */
export function FirUpdate() {
  const authState = useModel(globalModel, (state) => state.authState);
  const userData = useModel(users, (state) => state.userData);
  const [offer, setOffer] = useState<AppUpdateCheckResult>();

  const check = useEvent(async () => {
    const result = await checkAppUpdate({ userData, token: await storage.get('token') });
    if (result.hasUpdate) setOffer(result);
  });

  useEffect(() => {
    if (!authState || !userData || getAppState() !== 'active') return;
    const timer = setTimeout(check, CHECK_DELAY);
    return () => clearTimeout(timer);
  }, [authState, userData, check]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscription = onAppStateChange((state) => {
      clearTimeout(timer);
      if (state === 'active') timer = setTimeout(check, CHECK_DELAY);
    });
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [check]);

  return <ControlledFirUpdate show={offer !== undefined} appInfo={offer?.appInfo} installUrl={offer?.installUrl} />;
}
