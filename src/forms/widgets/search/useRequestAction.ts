import { useState } from 'react';
import { createLatest } from '@/core/async/latestOnly';
import { useDebounced } from '@/core/hooks/useDebounced';
import { type Answer, isSuccess } from '@/core/http/envelope';
import { request } from '@/core/http/request';

export interface RequestActionOptions {
  /** "body" sends JSON, the default multipart form fields. */
  bodyType?: 'formdataBody' | 'body';
  debounceInterval?: number;
}

/** Some searches answer a bare list instead of an envelope. */
export type SearchAnswer<Row> = Answer<Row[]> | Row[];

/** The rows of an answer; nothing when it is a failure. */
export function rowsOf<Row>(answer: SearchAnswer<Row>): Row[] | undefined {
  if (Array.isArray(answer)) return answer;
  return isSuccess(answer) ? (answer.data ?? []) : undefined;
}

/** A debounced search on one server path. `data` is the answer to the latest call that left. */
export function useRequestAction<Row = unknown>(path: string, options: RequestActionOptions = {}) {
  const { bodyType, debounceInterval = 300 } = options;
  const [state, setState] = useState<{ data?: SearchAnswer<Row>; loading: boolean }>({ loading: false });
  const [begin] = useState(createLatest);

  const run = useDebounced(async (body: object) => {
    const isCurrent = begin();
    setState(({ data }) => ({ data, loading: true }));
    const data = await request<Row[]>(path, bodyType === 'body' ? { body } : { formdataBody: body });
    if (isCurrent()) setState({ data, loading: false });
  }, debounceInterval);

  return { ...state, run };
}
