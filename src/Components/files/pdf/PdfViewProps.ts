export type PdfViewProps = {
  url: string;
  /** Called when the document can't be loaded; the view says so itself, too. */
  onError?: (failure: Error) => void;
};
