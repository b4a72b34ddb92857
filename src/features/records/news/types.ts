/*
 * Describes a news item as listed, its separately fetched body, and the list filter.
 */
import type { EnumRecord } from '@/core/enums';
import type { RecordId, Shown } from '../types';

export interface News {
  newsManageId: RecordId;
  newsName?: string | null;
  createTime?: string | null;
  browseVolume?: Shown;
  /** "TOP" pins the item. */
  priority?: EnumRecord | null;
}

export interface NewsItem {
  newsContent?: string | null;
  /** File ids of PDFs. */
  attachInfo?: (string | null)[] | null;
}

/**
 * All four keys are required, so a request without a filter still names each of them.
 */
export type NewsFilter = Record<'createTimeLeft' | 'createTimeRight' | 'newsName' | 'publisher', string>;
