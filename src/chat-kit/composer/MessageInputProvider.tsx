import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import type { MessageToSend } from '../../platform/chat/records';
import { justEncrypt } from '../../platform/encryption/textOperations';
import { alert } from '../../utils/alert';
import { useChannelContext } from '../channel/ChannelContext';
import { useChatContext, useClient } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';
import { useUnchanged } from '../root/useUnchanged';
import { kitText } from '../texts/kitText';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { useThreadId } from '../thread/ThreadContext';
import type { ComposerHost } from './Composer';
import { composerOf, startCooldown } from './composerOf';
import { MessageInputContext } from './MessageInputContext';
import { onScreenshot } from './onScreenshot';
import { caretOf } from './textBox';
import { secondsUntil } from './useCountdown';
import { useStoredDraft } from './useStoredDraft';

const LINK = /(https?:\/\/|www\.)\S/i;

/** Stands around everything that writes in a conversation. */
export const MessageInputProvider = ({ children }: { children: ReactNode }) => {
  const threadId = useThreadId();
  const { channel, sendMessage, editMessage } = useChannelContext();
  const client = useClient();
  const { decryptedTexts, offlineStore } = useChatContext();
  const isFocused = useIsFocused();
  const inputBox = useRef<TextInputInstance>(null);
  const disabled = useHeard(channel, () => !!channel.data.frozen);
  const composer = composerOf(channel, threadId);
  useStoredDraft(composer, channel, threadId);
  useEffect(
    () => composer.store.setState({ filesCanWait: !!offlineStore }),
    [composer, offlineStore],
  );

  const operations = useMemo(() => {
    const { store } = composer;
    const may = (capability: string) => channel.data.own_capabilities?.includes(capability);
    const send = (message: MessageToSend, wasDraft: boolean) => {
      sendMessage(message, wasDraft);
      startCooldown(channel, client);
    };
    const host: ComposerHost = {
      async encrypt(text) {
        const group = await decryptedTexts?.groupOf(channel);
        return decryptedTexts && !group ? undefined : justEncrypt(text, group);
      },
      sendMessage: (message) => send(message, true),
      editMessage,
      keepFile: offlineStore && ((file, begun) => offlineStore.keepFile(file, begun)),
    };
    return {
      onChange(text: string) {
        store.setState({ text, failure: undefined, ...caretOf(inputBox.current) });
        if (text && may('send-typing-events')) channel.keystroke(threadId).catch(() => {});
      },
      async sendMessage() {
        const { text, editing, cooldownEndsAt } = store.getState();
        if (channel.data.frozen || (!editing && secondsUntil(cooldownEndsAt) > 0)) return;
        if (LINK.test(text) && !may('send-links'))
          alert(
            kitText('Links are disabled'),
            kitText('Sending links is not allowed in this conversation'),
          );
        else await composer.send(host);
      },
      /** Of a thread the whole channel learns it. */
      async tellScreenshot() {
        if (store.getState().sending || channel.data.frozen) return;
        const text = await host.encrypt(SCREENSHOT_TEXT);
        if (!text) return;
        const place = threadId ? { parent_id: threadId, show_in_channel: true } : {};
        send({ text, attachments: [], mentioned_users: [], ...place }, false);
      },
    };
  }, [channel, client, composer, decryptedTexts, editMessage, offlineStore, sendMessage, threadId]);

  const { tellScreenshot } = operations;
  useEffect(() => {
    if (isFocused) return onScreenshot(() => void tellScreenshot().catch(() => {}));
  }, [isFocused, tellScreenshot]);

  return (
    <MessageInputContext
      value={useUnchanged({ channel, composer, inputBox, disabled, ...operations })}
    >
      {children}
    </MessageInputContext>
  );
};
