import type { AreaRoutes } from '../../navigation/route';

type FileViewerParams = { title?: string; url: string };

export type ViewerParams = {
  WebViewScreen: FileViewerParams;
  PDFViewer: FileViewerParams;
  SubDocumentScreen: { title?: string; id: number; personDiseaseId: number };
  ImageViewer: FileViewerParams & { canDownload?: boolean };
  WebViewer: FileViewerParams & { canOpenWeb?: boolean };
  PacsViewer: FileViewerParams;
  PDFScreen: { url: string };
};

export const viewerRoutes: AreaRoutes<ViewerParams> = {
  WebViewScreen: { load: () => import('./WebViewScreen'), about: ({ url }) => url },
  PDFViewer: {
    load: () => import('./PDFViewer'),
    about: ({ url }) => url,
    options: { animation: 'none' },
  },
  SubDocumentScreen: {
    load: () => import('./SubDocumentScreen'),
    about: ({ id, personDiseaseId }) => [id, personDiseaseId],
  },
  ImageViewer: { load: () => import('./ImageViewer'), about: ({ url }) => url },
  WebViewer: { load: () => import('./WebViewer'), about: ({ url }) => url },
  PacsViewer: { load: () => import('./PacsViewer'), about: ({ url }) => url },
  PDFScreen: { load: () => import('./PDFScreen'), about: ({ url }) => url },
};
