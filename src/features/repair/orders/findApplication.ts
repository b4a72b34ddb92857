import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { findRow } from '@/core/paging/readPage';
import { isSameIdList } from '@/media/finishedFileIds';
import { driverSelectId, type driverSelectPage } from './api';
import type { Application } from './types';

/**
 * The order behind an application that got no answer. A new one is known by its photos, which no other has; a corrected
 * one by its number, past the model, whose order fills the form.
 */
export const findApplication = (
  { repairId, faultPhotos }: Pick<Application, 'repairId' | 'faultPhotos'>,
  selectPage: typeof driverSelectPage,
) =>
  repairId
    ? driverSelectId({ repairId })
    : findRow(selectPage({ page: 1, pageSize: DEFAULT_PAGE_SIZE, queryData: {} }), (order) =>
        isSameIdList(order.faultPhotos ?? [], faultPhotos),
      );
