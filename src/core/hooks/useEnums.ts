import { useEffect } from 'react';
import type { EnumCodes } from '../api/basicData';
import { basicData } from '../models/basicData';
import { useModel } from '../store/hooks';
import { unlessHeld, useLookUp } from './useLookUp';

/** Asks the server for the groups when the screen opens, and gives all that are held: see `enumToOptions`. */
export function useEnums(codes: EnumCodes) {
  const joined = String(codes);
  useEffect(() => {
    void basicData.selectEnumsByCode({ codes: joined });
  }, [joined]);
  return useModel(basicData, (state) => state.enumDatas);
}

/** `useEnums` for a form that cannot be filled in without the groups: give the result to `LoadAgain`. */
export function useEnumLookUp(codes: EnumCodes) {
  const joined = String(codes);
  const lookUp = useLookUp(basicData.selectEnumsByCode, { codes: joined });
  const enumDatas = useModel(basicData, (state) => state.enumDatas);
  const areHeld = joined.split(',').every((code) => enumDatas[code.trim()]);
  return { ...unlessHeld(lookUp, areHeld), enumDatas };
}
