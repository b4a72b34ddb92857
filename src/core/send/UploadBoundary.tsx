import { createContext, type PropsWithChildren, use, useEffect, useMemo, useState } from 'react';
import { type UnfinishedUpload, UploadScope } from './UploadScope';

/** The scopes that a component lies in, the nearest first. */
const Scopes = createContext<readonly [UploadScope, ...UploadScope[]]>([new UploadScope()]);

/** Gathers the uploads drawn inside it. Every screen and every form host has one; those around it hear of them too. */
export function UploadBoundary({ scope, children }: PropsWithChildren<{ scope?: UploadScope }>) {
  const outer = use(Scopes);
  const [own] = useState(() => new UploadScope());
  const scopes = useMemo(() => [scope ?? own, ...outer] as const, [scope, own, outer]);
  return <Scopes value={scopes}>{children}</Scopes>;
}

/** The nearest scope, mostly the screen's: for a sender that does not go through a form host's submit. */
export const useUploadScope = () => use(Scopes)[0];

/**
 * Holds back the forms around the caller for as long as it is drawn with a status. Only what is drawn holds, so a
 * hidden field or a closed drawer never does. A caller that says "failed" must offer a way to remove the file.
 */
export function useUploadHold(status: UnfinishedUpload['status'] | undefined, subject: UnfinishedUpload['subject']) {
  const scopes = use(Scopes);
  useEffect(() => {
    if (!status) return;
    const releases = scopes.map((scope) => scope.hold({ status, subject }));
    return () => {
      for (const release of releases) release();
    };
  }, [scopes, status, subject]);
}
