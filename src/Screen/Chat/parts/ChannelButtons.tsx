/*
 * Offers up to two buttons for a channel: one calls the other member, the other opens the older
 * conversation whose id the channel carries. Each appears on its own condition, and hasButtons
 * tells the header beforehand whether there will be any.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../Components/buttons/IconButton';
import { useHeard } from '../../../chat-kit/base/useHeard';
import { isDirect, isOneOnOne, otherMembersOf } from '../../../chat-kit/channel/channelMembers';
import { Icon } from '../../../chat-kit/icons/Icon';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { callDoctor } from '../../../session/calls/callAccount';

/**
 * IS or CH may stand anywhere in the id, not only at its start. An absent or empty id counts as
 * none.
 */
const hasOlder = ({ data: { twillioId } }: ChatChannel) => !!twillioId && /IS|CH/.test(twillioId);

/**
 * Has to stay in step with the conditions for the two buttons below: the header leaves them out
 * altogether when this is false.
 */
export const hasButtons = (channel: ChatChannel) => isOneOnOne(channel) || hasOlder(channel);

/** Calls the colleague, and leads to the older conversation that the channel has replaced. */
export const ChannelButtons = ({ channel }: { channel: ChatChannel }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // Undefined unless the channel is one on one, and then there is no call button.
  const other = useHeard(channel, () =>
    isOneOnOne(channel) ? otherMembersOf(channel)[0] : undefined,
  );
  const olderId = useHeard(channel, () => (hasOlder(channel) ? channel.data.twillioId : undefined));

  const call = () => {
    const { name, image } = other?.user ?? {};
    void callDoctor({ id: other?.user_id, name, avatar: image });
  };
  const openOlder = () => {
    const { name, image } = other?.user ?? {};
    // A direct channel hands over the peer, with his id turned from text into a number ('42'
    // becomes 42); any other hands over its name. The room gets the older id as channelId, not the
    // id of this channel.
    navigate('TwilioChatRoom', {
      channelId: olderId,
      ...(isDirect(channel)
        ? { isGroup: false, to_user: { userID: Number(other?.user_id), name, avatar: image } }
        : { isGroup: true, channelName: channel.data.name }),
    });
  };
  return (
    <View style={styles.buttons}>
      {other ? (
        <IconButton
          icon={Images.CHAT_PHONE}
          label={t('WorkspaceMemberDetail.voiceCall')}
          onPress={call}
        />
      ) : null}
      {olderId ? (
        <Pressable
          role="button"
          aria-label={t('Channel.olderConversation')}
          onPress={openOlder}
          style={styles.button}
        >
          <Icon name="Archive" />
        </Pressable>
      ) : null}
    </View>
  );
};

/**
 * At a width of 36 this button leaves 34 of the 70 that ScreenHeader keeps on the right for the
 * call button.
 */
const styles = StyleSheet.create({
  buttons: { alignItems: 'center', flexDirection: 'row' },
  button: { alignItems: 'center', height: 44, justifyContent: 'center', width: 36 },
});
