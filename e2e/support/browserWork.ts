declare global {
  interface Window {
    /** `pending` holds the address of each request, and the name of each other job. */
    browserWork?: { started: number; pending: string[] };
  }
}

/**
 * Runs in the page. Counts what the browser does off the main thread and apart from the test's clock: reading a body,
 * decoding and encoding a picture. With a `lag`, each of these, and each request, takes up to that much longer.
 */
export function trackBrowserWork(lag: number) {
  const work = { started: 0, pending: [] as string[] };
  window.browserWork = work;

  // Unlike a timer, a posted task is not under the test's clock.
  const linger = () => lag > 0 && scheduler.postTask(() => {}, { delay: Math.round(Math.random() * lag) });

  async function track<Result>(name: string, job: Promise<Result>) {
    work.started += 1;
    work.pending.push(name);
    try {
      return await job;
    } finally {
      await linger();
      work.pending.splice(work.pending.indexOf(name), 1);
    }
  }

  function trackPromises(owner: object, ...methods: string[]) {
    for (const method of methods) {
      const original = Reflect.get(owner, method);
      Reflect.set(owner, method, function (this: unknown, ...args: unknown[]) {
        return track(method === 'fetch' ? String(args[0]) : method, original.apply(this, args));
      });
    }
  }
  trackPromises(window, 'fetch', 'createImageBitmap');
  trackPromises(Response.prototype, 'json', 'text', 'blob', 'arrayBuffer');
  trackPromises(Blob.prototype, 'text', 'arrayBuffer');

  const { toBlob } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.toBlob = function (this: HTMLCanvasElement, deliver, ...format) {
    void track('toBlob', new Promise<Blob | null>((resolve) => toBlob.call(this, resolve, ...format))).then(deliver);
  };
}
