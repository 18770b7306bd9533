import type { PDFDocumentProxy, PDFPageProxy, RenderTask } from 'pdfjs-dist';
import {
  type CSSProperties,
  memo,
  type RefObject,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { Colors } from '../../../utils/colors';
import { logFailure } from '../../../utils/logFailure';

/** Browsers draw nothing on larger canvases. */
const MAX_PIXELS = 16_000_000;
/** Pixels per point: sharp on every screen, without the load of the densest. */
const DENSITY = 2;
const A4 = 210 / 297;

type Props = {
  pdf: PDFDocumentProxy;
  number: number;
  zoom: number;
  scroller: RefObject<HTMLElement | null>;
  label: string;
  /** Called when the page comes into view, or nearly */
  onNear?: () => void;
};

/** A page for the browser, drawn while it is in view or one screen away. */
export const PdfPage = memo(({ pdf, number, zoom, scroller, label, onNear }: Props) => {
  const frame = useRef<HTMLDivElement>(null);
  const [isNear, setIsNear] = useState(false);
  const [shape, setShape] = useState(A4);

  useEffect(() => {
    if (!frame.current) return;
    const observer = new IntersectionObserver(
      ([entry]) => setIsNear(Boolean(entry?.isIntersecting)),
      { root: scroller.current, rootMargin: '100%' },
    );
    observer.observe(frame.current);
    return () => observer.disconnect();
  }, [scroller]);

  const tellNear = useEffectEvent(() => onNear?.());
  useEffect(() => {
    if (isNear) tellNear();
  }, [isNear]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a larger page is drawn in more detail
  useEffect(() => {
    const sheet = frame.current;
    if (!isNear || !sheet) {
      sheet?.replaceChildren();
      return;
    }
    let isWanted = true;
    let page: PDFPageProxy | undefined;
    let task: RenderTask | undefined;
    const draw = async () => {
      page = await pdf.getPage(number);
      if (!isWanted) return;
      const { width, height } = page.getViewport({ scale: 1 });
      setShape(width / height);
      const widest = Math.sqrt((MAX_PIXELS * width) / height);
      const pixels = Math.min(sheet.clientWidth * DENSITY, widest);
      const viewport = page.getViewport({ scale: pixels / width });
      const canvas = document.createElement('canvas');
      Object.assign(canvas, { width: viewport.width, height: viewport.height });
      canvas.style.width = '100%';
      task = page.render({ canvas, viewport });
      await task.promise;
      if (isWanted) sheet.replaceChildren(canvas);
    };
    draw().catch((failure) => {
      if (isWanted) logFailure(`Page ${number}`, failure);
    });
    return () => {
      isWanted = false;
      task?.cancel();
      // Else every scan that was in view stays in memory.
      page?.cleanup();
    };
  }, [pdf, number, isNear, zoom]);

  return (
    <div
      ref={frame}
      role="img"
      aria-label={label}
      style={{ ...paper, ...(shape < 1 && upright), aspectRatio: shape }}
    />
  );
});

const paper: CSSProperties = {
  alignSelf: 'center',
  backgroundColor: Colors.white,
  boxShadow: '0 0 0 1px #E4E7EC',
  width: '100%',
};
/** In a wide window only a few lines of a whole page would be in sight. */
const upright: CSSProperties = { maxWidth: 'calc(1000px * var(--zoom, 1))' };
