import { useEffect, useState } from 'react';
import type { FleetIdentity } from '@/core/api/basicData';
import { isObject, parseJson } from '@/core/json';
import { users } from '@/core/models/users';
import { useModel } from '@/core/store/hooks';
import { USER_TYPE } from '@/core/user';
import { storage } from '@/platform/storage';

const isFleetIdentity = (value: unknown): value is FleetIdentity => isObject(value) && typeof value.name === 'string';

/** Undefined until it is read, and when it is absent or unreadable. */
function useStoredJson(key: string): unknown {
  const [value, setValue] = useState<unknown>();
  useEffect(() => {
    storage.get(key).then(
      (text) => setValue(parseJson(text)),
      (error) => console.warn(`Reading "${key}" failed:`, error),
    );
  }, [key]);
  return value;
}

/** Whether the user drives for a contracted fleet, and his place in his fleet. */
export function useIdentity(): { isExternalDriver: boolean; identity: FleetIdentity | null } {
  const user = useStoredJson('userData');
  const stored = useStoredJson('new_identity');
  // After a log-in the first screen can show before the identity has been fetched and stored.
  const fetched = useModel(users, (state) => state.fleetIdentity);
  return {
    isExternalDriver: isObject(user) && Number(user.userType) === USER_TYPE.EXTERNAL_DRIVER,
    identity: fetched ?? (isFleetIdentity(stored) ? stored : null),
  };
}
