/*
 * Looks up products by keyword, either at once through `search` or after a typing pause through
 * `searchTyped`, and keeps the latest result.
 */
import { useMemo, useState } from 'react';
import { latestOnly } from '@/core/async/latestOnly';
import { useDebounced } from '@/core/hooks/useDebounced';
import { dataOf } from '@/core/http/envelope';
import { selectMatInfoDropdown } from '../../reports/api';
import type { MaterialDetail } from '../../reports/types';

/** Searches the stock of the ledger's repair site. */
export function useProductSearch(warehouseArea: string) {
  const [products, setProducts] = useState<MaterialDetail[]>([]);
  const [isSearching, setSearching] = useState(false);
  const search = useMemo(
    () =>
      latestOnly(async (keyword: string, isCurrent) => {
        setSearching(true);
        const found = dataOf(await selectMatInfoDropdown({ keyword, warehouseArea }));
        // An overtaken answer leaves before touching any state, so the searching flag stays on
        // until the newest request has answered.
        if (!isCurrent()) return;
        setProducts(Array.isArray(found) ? found : []);
        setSearching(false);
      }),
    [warehouseArea],
  );
  return { products, isSearching, search, searchTyped: useDebounced(search) };
}
