import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { beginAtTitle, followFront } from '../utils/focusInFront.web';

type Props = { isCovered: boolean; children: ReactNode };

const SCREEN = 'screen';

/** A screen has one title; its other headings stand below that. It may hold a stack of more screens. */
const rankHeadings = (screen: Element) => {
  const headings = [...screen.querySelectorAll('h1')];
  const [, ...others] = headings.filter((heading) => heading.closest(`.${SCREEN}`) === screen);
  for (const heading of others) heading.ariaLevel = '2';
};

/** Makes a screen one of the layers between which the keyboard's focus moves, see `focusInFront`. */
export const FocusKeeper = ({ isCovered, children }: Props) => {
  const screen = useRef<HTMLDivElement>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another screen is in front then.
  useLayoutEffect(followFront, [isCovered]);

  useEffect(() => {
    const place = screen.current;
    if (isCovered || !place) return;
    const look = () => {
      rankHeadings(place);
      beginAtTitle(place);
    };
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
