export const sleep = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

/** Runs the action after a delay, and completes once it has. */
export async function autoClearSetTimeout(action: (() => unknown) | undefined, milliseconds: number) {
  if (!action) return;
  await sleep(milliseconds);
  action();
}

/** Runs the action at once and gives its result, or its failure, as a promise. */
export const generateAsyncTask = async <Result>(action?: () => Result) => action?.();
