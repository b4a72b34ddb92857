import { useEffect, useRef } from 'react';
import { files } from '@/platform/files';
import type { LocalFile } from '@/platform/formPart';

/** What a picker hands on: the phone has copied each file into the app's cache for it. */
export type PickedFile = { uri?: string } | { file: LocalFile };

/** What each control on the screens needs. */
const needs = new Set<{ current: readonly (string | undefined)[] }>();
const inUse = new Map<string, Promise<unknown>>();

/** Keeps a copy, whoever lets go of it meanwhile, until `work` has ended. */
export async function whileUsing<Result>(uri: string, work: Promise<Result>): Promise<Result> {
  inUse.set(uri, work);
  try {
    return await work;
  } finally {
    if (inUse.get(uri) === work) inUse.delete(uri);
  }
}

async function discard(uri: string | undefined) {
  if (!uri) return;
  await inUse.get(uri)?.catch(() => {});
  for (const { current } of needs) if (current.includes(uri)) return;
  await files.remove(uri).catch((error) => console.warn('A copy was not deleted:', error));
}

/** Deletes files that were picked in vain. */
export function discardPicked(picked: readonly PickedFile[]) {
  for (const each of picked) void discard('file' in each ? each.file.uri : each.uri);
}

/** Names the copies that a control still needs, for a retry or a preview. Each goes with the last need of it. */
export function useLocalCopies(needed: readonly (string | undefined)[]) {
  const own = useRef(needed);
  useEffect(() => {
    const before = own.current;
    own.current = needed;
    for (const uri of before) if (!needed.includes(uri)) void discard(uri);
  });
  useEffect(() => {
    needs.add(own);
    return () => {
      needs.delete(own);
      for (const uri of own.current) void discard(uri);
    };
  }, []);
}
