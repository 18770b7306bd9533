import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';

type Props = { isCovered: boolean; children: ReactNode };

/** When the doctor comes back to a screen, puts the keyboard focus back where it was. */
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

  return (
    <div ref={screen} style={{ display: 'contents' }}>
      {children}
    </div>
  );
};
