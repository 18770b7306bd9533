import type { CSSProperties, MouseEvent } from 'react';
import { translate } from '../../i18n/i18n';
import { longPress } from './longPress';
import type { MessageTouchProps } from './messageTouchProps';

// The browser shows and hides the buttons: messages aren't drawn again for a mouse that passes.
const sheet = document.createElement('style');
sheet.textContent = `
.message-options { opacity: 0; pointer-events: none; }
.message-options::before { content: '•••'; }
:hover > .message-options, .message-options:focus-visible { opacity: 1; pointer-events: auto; }
@media (pointer: coarse) { .message-area { -webkit-user-select: none; user-select: none; } }`;
document.head.append(sheet);

const area: CSSProperties = { display: 'flex', flexDirection: 'column', position: 'relative' };

const button: CSSProperties = {
  background: 'none',
  border: 'none',
  color: '#7A7A7A',
  cursor: 'pointer',
  fontSize: 9,
  height: 36,
  letterSpacing: 2,
  padding: 0,
  position: 'absolute',
  top: 0,
  width: 36,
};
const sides = { left: { ...button, left: '100%' }, right: { ...button, right: '100%' } };

/** Opens a message on a long press, a right click and the button beside it. */
export const MessageTouch = ({ isOwn, onOpen, onPress, children }: MessageTouchProps) => {
  const openInPlaceOfMenu = (event: MouseEvent) => {
    event.preventDefault();
    onOpen();
  };
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button is there for the keyboard
    // biome-ignore lint/a11y/noStaticElementInteractions: and for screen readers
    <div
      className="message-area"
      style={area}
      onClick={onPress}
      onContextMenu={openInPlaceOfMenu}
      {...longPress(onOpen)}
    >
      {children}
      <button
        type="button"
        className="message-options"
        aria-label={translate('Channel.messageOptions')}
        onClick={openInPlaceOfMenu}
        style={isOwn ? sides.right : sides.left}
      />
    </div>
  );
};
