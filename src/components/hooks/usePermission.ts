import { useCallback } from 'react';
import { users } from '@/core/models/users';
import type { UserData } from '@/core/user';
import { useDeepEqualSelector } from './useDeepEqualSelector';

/** The signed-in user's permission paths. `checkAuth` passes a list of paths when one of them is held. */
export function usePermission() {
  const userData = useDeepEqualSelector((state): Partial<UserData> => users.selectState(state).userData ?? {});
  const permissions = useDeepEqualSelector((state) => {
    const held = users.selectState(state).userData?.permissions;
    return Array.isArray(held) ? held : [];
  });
  const checkAuth = useCallback(
    (codes?: string | readonly string[] | null) => [codes].flat().some((code) => code && permissions.includes(code)),
    [permissions],
  );
  return { checkAuth, permissions, userData };
}
