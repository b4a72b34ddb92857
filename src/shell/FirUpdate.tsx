import { useEffect, useRef, useState } from 'react';
import { ControlledFirUpdate } from '@/components/ControlledFirUpdate';
import { type AppUpdateCheckResult, checkAppUpdate } from '@/core/appUpdate';
import { useEvent } from '@/core/hooks/useEvent';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import { useModel } from '@/core/store/hooks';
import { getAppState, onAppStateChange } from '@/platform/appState';
import { onForeground } from '@/platform/errand';
import { storage } from '@/platform/storage';

const CHECK_DELAY = 1000;

/** Looks for a newer APK once the user is known and on every return to the foreground. Once shown, it stays. */
export function FirUpdate() {
  const authState = useModel(globalModel, (state) => state.authState);
  const userData = useModel(users, (state) => state.userData);
  const [offer, setOffer] = useState<AppUpdateCheckResult>();
  const checked = useRef(false);

  const check = useEvent(async () => {
    checked.current = true;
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
    const changes = onAppStateChange((state) => state === 'active' || clearTimeout(timer));
    const returns = onForeground((fromErrand) => {
      // No offer covers the form that a photo was taken for. But a permission dialog may have held the first check up.
      if (!fromErrand || !checked.current) timer = setTimeout(check, CHECK_DELAY);
    });
    return () => {
      clearTimeout(timer);
      changes.remove();
      returns.remove();
    };
  }, [check]);

  return <ControlledFirUpdate show={offer !== undefined} appInfo={offer?.appInfo} installUrl={offer?.installUrl} />;
}
