import type { ApkFile, ReportBytes } from './apkFile';
import { recordHistory } from './phone';

/** A browser cannot install the package, so it saves it. */
export async function downloadApk(url: string, report: ReportBytes): Promise<ApkFile> {
  const response = await fetch(url);
  if (!response.ok || !response.body) throw new Error(`HTTP ${response.status}`);

  const total = Number(response.headers.get('content-length'));
  let received = 0;
  const counter = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, output) {
      received += chunk.length;
      report(received, total);
      output.enqueue(chunk);
    },
  });
  const href = URL.createObjectURL(await new Response(response.body.pipeThrough(counter)).blob());

  return {
    async install() {
      recordHistory('installed', url);
      Object.assign(document.createElement('a'), { href, download: 'update.apk' }).click();
    },
  };
}
