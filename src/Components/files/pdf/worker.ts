import './olderBrowsers';
import 'pdfjs-dist/legacy/build/pdf.worker.min.mjs';

// The bundler has modules ask this for their address, but sets it up for the app's page only.
Object.assign(globalThis, { __ExpoImportMetaRegistry: { url: location.href } });
