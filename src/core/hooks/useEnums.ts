import { useEffect } from 'react';
import type { EnumCodes } from '../api/basicData';
import { basicData } from '../models/basicData';
import { useModel } from '../store/hooks';

/** Asks the server for the groups when the screen opens, and gives all that are held: see `enumToOptions`. */
export function useEnums(codes: EnumCodes) {
  const joined = String(codes);
  useEffect(() => {
    void basicData.selectEnumsByCode({ codes: joined });
  }, [joined]);
  return useModel(basicData, (state) => state.enumDatas);
}
