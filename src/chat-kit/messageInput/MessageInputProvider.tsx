/*
 * Sets up what the parts of the composer share and hands it down as one context value. The
 * composer belongs to the channel or thread, and its store holds the draft; the operations here
 * change that store or pass it on for sending. Sending runs through the checks for a frozen
 * channel, slow mode and links before `composer.send` gets the host. The host holds the functions
 * through which the composer encrypts, sends, edits and keeps files.
 */
import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { alert } from '../../utils/alert';
import { useChatContext, useClient } from '../base/ChatContext';
import { useHeard } from '../base/useHeard';
import { useUnchanged } from '../base/useUnchanged';
import { useChannelContext } from '../channel/ChannelContext';
import { useThreadId } from '../channel/ThreadContext';
import type { ComposerHost } from '../composer/Composer';
import { composerOf } from '../composer/composerOf';
import { noteWriting, slowModeEnd } from '../composer/slowMode';
import { useEncrypt } from '../composer/useEncrypt';
import { useStoredDraft } from '../composer/useStoredDraft';
import { kitText } from '../texts/kitText';
import { MessageInputContext } from './MessageInputContext';
import { caretOf } from './textBox';
import { secondsUntil } from './useCountdown';
import { useScreenshotNotice } from './useScreenshotNotice';

const LINK = /(https?:\/\/|www\.)\S/i;

/** Stands around everything that writes in a conversation. */
export const MessageInputProvider = ({ children }: { children: ReactNode }) => {
  const threadId = useThreadId();
  const { channel, sendMessage, editMessage } = useChannelContext();
  const client = useClient();
  const { offlineStore } = useChatContext();
  const encrypt = useEncrypt(channel);
  const inputBox = useRef<TextInputInstance>(null);
  const disabled = useHeard(channel, () => !!channel.data.frozen);
  const composer = composerOf(channel, threadId);
  useStoredDraft(composer, channel, threadId);
  useScreenshotNotice({ channel, threadId }, sendMessage);
  // Tells the composer whether there is an offline store to keep files in; the host gets
  // `keepFile` under the same condition.
  useEffect(
    () => composer.store.setState({ filesCanWait: !!offlineStore }),
    [composer, offlineStore],
  );

  // Remembered, so that typing doesn't make new functions and redraw all that use the context.
  // That works because they read the draft from the store when called, instead of depending on it.
  const operations = useMemo(() => {
    const { store } = composer;
    // Has three answers: true, false, and undefined while the capabilities aren't known. The
    // callers below treat the last one differently.
    const may = (capability: string) => channel.data.own_capabilities?.includes(capability);
    const host: ComposerHost = {
      encrypt,
      // New messages are noted for slow mode here. `editMessage` is passed on as it is, so a
      // change isn't noted by this host.
      sendMessage(message) {
        noteWriting(channel);
        sendMessage(message, true);
      },
      editMessage,
      keepFile: offlineStore && ((file, begun) => offlineStore.keepFile(file, begun)),
    };
    return {
      onChange(text: string) {
        // Text and caret are written in one step, so nobody reads a new text with an old caret.
        // Writing on also clears the last failure.
        store.setState({ text, isTouched: true, failure: undefined, ...caretOf(inputBox.current) });
        // An emptied box sends no typing event, and neither does a channel with unknown
        // capabilities. A failure is ignored, since the event is a mere hint to others and mustn't
        // disturb the writing.
        if (text && may('send-typing-events')) channel.keystroke(threadId).catch(() => {});
      },
      async sendMessage() {
        const { text, editing } = store.getState();
        // Worked out anew at the moment of sending, as Enter can get here while the button is
        // hidden by the timer.
        const mustWait = !editing && secondsUntil(slowModeEnd(channel, client)) > 0;
        // Ends without a word and leaves the draft in the store, to be sent later.
        if (channel.data.frozen || mustWait) return;
        // Only a plain false forbids links; with unknown capabilities the message goes on. Edited
        // texts are checked too, and a stopped text stays in the box.
        if (LINK.test(text) && may('send-links') === false)
          alert(
            kitText('Links are disabled'),
            kitText('Sending links is not allowed in this conversation'),
          );
        else await composer.send(host);
      },
    };
  }, [channel, client, composer, encrypt, editMessage, offlineStore, sendMessage, threadId]);

  return (
    <MessageInputContext
      value={useUnchanged({ channel, composer, inputBox, disabled, ...operations })}
    >
      {children}
    </MessageInputContext>
  );
};
