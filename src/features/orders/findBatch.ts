import dayjs from 'dayjs';
import { DEFAULT_PAGE_SIZE } from '@/components/paging/types';
import { findRecord } from '@/core/paging/readPage';
import { selectOrderExtendDetail, selectOrderExtendPage } from './api';
import type { OrderEntryRecord } from './types';

/** The batch behind an entry that got no answer: no truck begins two orders in one minute. */
export const findBatch = ([sent]: OrderEntryRecord[]) =>
  findRecord(
    selectOrderExtendPage({ page: 1, pageSize: DEFAULT_PAGE_SIZE }),
    ({ carId }) => carId === sent?.carId,
    ({ batchNo }) => selectOrderExtendDetail({ batchNo }),
    ([held]) => dayjs(held?.plannedStartTime).isSame(sent?.plannedStartTime, 'minute'),
  );
