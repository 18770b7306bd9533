import { useEffect, useEffectEvent } from 'react';
import { useIsInSight } from '../../navigation/useIsInSight';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { MessageToSend } from '../../platform/chat/records';
import { composerOf } from '../composer/composerOf';
import { noteWriting } from '../composer/slowMode';
import { useEncrypt } from '../composer/useEncrypt';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { onScreenshot } from './onScreenshot';

type Place = { channel: ChatChannel; threadId?: string };

/**
 * Tells the members when the doctor takes a picture of the surrounding screen, which shows something
 * of their conversation. Of a thread the whole channel learns it.
 */
export const useScreenshotNotice = (
  { channel, threadId }: Place,
  sendMessage: (message: MessageToSend) => void,
) => {
  const encrypt = useEncrypt(channel);
  const isInSight = useIsInSight();

  const tell = useEffectEvent(async () => {
    if (composerOf(channel, threadId).store.getState().sending || channel.data.frozen) return;
    const text = await encrypt(SCREENSHOT_TEXT);
    if (!text) return;
    const place = threadId ? { parent_id: threadId, show_in_channel: true } : {};
    noteWriting(channel);
    sendMessage({ text, attachments: [], mentioned_users: [], ...place });
  });
  useEffect(() => {
    if (isInSight) return onScreenshot(() => void tell().catch(() => {}));
  }, [isInSight]);
};
