import { useState } from 'react';
import { useEvent } from '../hooks/useEvent';
import { useOnShownAgain } from '../navigation/shownAgain';
import { Freshness } from './unansweredSends';

/**
 * For a list or record that a model keeps. Gives `read` back, whose last call is then repeated when the user comes back
 * after a send that got no answer, without his noticing. `read` resolves when all has been read.
 */
export function useReadAgain<Args extends unknown[], Result>(read: (...args: Args) => Promise<Result>) {
  const [last] = useState(() => ({ freshness: new Freshness(), args: undefined as Args | undefined }));

  const readNow = useEvent(async (...args: Args) => {
    last.args = args;
    const end = last.freshness.begin();
    try {
      return await read(...args);
    } finally {
      end();
    }
  });

  useOnShownAgain(() => {
    const { args, freshness } = last;
    if (args) freshness.refresh(() => readNow(...args));
  });
  return readNow;
}
