import type * as PdfJs from 'pdfjs-dist';

declare global {
  var pdfjsLib: typeof PdfJs | undefined;
}

/** The renderer is served beside the app instead of bundled: it is large, and runs a worker from its own file. */
function loadRenderer() {
  return new Promise<typeof PdfJs>((resolve, reject) => {
    if (globalThis.pdfjsLib) return resolve(globalThis.pdfjsLib);
    const script = Object.assign(document.createElement('script'), { type: 'module', src: '/vendor/pdf.min.mjs' });
    script.onload = script.onerror = () => (globalThis.pdfjsLib ? resolve(globalThis.pdfjsLib) : reject(new Error()));
    document.head.append(script);
  });
}

/** The caller destroys the document when it is done with it. */
export async function openPdf(url: string): Promise<PdfJs.PDFDocumentProxy> {
  const renderer = await loadRenderer();
  renderer.GlobalWorkerOptions.workerSrc = '/vendor/pdf.worker.min.mjs';
  const task = renderer.getDocument({ url, cMapUrl: '/vendor/cmaps/', isEvalSupported: false });
  return task.promise.catch((error: unknown) => {
    void task.destroy();
    throw error;
  });
}

export async function drawPage(pdf: PdfJs.PDFDocumentProxy, pageNumber: number, width: number) {
  const page = await pdf.getPage(pageNumber);
  const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
  const canvas = Object.assign(document.createElement('canvas'), { width: viewport.width, height: viewport.height });
  const canvasContext = canvas.getContext('2d');
  if (canvasContext) await page.render({ canvasContext, viewport }).promise;
  return canvas;
}
