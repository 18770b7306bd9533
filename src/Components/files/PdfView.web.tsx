/*
 * Loads a document with `usePdf` and lays its pages out in a scrolled frame that `useScrollZoom`
 * can widen. The zoom at rest goes to each page, which draws itself anew for it. The frame is
 * there from the first render, with the spinner or the failure beside it rather than in its place,
 * because the zoom attaches its listeners only once, on mounting.
 */
import { type CSSProperties, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors, getColor } from '../../utils/colors';
import { LoadFailed } from '../lists/LoadFailed';
import { PdfPage } from './pdf/PdfPage';
import type { PdfViewProps } from './pdf/PdfViewProps';
import { usePdf } from './pdf/usePdf';
import { useScrollZoom } from './pdf/useScrollZoom';

/** So many pages get their place at once, and as many again whenever the last of them comes near. */
const STEP = 500;

/** The pages of a document below each other, filling the space that there is. */
export const PdfView = (props: PdfViewProps) => {
  const t = useText();
  const { pdf, hasFailed, reload } = usePdf(props);
  const scroller = useRef<HTMLDivElement>(null);
  const zoom = useScrollZoom(scroller);
  const [reach, setReach] = useState(STEP);
  const total = pdf?.numPages ?? 0;
  // Of 1200 pages, 500 are laid out first, then 1000, then all. Only the page whose number equals
  // `reach` asks for more, so at a reach of 1500 nothing does.
  const numbers = Array.from({ length: Math.min(total, reach) }, (_, index) => index + 1);

  return (
    <View style={styles.frame}>
      <div ref={scroller} style={scrolled}>
        <div style={pages}>
          {pdf
            ? numbers.map((number) => (
                <PdfPage
                  key={number}
                  pdf={pdf}
                  number={number}
                  zoom={zoom}
                  scroller={scroller}
                  label={t('PDFScreen.pageOf', { number, total })}
                  onNear={number === reach ? () => setReach(reach + STEP) : undefined}
                />
              ))
            : null}
        </div>
      </div>
      {hasFailed ? <LoadFailed onReload={reload} /> : null}
      {pdf || hasFailed ? null : (
        <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
      )}
    </View>
  );
};

/**
 * `touchAction` leaves scrolling to the browser but not pinching, which `useScrollZoom` handles
 * itself.
 */
const scrolled: CSSProperties = {
  inset: 0,
  overflow: 'auto',
  position: 'absolute',
  touchAction: 'pan-x pan-y',
};
/**
 * This must stay the first element in the scroller: the zoom sets its width and the `--zoom` that
 * upright pages read.
 */
const pages: CSSProperties = { display: 'flex', flexDirection: 'column', gap: 8 };

const styles = StyleSheet.create({
  frame: { backgroundColor: Colors.white, flex: 1 },
  spinner: { margin: 'auto' },
});
