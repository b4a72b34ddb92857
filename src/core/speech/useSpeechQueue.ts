import { useEffect, useState } from 'react';
import { SpeechQueue } from './SpeechQueue';

/** A speech queue that lives as long as the component, and gives the navigation its voice back when it goes. */
export function useSpeechQueue() {
  const [queue] = useState(() => new SpeechQueue());
  useEffect(() => queue.listen().remove, [queue]);
  return queue;
}
