import { backEnd } from '../../api/backEnd';
import type { Id } from '../../api/records/values';
import { request } from '../../api/request';
import { translate } from '../../i18n/i18n';
import { navigateToChannel } from '../../navigation/navigateToChannel';
import { E3KitGroupId } from '../../platform/encryption/E3KitGroupId';
import { createGroup, deleteGroup } from '../../platform/encryption/groupOperations';
import { alert } from '../../utils/alert';
import { showToast } from '../../utils/showToast';

/** The screen that asks for a chat. The doctor may leave it before the chat is there. */
type Asking = { setBusy: (isBusy: boolean) => void; isOpen: () => boolean };

const TOO_FEW_MEMBERS = 200032;

/** Opens the encrypted chat with a colleague, or offers to move the older conversation there. */
export const openDirectChat = async (userId: Id | undefined, name: string, screen: Asking) => {
  screen.setBusy(true);
  try {
    if (!userId) throw new Error('no account');
    const { twilio_conv_id: conversation } = await backEnd().createDirectMsg(userId);
    if (!conversation) return;
    const { code, data } = await request().getChatChannel(conversation);
    if (!screen.isOpen()) return;
    if (code === 200 && data?.channel_id) navigateToChannel(data.channel_id);
    else offerUpgrade(() => upgradeDirectConversation(conversation, name, screen));
  } catch (failure) {
    console.warn('Direct chat:', (failure as Error | undefined)?.message);
    if (!screen.isOpen()) return;
    alert(
      translate('common.alert'),
      translate('common.alertContent.alertChatError', { userName: name }),
    );
  } finally {
    screen.setBusy(false);
  }
};

const offerUpgrade = (onPress: () => void) =>
  alert(translate('common.alert'), translate('common.alertContent.alertChat'), [
    { text: translate('common.alertContent.alertChatUpgradeV2'), onPress },
    { text: translate('common.close'), style: 'cancel' },
  ]);

/** Moves a conversation to an encrypted channel and opens it. A half-made channel is removed. */
export const upgradeDirectConversation = async (
  conversation: string,
  name: string,
  screen: Asking,
) => {
  screen.setBusy(true);
  try {
    const channel = await moveConversation(conversation, name);
    if (channel) {
      showToast(true, 'success', translate('Channel.success'));
      if (screen.isOpen()) navigateToChannel(channel);
    } else await removeChannel(conversation);
  } catch (failure) {
    console.warn('Chat upgrade:', (failure as Error | undefined)?.message);
    await removeChannel(conversation);
    alert(translate('Channel.transitionFailed'), translate('Channel.tryAgainOrContact'));
  } finally {
    screen.setBusy(false);
  }
};

/** The new channel's id, or nothing where the conversation has to stay as it is. */
const moveConversation = async (conversation: string, name: string) => {
  const body = { twillio_channel_id: conversation, next_migrate: false };
  const { code, user_migrated, user_not_migrate, migrate_channel_get_streams } = (
    await request().postChatCreateChannel(body)
  ).data;
  if (code === TOO_FEW_MEMBERS) return undefined;
  if (user_not_migrate?.length) {
    showToast(true, 'success', translate('Channel.cannotConvert2', { username: name }));
    return undefined;
  }
  const { created_by, cid, channel_id } = migrate_channel_get_streams ?? {};
  if (!created_by || !cid || !channel_id) throw new Error('no channel');

  const group = E3KitGroupId(cid);
  const members = user_migrated?.map(({ id }) => String(id)) ?? [];
  // An earlier attempt may have left its group.
  await deleteGroup(group);
  await createGroup(group, members, String(created_by));
  return channel_id;
};

const removeChannel = (conversation: string) =>
  backEnd()
    .postChatDeleteChannel({ twillio_channel_id: conversation })
    .catch(() => {});
