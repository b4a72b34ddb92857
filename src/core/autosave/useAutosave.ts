import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { onAppStateChange } from '@/platform/appState';
import { useEvent } from '../hooks/useEvent';
import { useOnFocus } from '../hooks/useOnFocus';
import { useOnReturn } from '../hooks/useOnReturn';
import type { Id } from '../id';
import { isSameData } from '../isSameData';
import { currentSession } from '../store/session';
import type { Autosaves } from './Autosaves';

interface Options<Body> {
  autosaves: Autosaves<Body>;
  /** The record that the form shows. */
  id: Id;
  /** The entries as they are; nothing while they are not to be saved. */
  read: () => Promise<Body | undefined>;
  save?: (body: Body) => Promise<unknown>;
  /** On the return to the form: another screen has meanwhile saved the record, and this one would write over it. */
  onOvertaken?: () => unknown;
}

/**
 * Gives what saves a form by itself, for a timer or for after a change. The form is also saved when the user leaves it:
 * with the back key, for another tab, for a screen on top or for another app. A copy that nobody has changed since the
 * record was read saves nothing.
 */
export function useAutosave<Body>({ autosaves, id, read, save = autosaves.save, onOvertaken }: Options<Body>) {
  /** The entries as the form began with them, or as it last sent them. */
  const known = useRef<Body>(undefined);
  const [session] = useState(currentSession);

  const begin = useEvent(async () => {
    known.current = autosaves.entered(id) ?? (await read());
  });
  useEffect(() => void begin(), [begin]);

  const isKnown = (entries: Body | undefined) => entries !== undefined && isSameData(entries, known.current);

  /** Entries that are as they were are sent again only if they are `due`. */
  async function saveEntries(due: 'entered' | 'unsaved') {
    const body = await read();
    // When the server ends the sign-in the form is still open, and its entries are not the next user's.
    if (session !== currentSession()) return;
    if (!body || (isKnown(body) && !isKnown(autosaves[due](id)))) return;
    known.current = body;
    // On leaving: he has saved just these himself.
    if (due === 'unsaved' && !autosaves.unsaved(id) && isSameData(body, autosaves.entered(id))) return;
    await save(body);
  }

  const leave = useEvent(() => void saveEntries('unsaved'));
  useOnFocus(() => leave);
  useEffect(() => {
    const subscription = onAppStateChange((state) => state !== 'active' && leave());
    return () => subscription.remove();
  }, [leave]);
  // A removed form can still be read while its layout effects end, and no later.
  useLayoutEffect(() => leave, [leave]);

  useOnReturn(() => {
    const entered = autosaves.entered(id);
    if (entered && !isKnown(entered)) onOvertaken?.();
  });

  return () => saveEntries('entered');
}
