/*
 * Decides in a browser whether a room is drawn on its side, and scrolls by touch within it.
 * TurnedFrame calls scrollSideways with its frame and keeps the returned function as the cleanup
 * of its effect.
 */
import { useWindowDimensions } from 'react-native';

/** Nobody turns the screen of a computer. */
export const useIsSideways = () => {
  const { width, height } = useWindowDimensions();
  // A coarse pointer stands for touch: a phone of 390 by 844 is sideways, while an equally narrow
  // window used with a mouse is not. A square window counts as upright, as height may equal width.
  return height >= width && matchMedia('(pointer: coarse)').matches;
};

const overflows = {
  // Axes are those of the content before it is turned; scroll and client sizes ignore the
  // rotation.
  Y: ({ scrollHeight, clientHeight }: Element) => scrollHeight > clientHeight,
  X: ({ scrollWidth, clientWidth }: Element) => scrollWidth > clientWidth,
};

const scrollerOf = (target: EventTarget | null, axis: 'X' | 'Y') => {
  let element = target instanceof Element ? target : null;
  // Needs both: content that is too long, and a style that lets it scroll.
  const scrolls = (one: Element) =>
    overflows[axis](one) && /auto|scroll/.test(getComputedStyle(one)[`overflow${axis}`]);
  // Climbs to the nearest element that scrolls along the axis, or ends at null, and then nothing
  // moves.
  while (element && !scrolls(element)) element = element.parentElement;
  return element;
};

/**
 * Browsers don't scroll a rotated element by touch, so we do it. Returns a function that ends this.
 */
export const scrollSideways = (frame: unknown) => {
  const element = frame as HTMLElement | null;
  let last: Touch | undefined;
  const start = ({ touches }: TouchEvent) => {
    last = touches[0];
  };
  const move = (event: TouchEvent) => {
    const [touch] = event.touches;
    // Two fingers are left to the browser, so pinching still works.
    if (!touch || !last || event.touches.length > 1) return;
    // Keeps the browser from scrolling as well; this needs the listener below to be registered
    // with passive: false.
    event.preventDefault();
    // Turned clockwise, the content's top points to the right of the screen. A finger going 10 to
    // the right thus scrolls down by 10, and one going 10 up scrolls right by 10.
    scrollerOf(event.target, 'Y')?.scrollBy(0, touch.clientX - last.clientX);
    scrollerOf(event.target, 'X')?.scrollBy(last.clientY - touch.clientY, 0);
    last = touch;
  };
  element?.addEventListener('touchstart', start, { passive: true });
  element?.addEventListener('touchmove', move, { passive: false });
  return () => {
    element?.removeEventListener('touchstart', start);
    element?.removeEventListener('touchmove', move);
  };
};
