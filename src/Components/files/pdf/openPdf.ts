/// <reference types="expo/types/metro-require" />
import { GlobalWorkerOptions, getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs';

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

/**
 * Opens a document in workers of its own, which end when the document is closed. One reads it, one draws it:
 * two kilobytes may hold patterns that take hours to draw, and the app would stand still.
 */
export const openPdf = (url: string) => {
  const port = new Worker(new URL('./worker', import.meta.url), { type: 'module' });
  const painter = new Worker(new URL('./painter', import.meta.url), { type: 'module' });
  GlobalWorkerOptions.rendererPorts = [painter];
  const broken = new Promise<never>((_, reject) => {
    port.onerror = () => reject(new Error('The worker has failed'));
  });
  const task = getDocument({
    url,
    worker: PDFWorker.create({ port }),
    BinaryDataFactory: Codecs,
  });
  return {
    pdf: Promise.race([task.promise, broken]),
    close: () => {
      void task.destroy().finally(() => port.terminate());
      painter.terminate();
    },
  };
};
