import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { lockPortrait } from '@/platform/orientation';
import { isProduction, settings } from '@/platform/settings';
import { hideSplash } from '@/platform/splash';
import { FirUpdate } from './FirUpdate';
import { AuthLoadingScreen } from './gate/AuthLoadingScreen';
import { JamEvidencePollingManager } from './jamEvidence/JamEvidencePollingManager';
import { MaintenancePage } from './maintenance/MaintenancePage';
import { useMaintenanceWindow } from './maintenance/useMaintenanceWindow';
import { NavigationTree } from './navigation/NavigationTree';
import { useRootNavigation } from './navigation/useRootNavigation';
import { MessagePush } from './push/MessagePush';
import { createMountOrder, useMountOrder } from './useMountOrder';
import { useNavigationRecords } from './useNavigationRecords';

export type AppProps = {
  /** Set by the native side to open the app on one route, over the navigation page. */
  initialRouteConfig?: string;
};

const offersApkUpdates = isProduction || settings.APP_ENVIRONMENT === 'Test';

const roots = createMountOrder();

function NormalApp({ initialRouteConfig, runsServices }: AppProps & { runsServices: boolean }) {
  const handedIn = Boolean(initialRouteConfig);
  useEffect(lockPortrait, []);
  return (
    <>
      {runsServices ? <JamEvidencePollingManager /> : null}
      <AuthLoadingScreen withoutLoading={handedIn}>
        <NavigationTree initialRouteConfig={initialRouteConfig}>
          {offersApkUpdates && !handedIn ? <FirUpdate /> : null}
        </NavigationTree>
      </AuthLoadingScreen>
      {runsServices ? <MessagePush /> : null}
    </>
  );
}

/** The maintenance page while a window is in force, and otherwise the app. */
export function AppContent(props: AppProps) {
  useEffect(hideSplash, []);
  // One root listens and polls for all, or everything would be sent and spoken twice.
  const { isOldest } = useMountOrder(roots);
  useNavigationRecords(isOldest);
  useRootNavigation(Boolean(props.initialRouteConfig));
  const maintenance = useMaintenanceWindow();

  // A token check against a server that is down for maintenance would sign the user out.
  if (!maintenance.known) return null;
  return (
    <>
      <StatusBar barStyle="dark-content" backgroundColor="transparent" translucent animated />
      {maintenance.inForce ? (
        <MaintenancePage {...maintenance.inForce} />
      ) : (
        <NormalApp {...props} runsServices={isOldest} />
      )}
    </>
  );
}
