/*
 * Lists the groups that a user shares with the doctor and opens a group's conversation when its
 * row is pressed. The user id comes from the route parameters and goes into a paged query; each
 * channel that the query yields becomes a row, which works out its own name and member count from
 * the channel object.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { useHeard } from '../../../chat-kit/base/useHeard';
import { useChannelPreviewDisplayName } from '../../../chat-kit/channelList/displayName';
import { GroupAvatar } from '../../../chat-kit/channelList/GroupAvatar';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { ScreenHeader } from '../parts/ScreenHeader';
import { NothingHere } from '../people/parts/NothingHere';
import { useSharedGroups } from '../people/queries';
import type { ChatParams } from '../routes';

/**
 * A row is a component rather than plain markup inside renderRow because it calls hooks for its
 * name and count. Hooks need a component of their own per channel, since the number of rows
 * changes as pages arrive.
 */
const GroupRow = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const { navigateVia } = useOwnScreen();
  const name = useChannelPreviewDisplayName(channel, 30);
  // Counts the keys of the member map: members a, b and c give 3, shown before the translated
  // word.
  const count = useHeard(channel, () => Object.keys(channel.state.members).length);
  return (
    <PressableRow
      onPress={() => navigateVia('ChatStack', 'ChannelScreen', { channelId: channel.id })}
      style={styles.row}
    >
      <GroupAvatar size={40} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text style={chatTexts.caption}>{`${count} ${t('Channel.members')}`}</Text>
    </PressableRow>
  );
};

const SharedGroups = () => {
  const { userId } = useRoute<RouteProp<ChatParams, 'SharedGroupsScreen'>>().params;
  // Rows are keyed by cid, while a press hands on channel.id; the two fields are not
  // interchangeable.
  return (
    <PagedList
      pages={useSharedGroups(userId)}
      keyOf={({ cid }) => cid}
      renderRow={(channel) => <GroupRow channel={channel} />}
      emptyComponent={
        <NothingHere
          icon="Group"
          title="No shared groups"
          details="Groups shared with user will appear here"
        />
      }
    />
  );
};

/** The groups to which both the doctor and a colleague belong */
export default function SharedGroupsScreen() {
  return (
    <ScreenFrame>
      <ScreenHeader titleText="Shared Groups" />
      <SharedGroups />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomColor: colors.border, borderBottomWidth: 1 },
  name: { ...chatTexts.strong, flex: 1 },
});
