/*
 * Shows the other person of a conversation between two, with switches for the conversation's
 * notifications and for muting that person, and links to what was sent. Details finds the person
 * among the members and hands them to Person for the upper part. The two switches are independent:
 * one works on the channel, the other on the user through the client.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { useClient } from '../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { useHasMuted } from '../../../chat-kit/base/useHasMuted';
import { useHeard } from '../../../chat-kit/base/useHeard';
import { otherMembersOf } from '../../../chat-kit/channel/channelMembers';
import { Avatar } from '../../../chat-kit/message/Avatar';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import type { ChatUser } from '../../../platform/chat/records';
import { useTimePassing } from '../../../utils/useTimePassing';
import { ScreenHeader } from '../parts/ScreenHeader';
import { getUserActivityStatus } from '../records';
import { ChannelFilesLinks } from './parts/ChannelFilesLinks';
import { DetailSwitch } from './parts/DetailRow';
import { OpenedChannel } from './parts/OpenedChannel';
import { useChannelMute } from './useChannelMute';
import { repeatable, useChatChange } from './useChatChange';

const Details = ({ channel }: { channel: ChatChannel }) => {
  const client = useClient();
  // Undefined when there is no other member, so the code up to the early return has to cope with
  // that.
  const other = useHeard(channel, () => otherMembersOf(channel)[0]?.user);
  // Its switch speaks of notifications and not of muting, so the value is turned round: a muted
  // channel shows the switch off.
  const channelMute = useChannelMute(channel);
  const isMuted = useHasMuted(other?.id);
  // The present state decides the direction: a muted user is unmuted, any other is muted. The id
  // comes as an argument from the switch, which is drawn only when the other person is known.
  const userMute = useChatChange(
    repeatable((id: string) => (isMuted ? client.unmuteUser(id) : client.muteUser(id))),
  );

  // Must come after the hooks above, since the person may be missing in one render and there in
  // the next.
  if (!other) return null;
  return (
    <ScrollView>
      <Person user={other} />
      <DetailSwitch
        icon="Notification"
        tx="Channel.noti"
        isOn={!channelMute.isMuted}
        isBusy={channelMute.isBusy}
        onSwitch={channelMute.toggle}
      />
      <DetailSwitch
        icon="Mute"
        tx="Channel.muteUser"
        isOn={isMuted}
        isBusy={userMute.isPending}
        onSwitch={() => userMute.mutate(other.id)}
      />
      <ChannelFilesLinks channelId={channel.id ?? ''} />
    </ScrollView>
  );
};

const Person = ({ user }: { user: ChatUser }) => {
  // The activity status is worked out while rendering, so it would grow old on a screen left open.
  // This hook renders Person again as time passes, without the switches and links around it.
  useTimePassing('minute');
  return (
    <View style={[styles.person, { borderBottomColor: colors.white_smoke }]}>
      <Avatar size={72} image={user.image} name={user.name} online={user.online} />
      <Text role="heading" style={styles.name}>
        {user.name}
      </Text>
      <Text style={chatTexts.quiet}>{getUserActivityStatus(user)}</Text>
      <Text style={chatTexts.quiet}>{`@${user.id}`}</Text>
    </View>
  );
};

/** The colleague of a conversation between two */
export default function OneOnOneChannelDetailScreen() {
  return (
    <ScreenFrame>
      <ScreenHeader />
      <OpenedChannel>{(channel) => <Details channel={channel} />}</OpenedChannel>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  person: { alignItems: 'center', borderBottomWidth: 8, gap: 6, padding: 16 },
  name: { ...chatTexts.title, marginTop: 6 },
});
