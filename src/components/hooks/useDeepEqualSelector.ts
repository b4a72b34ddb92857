import { useSelector } from 'react-redux';
import { isSameData } from '@/core/isSameData';
import type { RootState } from '@/core/store/store';

/** Reads the store, and renders again only when the selection's content changes. */
export const useDeepEqualSelector = <Selected>(select: (state: RootState) => Selected): Selected =>
  useSelector(select, isSameData);
