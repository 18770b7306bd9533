import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';

type Props = { isCovered: boolean; children: ReactNode };

const TITLE = 'h1';

/** The browser takes the focus from what is covered only later. */
const isInSight = (element: Element | null) =>
  !!element && element !== document.body && getComputedStyle(element).visibility !== 'hidden';

const SCREEN = 'screen';

/** A screen has one title; its other headings stand below that. It may hold a stack of more screens. */
const rankHeadings = (screen: Element) => {
  const headings = [...screen.querySelectorAll(TITLE)];
  const [, ...others] = headings.filter((heading) => heading.closest(`.${SCREEN}`) === screen);
  for (const heading of others) heading.ariaLevel = '2';
};

/**
 * A new screen begins at its title, so that a screen reader says what has opened. On one to which the
 * doctor comes back he goes on where he was.
 */
export const FocusKeeper = ({ isCovered, children }: Props) => {
  const screen = useRef<HTMLDivElement>(null);
  const last = useRef<EventTarget>(null);

  useEffect(() => {
    const keep = ({ target }: FocusEvent) => {
      last.current = target;
    };
    const place = screen.current;
    place?.addEventListener('focusin', keep);
    return () => place?.removeEventListener('focusin', keep);
  }, []);

  useLayoutEffect(() => {
    // Something else on the screen has already taken the focus on purpose.
    if (isCovered || document.activeElement !== document.body) return;
    if (last.current instanceof HTMLElement) last.current.focus({ preventScroll: true });
  }, [isCovered]);

  useEffect(() => {
    const place = screen.current;
    if (isCovered || !place) return;
    const look = () => {
      rankHeadings(place);
      const { activeElement } = document;
      const start = last.current instanceof Element ? last.current : undefined;
      // Whoever clicks beside the title, into a text or a list, goes on there with the keys.
      const hasLeft = start?.isConnected && activeElement === document.body;
      const hasBegun = start && !start.matches(TITLE);
      if (hasLeft || hasBegun || place.contains(activeElement) || isInSight(activeElement)) return;
      const title = place.querySelector<HTMLElement>(`${TITLE}:not(:empty)`);
      if (!title) return;
      title.tabIndex = -1;
      title.focus({ preventScroll: true });
    };
    // The title may come late, and once more with what is loaded.
    const observer = new MutationObserver(look);
    observer.observe(place, { characterData: true, childList: true, subtree: true });
    look();
    return () => observer.disconnect();
  }, [isCovered]);

  return (
    <div ref={screen} className={SCREEN} style={{ display: 'contents' }}>
      {children}
    </div>
  );
};
