/*
 * Builds the list of what can be done with one message. A table gives each action its title, icon
 * and work; `messageActions` picks the allowed names and their order, and the hook then binds each
 * title to its work. Resending, pinning, blocking and deleting go through `attempt`, which turns a
 * rejection into an alert. A deletion asks first, and closes the overlay only with the answer.
 */
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';
import { showAlert } from '../../utils/showAlert';
import type { OpenMessage } from '../attachments/cover';
import { useChatContext, useClient } from '../base/ChatContext';
import { useChannelContext } from '../channel/ChannelContext';
import { composerOf } from '../composer/composerOf';
import { leaveCorrection } from '../composer/leaveCorrection';
import type { IconName } from '../icons/Icon';
import { readableText } from '../message/readableText';
import { useEditing } from '../message/useEditing';
import { useMessageText } from '../message/useMessageText';
import { copyMessage } from './copyMessage';
import { type ActionName, messageActions } from './messageActions';

export type MessageAction = {
  name: ActionName;
  title: TextKey;
  icon: IconName;
  run(): unknown;
};

/** Whatever doesn't work says so, under the name of what was tried. */
const attempt = async (title: TextKey, work: Promise<unknown>) => {
  // The work is already under way when it is passed in. Its rejection ends here, so callers may
  // ignore the returned promise.
  try {
    await work;
  } catch {
    showAlert('common.unknownErrorMessage', title);
  }
};

/**
 * Both buttons have to call `close`: while the question is open the overlay shows only its ground,
 * and nothing on it closes it.
 */
const askToDelete = (close: () => void, run: () => void) =>
  alert(
    translate('Channel.deleteMessage'),
    translate('Channel.wantDeleteMessage'),
    [
      { text: translate('common.cancel'), style: 'cancel', onPress: close },
      {
        text: translate('common.delete'),
        style: 'destructive',
        onPress: () => {
          close();
          run();
        },
      },
    ],
    { cancelable: false },
  );

type Props = OpenMessage & { onClose: () => void };

/** What the doctor can do with the message that he has opened */
export const useMessageActions = ({ message, threadId, onClose }: Props): MessageAction[] => {
  const client = useClient();
  const { decryptedTexts } = useChatContext();
  const context = useChannelContext();
  const { channel } = context;
  const { user } = message;
  const composer = composerOf(channel, threadId);
  // A message that is here already doesn't hear of it.
  const isBlocked = !!(channel.state.members[user?.id ?? '']?.user ?? user)?.banned;

  // This text only helps to decide whether copying is offered. `copy` asks for the text again when
  // it is pressed.
  const { text } = useMessageText(message);
  const edit = useEditing(channel, message, threadId);
  const copy = async () => {
    const text = await readableText(message, channel, decryptedTexts);
    // `undefined` leaves the clipboard as it was.
    if (text !== undefined) copyMessage(text);
  };
  // Uses the same `isBlocked` as the title in the table, so the row does what it says. Without a
  // user it resolves and does nothing.
  const block = async () => {
    if (user) await (isBlocked ? client.unbanUser(user.id) : client.banUser(user.id));
  };

  // `Record` makes the compiler demand an entry for every `ActionName`. The entries hold
  // functions, so building the table in each render starts no work.
  const actions: Record<ActionName, [TextKey, IconName, (title: TextKey) => unknown]> = {
    retry: [
      'Channel.resend',
      'Refresh',
      (title) => attempt(title, context.retrySendMessage(message)),
    ],
    quotedReply: [
      'Channel.replyToMessage',
      'CurveLineLeftUp',
      () => leaveCorrection(composer, () => composer.quote(message)),
    ],
    threadReply: ['Channel.threadReply', 'ThreadReply', () => context.openThread(message)],
    editMessage: ['Channel.editMessage', 'Edit', edit],
    copyMessage: ['Channel.copyMessage', 'Copy', copy],
    pinMessage: [
      'Channel.pinMessage',
      'Pin',
      (title) => attempt(title, client.pinMessage(message)),
    ],
    unpinMessage: [
      'Channel.unpinMessage',
      'Unpin',
      (title) => attempt(title, client.unpinMessage(message)),
    ],
    blockUser: [
      isBlocked ? 'Channel.unblockUser' : 'Channel.blockUser',
      'UserDelete',
      (title) => attempt(title, block()),
    ],
    deleteMessage: [
      'Channel.deleteMessage',
      'Delete',
      (title) =>
        askToDelete(onClose, () => {
          // The store is read at the moment of deletion, not at render. If the composer is
          // correcting this very message, it stops first; otherwise it would go on correcting a
          // message that is being deleted.
          if (composer.store.getState().editing?.message.id === message.id) composer.stopEditing();
          void attempt(title, context.deleteMessage(message));
        }),
    ],
  };
  const names = messageActions({
    message,
    text,
    isOwn: channel.isOwn(message),
    isInThread: !!threadId,
    capabilities: channel.data.own_capabilities,
  });
  return names.map((name) => {
    const [title, icon, run] = actions[name];
    return { name, title, icon, run: () => run(title) };
  });
};
