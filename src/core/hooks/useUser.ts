import { users } from '../models/users';
import { useModel } from '../store/hooks';

/** The signed-in user's record; null while nobody is. */
export const useUser = () => useModel(users, (state) => state.userData);

export const useHasPermission = (path: string) =>
  useModel(users, (state) => state.userData?.permissions?.includes(path) ?? false);
