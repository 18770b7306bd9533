/// <reference types="expo/types/metro-require" />
import './olderBrowsers';
import {
  GlobalWorkerOptions,
  getDocument,
  type PDFDocumentLoadingTask,
  PDFWorker,
} from 'pdfjs-dist/legacy/build/pdf.mjs';

/** Scanners pack their pages in ways that a browser can't unpack by itself. */
const codecs: Record<string, string> = {
  'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
  'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
};

class Codecs {
  async fetch({ filename }: { filename: string }) {
    const address = codecs[filename];
    if (!address) throw new Error(`No ${filename}`);
    return new Uint8Array(await (await fetch(address)).arrayBuffer());
  }
}

const failureOf = (worker: Worker) =>
  new Promise<never>((_, reject) => {
    worker.addEventListener('error', () => reject(new Error('The worker has failed')));
  });

/**
 * Opens a document in workers of its own, which end when the document is closed. One reads it, one draws it:
 * two kilobytes may hold patterns that take hours to draw, and the app would stand still.
 */
export const openPdf = (url: string) => {
  const port = new Worker(new URL('./worker', import.meta.url), { type: 'module' });
  const painter = new Worker(new URL('./painter', import.meta.url), { type: 'module' });
  let task: PDFDocumentLoadingTask | undefined;
  const open = async () => {
    // A document that is open before its painter is drawn in the page after five seconds.
    await new Promise((resolve) => {
      painter.addEventListener('message', resolve, { once: true });
    });
    GlobalWorkerOptions.rendererPorts = [painter];
    task = getDocument({ url, worker: PDFWorker.create({ port }), BinaryDataFactory: Codecs });
    return task.promise;
  };
  return {
    pdf: Promise.race([open(), failureOf(port), failureOf(painter)]),
    close: () => {
      void Promise.resolve(task?.destroy()).finally(() => port.terminate());
      painter.terminate();
    },
  };
};
