/*
 * Bundles a debounced permission refresh, sign-out and the version text.
 */
import { useLeadingDebounce } from '@/core/hooks/useLeadingDebounce';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { globalModel } from '@/core/models/global';
import { users } from '@/core/models/users';
import { resetTo } from '@/core/navigation/root';
import { useModel } from '@/core/store/hooks';
import { device } from '@/platform/device';

/** What the mine tab and the service user's centre have in common. */
export function useAccountActions() {
  const refreshPermissions = useLeadingDebounce(globalModel.authToken, 3000);
  const [signOut] = useSingleFlight(async () => {
    // The reset waits for the logout; if that rejects, the current screen stays.
    await users.logout();
    resetTo('SignIn');
  });
  // With `||` an empty version in the model also falls back to the device's.
  const version = useModel(globalModel, (state) => state.appVersion) || device.appVersion;
  return { refreshPermissions, signOut, version };
}
