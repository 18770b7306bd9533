/*
 * Turns pointer, touch, click and wheel events on a frame into views of the picture, using the
 * same geometry as the phones. The current view lives inside one effect instead of in React state,
 * so a move needs no render. Handlers work out the next view and pass it to `show`, which stores
 * it, tells the caller what changed and sets the styles. When the last finger is lifted, the
 * place, the way and the speed decide between a turn, closing and going back.
 */
import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import {
  CLOSE_UP,
  isPulledDown,
  moveBy,
  type PictureView,
  pullOf,
  scaleOf,
  turnBy,
  WHOLE,
  zoomTo,
} from './view';
import type { ZoomPictureProps } from './ZoomPicture';

/** In milliseconds: as long as one click may turn out to be the first of two. */
const DOUBLE_CLICK = 250;
/** In points: no finger keeps quite still. */
const STILL = 8;

type Wishes = Pick<
  ZoomPictureProps,
  'onPullDown' | 'onPull' | 'onTap' | 'onZoom' | 'onTurn' | 'isAside'
>;

/**
 * Lets the picture inside a frame be zoomed and moved in the browser: by fingers, the mouse, its
 * wheel or a double click.
 */
export const useZoom = (
  frame: RefObject<HTMLElement | null>,
  { onPullDown, onPull, onTap, onZoom, onTurn, isAside }: Wishes,
) => {
  // Effect events call the latest callbacks, so new functions at each render don't restart the
  // effect below; a restart would forget the zoom.
  const close = useEffectEvent(() => onPullDown?.());
  const tellPull = useEffectEvent((way: number) => onPull?.(way));
  const tap = useEffectEvent(() => onTap?.());
  const tellZoom = useEffectEvent((isZoomed: boolean) => onZoom?.(isZoomed));
  const turn = useEffectEvent((step: number) => onTurn?.(step));
  const reset = useRef(() => {});
  // Just whether the callbacks exist matters to the effect, so it depends on these two flags and
  // not on the functions.
  const canClose = Boolean(onPullDown);
  const isOnStrip = Boolean(onZoom);

  useEffect(() => {
    const element = frame.current;
    const picture = element?.firstElementChild as HTMLImageElement | undefined;
    if (!element || !picture) return;

    let view = WHOLE;
    /** Sideways the browser scrolls the strip, unless the picture is enlarged. */
    const leaveSideways = () => {
      element.style.touchAction = isOnStrip && view.zoom === 1 ? 'pan-x' : 'none';
    };
    leaveSideways();
    // Measured afresh at each use, as the frame may change its size. Until the image has loaded, 0
    // / 0 gives NaN and the shape counts as 1.
    const size = () => ({
      width: element.clientWidth,
      height: element.clientHeight,
      shape: picture.naturalWidth / picture.naturalHeight || 1,
    });
    // The one place that changes `view`. It compares before and after, so the caller hears of a
    // pull or zoom only when it differs.
    const show = (next: PictureView, isSlow = false) => {
      const wasZoomed = view.zoom > 1;
      const wayBefore = pullOf(view);
      view = next;
      if (pullOf(view) !== wayBefore) tellPull(pullOf(view));
      if (view.zoom > 1 !== wasZoomed) {
        leaveSideways();
        tellZoom(!wasZoomed);
      }
      picture.style.transition = isSlow ? 'transform 200ms' : '';
      // Translating stands before scaling so that x and y stay points of the frame; the other way
      // round they would be multiplied by the zoom.
      picture.style.transform = `translate(${view.x}px, ${view.y}px) scale(${scaleOf(view, size())})`;
    };
    reset.current = () => show(WHOLE);

    const pointOf = ({ clientX, clientY }: { clientX: number; clientY: number }) => {
      const { left, top } = element.getBoundingClientRect();
      return { x: clientX - left, y: clientY - top };
    };

    const fingers = new Map<number, { x: number; y: number }>();
    /** Points per second */
    let speed = { x: 0, y: 0 };
    let movedAt = 0;
    /** Where the first finger came down, and how the picture lay then */
    let begun = { x: 0, y: 0, view };
    /** In points: a finger that has moved doesn't tap. */
    let way = 0;

    const move = (event: PointerEvent) => {
      const before = fingers.get(event.pointerId);
      // A mouse that moves with no button pressed isn't in the map and does nothing.
      if (!before) return;
      const now = pointOf(event);
      way += Math.hypot(now.x - before.x, now.y - before.y);
      fingers.set(event.pointerId, now);
      const other = [...fingers].find(([id]) => id !== event.pointerId)?.[1];
      if (other) {
        const distance = (point: typeof now) => Math.hypot(point.x - other.x, point.y - other.y);
        const middle = { x: (now.x + other.x) / 2, y: (now.y + other.y) / 2 };
        // Each finger's event is measured against the other one at rest: from 100 to 110 points
        // apart gives 1.1, so zoom 2 becomes 2.2. The lower bound of 1 avoids dividing by zero.
        const growth = distance(now) / Math.max(distance(before), 1);
        show(zoomTo(view, view.zoom * growth, middle, size()));
        return;
      }
      const step = { x: now.x - before.x, y: now.y - before.y };
      // At least a millisecond, so that two events of the same time don't divide by zero. 8 points
      // in 16 ms make 500 points per second.
      const seconds = Math.max(event.timeStamp - movedAt, 1) / 1000;
      speed = { x: step.x / seconds, y: step.y / seconds };
      movedAt = event.timeStamp;
      if (view.zoom > 1 || canClose) show(moveBy(view, step, size()));
    };

    const letGo = (event: PointerEvent) => {
      const last = fingers.get(event.pointerId);
      // While another finger is still down, nothing is decided.
      if (!fingers.delete(event.pointerId) || !last || fingers.size > 0) return;
      const isLifted = event.type === 'pointerup';
      if (view.zoom > 1) {
        const way = { x: last.x - begun.x, y: last.y - begun.y };
        // A changed zoom means the gesture was a pinch, and a cancelled pointer isn't a wish to
        // turn.
        const isMoved = isLifted && view.zoom === begun.view.zoom;
        const step = isMoved && turnBy(begun.view, way, speed.x, size());
        if (step) turn(step);
        return;
      }
      if (canClose && isLifted && isPulledDown(view, speed.y, size())) close();
      else show(WHOLE, true);
    };

    const listeners = new AbortController();
    // `preventDefault` has no effect in passive listeners; the signal removes all of them at once.
    const options = { passive: false, signal: listeners.signal };
    element.addEventListener(
      'pointerdown',
      (event) => {
        // Keeps the moves coming when the pointer leaves the frame, so the finger doesn't get
        // stuck in the map.
        element.setPointerCapture(event.pointerId);
        const point = pointOf(event);
        if (fingers.size === 0) begun = { ...point, view };
        fingers.set(event.pointerId, point);
        speed = { x: 0, y: 0 };
        way = 0;
        movedAt = event.timeStamp;
      },
      options,
    );
    element.addEventListener('pointermove', move, options);
    element.addEventListener('pointerup', letGo, options);
    element.addEventListener('pointercancel', letGo, options);
    // Two fingers zoom; the browser would take them for a scroll.
    element.addEventListener(
      'touchstart',
      (event) => {
        if (event.touches.length > 1) event.preventDefault();
      },
      options,
    );
    let waiting: ReturnType<typeof setTimeout>;
    element.addEventListener(
      'click',
      () => {
        clearTimeout(waiting);
        // A tap waits in case a second click follows. That click restarts the wait, and the double
        // click then ends it without a tap.
        if (way < STILL) waiting = setTimeout(tap, DOUBLE_CLICK);
      },
      options,
    );
    element.addEventListener(
      'dblclick',
      (event) => {
        clearTimeout(waiting);
        show(zoomTo(view, view.zoom > 1 ? 1 : CLOSE_UP, pointOf(event), size()), true);
      },
      options,
    );
    element.addEventListener(
      'wheel',
      (event) => {
        event.preventDefault();
        // The exponent makes opposite turns cancel out: a deltaY of -100 enlarges by about 1.4,
        // and 100 shrinks by the same factor.
        show(zoomTo(view, view.zoom * Math.exp(-event.deltaY / 300), pointOf(event), size()));
      },
      options,
    );
    return () => {
      clearTimeout(waiting);
      listeners.abort();
    };
  }, [frame, canClose, isOnStrip]);

  useEffect(() => {
    // Has to stand after the effect above, which fills `reset` first when both run.
    if (isAside) reset.current();
  }, [isAside]);
};
