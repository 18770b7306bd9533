import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useIsFocusedScreen } from '../../navigation/useIsFocusedScreen';
import { followFront } from '../../utils/focusInFront.web';
import { taps } from '../../utils/taps';
import { noHeader, OldNotes } from '../headers/oldNotes';
import type { NamedModalProps } from './namedModalProps';

const ways = {
  none: undefined,
  fade: { opacity: [0, 1] },
  slide: { transform: ['translateY(100%)', 'none'] },
};

/** In milliseconds */
const DURATION = 250;

/**
 * A sheet of a screen: hidden while another screen is in front, and unchanged when the doctor comes
 * back.
 */
export const Modal = ({
  visible = true,
  label,
  role,
  'aria-describedby': description,
  transparent,
  animationType = 'none',
  onRequestClose,
  children,
}: NamedModalProps) => {
  const isInFront = useIsFocusedScreen();
  const isOpen = visible && isInFront;
  const dialog = useRef<HTMLDivElement>(null);
  // It is still seen while it closes.
  const [isSeen, setSeen] = useState(isOpen);
  if (isOpen && !isSeen) setSeen(true);

  useLayoutEffect(() => {
    if (isOpen) taps.appear(dialog.current);
    followFront();
  }, [isOpen]);
  useEffect(() => followFront, []);

  const move = useEffectEvent(() => {
    const way = ways[animationType];
    if (!way && !isOpen) setSeen(false);
    if (!way || !isSeen) return;
    const direction = isOpen ? 'normal' : 'reverse';
    const fill = isOpen ? 'none' : 'forwards';
    const easing = 'cubic-bezier(0.215, 0.61, 0.355, 1)';
    return dialog.current?.animate(way, { duration: DURATION, direction, easing, fill });
  });
  useLayoutEffect(() => {
    const movement = move();
    if (movement && !isOpen) movement.onfinish = () => setSeen(false);
    return () => movement?.cancel();
  }, [isOpen]);

  const close = useEffectEvent((event: KeyboardEvent) => {
    // One that ends a word that is being composed doesn't count, nor one that is held.
    if (event.key !== 'Escape' || event.isComposing || event.repeat) return;
    // Those below hear the key, too.
    if (dialog.current?.inert) return;
    event.stopImmediatePropagation();
    onRequestClose?.(event as never);
  });
  useLayoutEffect(() => {
    if (!isOpen) return;
    // Not "keyup": the browser keeps to itself the press that closes its own list, file dialog or full
    // screen, but not the release. First of all, since fields pass no key on.
    document.addEventListener('keydown', close, true);
    return () => document.removeEventListener('keydown', close, true);
  }, [isOpen]);

  if (!visible && !isSeen) return null;
  const spoken = {
    role: role ?? 'dialog',
    'aria-label': label,
    'aria-describedby': description,
    'aria-modal': true,
    // While it closes, screen readers and the back button must ignore it.
    'aria-hidden': !isOpen,
  };
  return createPortal(
    <div
      ref={dialog}
      {...spoken}
      tabIndex={-1}
      style={{
        ...layer,
        backgroundColor: transparent ? undefined : 'white',
        pointerEvents: isOpen ? undefined : 'none',
        visibility: isSeen ? undefined : 'hidden',
      }}
    >
      <OldNotes value={noHeader}>{children}</OldNotes>
    </div>,
    // Beside the app, which it covers: what stands on the page by itself stays in reach.
    document.getElementById('root') as HTMLElement,
  );
};

const layer = {
  display: 'flex',
  flexDirection: 'column',
  inset: 0,
  position: 'fixed',
  zIndex: 9999,
} as const;
