/*
 * Loads a document for as long as its address is in use, and gives either the open document, a
 * failure, or neither while it loads. A new address or attempt first closes what the last one
 * opened.
 */
import type { PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useState } from 'react';
import { isFileAddress } from '../../../utils/files/isFileAddress';
import type { PdfViewProps } from './PdfViewProps';

type State = { pdf?: PDFDocumentProxy; hasFailed?: boolean };

/** The document at an address; `reload` tries again after a failure. */
export const usePdf = ({ url, onError }: PdfViewProps) => {
  const [state, setState] = useState<State>({});
  const [attempt, setAttempt] = useState(1);
  // As an effect event it calls the latest `onError` without a new callback loading the document
  // again.
  const fail = useEffectEvent((failure: Error) => {
    setState({ hasFailed: true });
    onError?.(failure);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt loads anew
  useEffect(() => {
    let isShown = true;
    let close = () => {};
    const load = async () => {
      if (!isFileAddress(url)) throw new Error('No web address');
      const { openPdf } = await import('./openPdf');
      // Gone during the import: no workers are started, since `close` still does nothing and
      // couldn't end them.
      if (!isShown) return;
      const opened = openPdf(url);
      close = opened.close;
      const pdf = await opened.pdf;
      if (isShown) setState({ pdf });
    };
    setState({});
    load().catch((failure) => {
      // Closing may make the pending load fail, which is no news to anyone.
      if (isShown) fail(failure);
    });
    return () => {
      isShown = false;
      close();
    };
  }, [url, attempt]);

  return { ...state, reload: () => setAttempt(attempt + 1) };
};
