import 'pdfjs-dist/legacy/build/pdf.renderer.min.mjs';
