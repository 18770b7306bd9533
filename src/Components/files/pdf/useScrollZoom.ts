/*
 * Turns wheel, double click and pinch into one zoom between 1 and 4. While a gesture runs,
 * `zoomTo` changes the content's width and the scroll position directly, without rendering. Only
 * after 200 ms without a further step does the zoom become state and reach the caller.
 */
import { type RefObject, useEffect, useState } from 'react';

const MAX_ZOOM = 4;
const DOUBLE_CLICK_ZOOM = 2;
/** Pages are drawn anew, as sharp as they are large, once the zoom has come to rest. */
const REST = 200;

const spread = ([first, second]: TouchList) =>
  first && second
    ? {
        distance: Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY),
        x: (first.clientX + second.clientX) / 2,
        y: (first.clientY + second.clientY) / 2,
      }
    : undefined;

/**
 * Widens what lies in a scrolled frame around the pointer: by the wheel with Ctrl, two fingers or a
 * double click. Gives the zoom that it has come to rest at.
 */
export const useScrollZoom = (scroller: RefObject<HTMLElement | null>) => {
  const [restingZoom, setRestingZoom] = useState(1);

  useEffect(() => {
    const frame = scroller.current;
    const content = frame?.firstElementChild as HTMLElement | null | undefined;
    if (!frame || !content) return;
    let zoom = 1;
    let rest: ReturnType<typeof setTimeout> | undefined;

    const zoomTo = (wanted: number, clientX: number, clientY: number) => {
      const next = Math.min(Math.max(wanted, 1), MAX_ZOOM);
      const { left, top } = frame.getBoundingClientRect();
      const [x, y, growth] = [clientX - left, clientY - top, next / zoom];
      // Read before the width changes, since narrower content can make the browser move the scroll
      // position.
      const place = { left: frame.scrollLeft, top: frame.scrollTop };
      content.style.width = `${next * 100}%`;
      content.style.setProperty('--zoom', String(next));
      // Keeps the point under the pointer in place. From zoom 1 to 2, with x = 100 and 50
      // scrolled, the point at 150 moves to 300, so the frame scrolls to 150 * 2 - 100 = 200.
      frame.scrollTo((place.left + x) * growth - x, (place.top + y) * growth - y);
      zoom = next;
      clearTimeout(rest);
      rest = setTimeout(setRestingZoom, REST, next);
    };

    const listeners = new AbortController();
    // `preventDefault` works only in listeners that aren't passive; without it the browser would
    // zoom the whole page as well.
    const options = { passive: false, signal: listeners.signal };
    frame.addEventListener(
      'wheel',
      (event) => {
        if (!event.ctrlKey) return;
        event.preventDefault();
        // Equal turns multiply equally: a `deltaY` of -100 enlarges by about 1.4, and 100 takes
        // that back.
        zoomTo(zoom * Math.exp(-event.deltaY / 300), event.clientX, event.clientY);
      },
      options,
    );
    frame.addEventListener(
      'dblclick',
      ({ clientX, clientY }) => zoomTo(zoom > 1 ? 1 : DOUBLE_CLICK_ZOOM, clientX, clientY),
      options,
    );
    let fingers: ReturnType<typeof spread>;
    frame.addEventListener(
      'touchstart',
      ({ touches }) => {
        fingers = spread(touches);
      },
      options,
    );
    frame.addEventListener(
      'touchmove',
      (event) => {
        const now = spread(event.touches);
        if (!now || !fingers) return;
        event.preventDefault();
        // Measured from the previous move, not from the start: fingers going from 100 to 110 apart
        // enlarge by 1.1.
        zoomTo((zoom * now.distance) / fingers.distance, now.x, now.y);
        fingers = now;
      },
      options,
    );
    return () => {
      clearTimeout(rest);
      listeners.abort();
    };
  }, [scroller]);

  return restingZoom;
};
