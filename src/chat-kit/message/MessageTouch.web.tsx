import type { MouseEvent } from 'react';
import { translate } from '../../i18n/i18n';
import { colors } from '../base/theme';
import { longPress } from './longPress';
import type { MessageTouchProps } from './messageTouchProps';

// The browser shows and hides the buttons: messages aren't drawn again for a mouse that passes.
const sheet = document.createElement('style');
sheet.textContent = `
.message-area { display: flex; flex-direction: column; position: relative; }
.message-options {
  background: none; border: none; color: ${colors.grey}; cursor: pointer; font-size: 9px; height: 36px;
  left: 100%; letter-spacing: 2px; padding: 0; pointer-events: none; position: absolute; top: 0;
  width: 36px;
}
.message-options.own { left: auto; right: 100%; }
.message-area:hover > .message-options, .message-options:focus-visible { pointer-events: auto; }
.message-area:hover > .message-options::before,
.message-options:focus-visible::before { content: '•••'; }
@media (pointer: coarse) { .message-area { -webkit-user-select: none; user-select: none; } }`;
document.head.append(sheet);

/** Whether a click was for the message: not for a button in it, nor the end of selecting its text. */
const isMeant = ({ target, currentTarget }: MouseEvent) =>
  (target as Element).closest('[role], button, .message-area') === currentTarget &&
  getSelection()?.isCollapsed !== false;

/** Opens a message on a long press, a right click and the button beside it. */
export const MessageTouch = ({ isOwn, name, onOpen, onPress, children }: MessageTouchProps) => {
  const openInPlaceOfMenu =
    onOpen &&
    ((event: MouseEvent) => {
      event.preventDefault();
      onOpen();
    });
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button is there for the keyboard
    // biome-ignore lint/a11y/noStaticElementInteractions: and for screen readers
    <div
      className="message-area"
      onClick={(event) => {
        if (isMeant(event)) onPress?.();
      }}
      onContextMenu={openInPlaceOfMenu}
      {...(onOpen && longPress(onOpen))}
    >
      {children}
      {onOpen ? (
        <button
          type="button"
          className={isOwn ? 'message-options own' : 'message-options'}
          aria-label={`${translate('Channel.messageOptions')}${name ? `: ${name}` : ''}`}
          onClick={openInPlaceOfMenu}
        />
      ) : null}
    </div>
  );
};
