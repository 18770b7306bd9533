/*
 * Ties each viewer screen to the params it takes and to the way it is loaded.
 * `AreaRoutes<ViewerParams>` makes the compiler hold the two lists together. Each `import()` sits
 * inside a function, so a screen's code isn't fetched before `load` is called.
 */
import type { AreaRoutes } from '../../navigation/route';

/**
 * `title` may be missing; the image and PDF viewers then put a translated word in its place.
 */
type FileViewerParams = {
  title?: string;
  url: string;
  /** Whose file it is: a photo doesn't say so, and the card of a meeting may name the next patient. */
  patient?: string;
};

export type ViewerParams = {
  WebViewScreen: FileViewerParams;
  PDFViewer: FileViewerParams;
  SubDocumentScreen: { title?: string; id: number; personDiseaseId: number };
  ImageViewer: FileViewerParams & { canDownload?: boolean };
  WebViewer: FileViewerParams & { canOpenWeb?: boolean };
  PacsViewer: FileViewerParams;
};

export const viewerRoutes: AreaRoutes<ViewerParams> = {
  WebViewScreen: { load: () => import('./WebViewScreen'), about: ({ url }) => url, isWide: true },
  PDFViewer: {
    load: () => import('./PDFViewer'),
    about: ({ url }) => url,
    options: { animation: 'none' },
    isWide: true,
  },
  SubDocumentScreen: {
    load: () => import('./SubDocumentScreen'),
    // A folder is told by both ids, the same pair that keys its query.
    about: ({ id, personDiseaseId }) => [id, personDiseaseId],
  },
  ImageViewer: { load: () => import('./ImageViewer'), about: ({ url }) => url, isWide: true },
  WebViewer: { load: () => import('./WebViewer'), about: ({ url }) => url, isWide: true },
  PacsViewer: { load: () => import('./PacsViewer'), about: ({ url }) => url, isWide: true },
};
