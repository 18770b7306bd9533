/*
 * Works out which actions an opened message offers and what each of them does. The channel's
 * context arrives with the opened message, not through a React context, and closing goes through
 * `closeMessage` and its store. `messageActions` chooses the names, and the table supplies title,
 * icon and work for them. Copying and editing first need the readable text and get it from
 * `withText`.
 */
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { alert } from '../../utils/alert';
import { showAlert } from '../../utils/showAlert';
import { composerOf } from '../composer/composerOf';
import type { IconName } from '../icons/Icon';
import { useChatContext, useClient } from '../root/ChatContext';
import { copyText } from './copyText';
import { type ActionName, messageActions } from './messageActions';
import { closeMessage, type OpenMessage } from './openMessage';

export type MessageAction = {
  name: ActionName;
  title: TextKey;
  icon: IconName;
  run(): unknown;
};

/** Whatever doesn't work says so, under the name of what was tried. */
const attempt = async (title: TextKey, work: Promise<unknown>) => {
  // Waits for work that has already started. A rejection becomes an alert headed by the action's
  // title and goes no further.
  try {
    await work;
  } catch {
    showAlert('common.unknownErrorMessage', title);
  }
};

const askToDelete = (run: () => void) =>
  alert(
    translate('Channel.deleteMessage'),
    translate('Channel.wantDeleteMessage'),
    [
      { text: translate('common.cancel'), style: 'cancel', onPress: closeMessage },
      {
        text: translate('common.delete'),
        style: 'destructive',
        // Closes before the deletion starts and doesn't wait for its outcome; a failure is told
        // later by `attempt`.
        onPress: () => {
          closeMessage();
          run();
        },
      },
    ],
    { cancelable: false },
  );

/** What the doctor can do with the message that he has opened */
export const useMessageActions = ({ context, message, threadId }: OpenMessage): MessageAction[] => {
  const client = useClient();
  const { decryptedTexts } = useChatContext();
  const { channel } = context;
  const { user } = message;
  const composer = composerOf(channel, threadId);
  // The member's record in the channel is asked first, then the user on the message. With neither,
  // nobody counts as blocked.
  const isBlocked = !!(channel.state.members[user?.id ?? '']?.user ?? user)?.banned;

  // A message without text hands on an empty one and skips decryption. Otherwise `use` is called
  // only if decryption gives a `text`; a missing `decryptedTexts` or any other result leads to the
  // alert. `from` is the opened message unless the caller names another, as editing does.
  const withText = async (use: (text: string) => void, from = message) => {
    const decrypted = from.text ? await decryptedTexts?.decrypt(from, channel) : { text: '' };
    if (decrypted && 'text' in decrypted) use(decrypted.text);
    else showAlert('Channel.cantDecryptThisMessage');
  };
  // He goes on with what was refused. The message still shows its own text, remembered by its id.
  const toEdit = message.refused_text
    ? { ...message, id: `${message.id} refused`, text: message.refused_text }
    : message;
  // Bans or unbans by the same `isBlocked` that chose the title, so both agree.
  const block = async () => {
    if (user) await (isBlocked ? client.unbanUser(user.id) : client.banUser(user.id));
  };

  // Each entry takes the title as an argument, so that a failure is reported under the words that
  // were pressed. Editing reads from `toEdit` but hands `message` to the composer: for `m1` with a
  // refused text, decryption sees the id `m1 refused`, while the correction still belongs to `m1`.
  const actions: Record<ActionName, [TextKey, IconName, (title: TextKey) => unknown]> = {
    retry: [
      'Channel.resend',
      'Refresh',
      (title) => attempt(title, context.retrySendMessage(message)),
    ],
    quotedReply: ['Channel.replyToMessage', 'CurveLineLeftUp', () => composer.quote(message)],
    threadReply: ['Channel.threadReply', 'ThreadReply', () => context.openThread(message)],
    editMessage: [
      'Channel.editMessage',
      'Edit',
      () => withText((text) => composer.edit(message, text), toEdit),
    ],
    copyMessage: ['Channel.copyMessage', 'Copy', () => withText(copyText)],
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
      (title) => askToDelete(() => void attempt(title, context.deleteMessage(message))),
    ],
  };
  const names = messageActions({
    message,
    isOwn: user?.id === client.userID,
    isInThread: !!threadId,
    capabilities: channel.data.own_capabilities,
  });
  // Keeps the order of `names`, and binds the title so that `run` needs no argument.
  return names.map((name) => {
    const [title, icon, run] = actions[name];
    return { name, title, icon, run: () => run(title) };
  });
};
