/*
 * Draws the picture in a frame that cuts off what sticks out, and leaves zooming and moving to
 * `useZoom`, which writes the transform straight onto the image.
 */
import { type CSSProperties, useRef } from 'react';
import { useZoom } from './useZoom';
import type { ZoomPictureProps } from './ZoomPicture';

/** The browser's twin does without the packages that phones need for their gestures. */
export const ZoomPicture = ({ uri, label, onLoad, onError, ...wishes }: ZoomPictureProps) => {
  const frame = useRef<HTMLDivElement>(null);
  // It takes the frame's first child for the picture, so the image has to stay first.
  useZoom(frame, wishes);
  return (
    <div ref={frame} style={styles.frame}>
      <img
        src={uri}
        alt={label ?? ''}
        draggable={false}
        onLoad={onLoad}
        onError={onError}
        style={styles.picture}
      />
    </div>
  );
};

const styles: Record<string, CSSProperties> = {
  frame: { inset: 0, overflow: 'hidden', position: 'absolute' },
  picture: { height: '100%', objectFit: 'contain', userSelect: 'none', width: '100%' },
};
