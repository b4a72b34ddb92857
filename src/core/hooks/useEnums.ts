import { useEffect } from 'react';
import type { EnumCodes } from '../api/basicData';
import { basicData } from '../models/basicData';
import { useModel } from '../store/hooks';
import { type Awaiting, useLookUp } from './useLookUp';

/** Asks the server for the groups when the screen opens, and gives all that are held: see `enumToOptions`. */
export function useEnums(codes: EnumCodes) {
  const joined = String(codes);
  useEffect(() => {
    void basicData.selectEnumsByCode({ codes: joined });
  }, [joined]);
  return useModel(basicData, (state) => state.enumDatas);
}

/** `useEnums` for a form that cannot be filled in without the groups: give it to `LoadAgain`. Held groups are never lost. */
export function useEnumLookUp(codes: EnumCodes): Awaiting {
  const joined = String(codes);
  const lookUp = useLookUp(basicData.selectEnumsByCode, { codes: joined });
  const areHeld = useModel(basicData, ({ enumDatas }) => joined.split(',').every((code) => enumDatas[code.trim()]));
  return areHeld ? { ...lookUp, status: 'answered' } : lookUp;
}
