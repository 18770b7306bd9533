import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type ViewerParams = {
  WebViewScreen: { url: string };
  PDFViewer: { title?: string; url: string };
  SubDocumentScreen: { title?: string; id: number; personDiseaseId: number };
  ImageViewer: { title?: string; url: string };
  WebViewer: OpenParams;
  PacsViewer: OpenParams;
  PDFScreen: { url: string };
};

export const viewerRoutes: AreaRoutes<ViewerParams> = {
  WebViewScreen: {},
  PDFViewer: { options: { animation: 'none' } },
  SubDocumentScreen: {},
  ImageViewer: {},
  WebViewer: {},
  PacsViewer: {},
  PDFScreen: {},
};
