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
  WebViewScreen: { load: () => import('./WebViewScreen') },
  PDFViewer: { load: () => import('./PDFViewer'), options: { animation: 'none' } },
  SubDocumentScreen: { load: () => import('./SubDocumentScreen') },
  ImageViewer: { load: () => import('./ImageViewer') },
  WebViewer: { load: () => import('./WebViewer') },
  PacsViewer: { load: () => import('./PacsViewer') },
  PDFScreen: { load: () => import('./PDFScreen') },
};
