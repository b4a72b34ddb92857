import { useCallback } from 'react';
import { fileSource } from '../http/files';
import { globalModel } from '../models/global';
import { users } from '../models/users';
import { useModel } from '../store/hooks';

/** Gives the function that turns a file id into its address and headers; it changes when the sign-in does. */
export function useFileSource() {
  const identity = useModel(users, (state) => state.identity);
  const token = useModel(globalModel, (state) => state.token);
  return useCallback((fileId: string | number) => fileSource(fileId, identity, token), [identity, token]);
}
