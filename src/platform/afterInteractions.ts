/** Runs `task` once the script thread has nothing more urgent to do. Gives the function that calls it off. */
export function afterInteractions(task: () => void): () => void {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(task);
    return () => clearTimeout(timer);
  }
  const request = requestIdleCallback(task, { timeout: 1000 });
  return () => cancelIdleCallback(request);
}
