/*
 * Fills the sheet about a conversation with its name, a status, a row of its members and a link to
 * the details. Members are heard from the channel, counted for the status of a group and sorted by
 * presence for the row. The link uses the setter from AppOverlayContext to close the sheet that
 * this content stands in.
 */
import { use } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { isOneOnOne } from '../../../../chat-kit/channel/channelMembers';
import { useChannelPreviewDisplayName } from '../../../../chat-kit/channelList/displayName';
import { Avatar } from '../../../../chat-kit/message/Avatar';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import type { ChatMember } from '../../../../platform/chat/records';
import { AppOverlayContext } from '../../AppOverlayContext';
import { groupStatusText } from '../../records';
import { useChannelMembersStatus } from '../../useChannelMembersStatus';
import { openDetails } from '../openDetails';
import { DetailLink } from './DetailRow';
import { SheetTitle } from './SheetTitle';

/** The doctor, then who is there, then the others */
const byPresence = (members: ChatMember[], ownId?: string) => {
  const rankOf = ({ user_id, user }: ChatMember) => {
    // Checked before presence, so the own user comes first even when offline. With the own user
    // offline, A offline and B online the ranks are 0, 2 and 1, which gives the own user, B, A.
    if (user_id === ownId) return 0;
    return user?.online ? 1 : 2;
  };
  // Sorting works in place, so a copy spares the caller's array. Members of equal rank keep the
  // order they came in.
  return [...members].sort((a, b) => rankOf(a) - rankOf(b));
};

/** Says who belongs to a conversation, and leads to its details. */
export const ChannelInfoOverlay = ({ channel }: { channel: ChatChannel }) => {
  const screen = useOwnScreen();
  const setOverlay = use(AppOverlayContext);
  const name = useChannelPreviewDisplayName(channel);
  const status = useChannelMembersStatus(channel);
  // The members are kept as an object by id, while counting and sorting need an array. The own
  // user is among them and so is part of both numbers in a group's status.
  const people = Object.values(useHeard(channel, () => channel.state.members));
  // As many as have a green dot below
  const online = people.filter(({ user }) => user?.online).length;

  // The overlay is state of the provider, which stays mounted when another screen opens. Without
  // emptying it first, the sheet would still be open on coming back.
  const open = () => {
    setOverlay();
    openDetails(screen, channel);
  };
  return (
    <View style={styles.sheet}>
      <SheetTitle
        title={name}
        details={isOneOnOne(channel) ? status : groupStatusText(people.length, online)}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.people}>
        {byPresence(people, channel.ownId).map(({ user_id, user }) => (
          <View key={user_id} style={styles.person}>
            <Avatar size={64} image={user?.image} name={user?.name} online={user?.online} />
            <Text numberOfLines={2} style={styles.name}>
              {user?.name || user_id}
            </Text>
          </View>
        ))}
      </ScrollView>
      <DetailLink icon="User" tx="Channel.viewInfo" onPress={open} />
    </View>
  );
};

/**
 * A ScrollView grows to fill its parent by default. flexGrow 0 keeps the row of people as high as
 * its content, with the link right below.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12 },
  people: { flexGrow: 0, paddingHorizontal: 8 },
  person: { alignItems: 'center', gap: 6, width: 88 },
  name: { ...chatTexts.caption, color: colors.black, paddingHorizontal: 4, textAlign: 'center' },
});
