import './olderBrowsers';
import 'pdfjs-dist/legacy/build/pdf.renderer.min.mjs';

// It is ready to draw.
postMessage('ready');
