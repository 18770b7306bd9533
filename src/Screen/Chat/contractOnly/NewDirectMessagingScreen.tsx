/*
 * Lets the user choose people and shows the conversation with them below their names. While he
 * searches, the found users fill the screen; once one is added, the search closes and the server's
 * answer decides between the conversation they share and a new one. The chosen users live in
 * NewChat, and the list of member ids made from them is what the lower half depends on.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { Loaded } from '../../../Components/lists/Loaded';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { useClient } from '../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { Icon } from '../../../chat-kit/icons/Icon';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatUser } from '../../../platform/chat/records';
import { toggledById } from '../../../utils/toggled';
import { useSearchText } from '../../../utils/useSearchText';
import { ScreenHeader } from '../parts/ScreenHeader';
import { UserSearchResults } from '../people/parts/UserSearchResults';
import { useFoundUsers, useSharedChannel } from '../people/queries';
import { HeldConversation } from './HeldConversation';
import { Recipients } from './Recipients';
import { type Former, useFirstDraft } from './useFirstDraft';

const CreateGroup = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <PressableRow onPress={() => navigate('NewGroupChannelAddMemberScreen')}>
      <Icon name="Group" pathFill={colors.accent_blue} />
      <Text style={chatTexts.strong}>{t('Channel.createAGroup')}</Text>
    </PressableRow>
  );
};

type Props = { members: string[]; former: Former };

/**
 * Waits for the query before it shows anything to write in, so that no second conversation is
 * begun with people who already have one. An empty answer means they have none.
 */
const Conversation = (props: Props) => {
  const client = useClient();
  return (
    <Loaded query={useSharedChannel(props.members)}>
      {(channelId) =>
        channelId ? (
          <HeldConversation channel={client.channel('messaging', channelId)} />
        ) : (
          <NewConversation {...props} />
        )
      }
    </Loaded>
  );
};

const NewConversation = ({ members, former }: Props) => {
  const client = useClient();
  // Asked for once per mount, so that further renders keep the same channel, and with it what was
  // written there. Other members get another channel because Conversation is keyed by them.
  const [channel] = useState(() => client.channel('messaging', { members }));
  useFirstDraft(channel, former);
  return <HeldConversation channel={channel} />;
};

const NewChat = () => {
  const { userID = '' } = useClient();
  const [users, setUsers] = useState<ChatUser[]>([]);
  const [isSearching, setSearching] = useState(true);
  const [name, setName] = useState('');
  // Held here, above the keyed Conversation, so that it outlasts the change from one set of
  // members to the next.
  const former: Former = useRef(undefined);
  const searchText = useSearchText(name);
  const pages = useFoundUsers(searchText);
  // The user's own id comes first, then the others in the order chosen. Joined, they are the key
  // of Conversation: adding '7' to '1,5' gives '1,5,7' and mounts a new one.
  const members = [userID, ...users.map(({ id }) => id)];

  // Serves both the search results and the name tags, since a second choice of the same user takes
  // him out. The search closes only when the list grew: from 1 to 2 users, 2 <= 1 is false and the
  // conversation appears; from 2 to 1, the search stays open. The typed name is cleared either
  // way.
  const choose = (user: ChatUser) => {
    const chosen = toggledById(users, user);
    setUsers(chosen);
    setName('');
    setSearching(chosen.length <= users.length);
  };
  return (
    <KeyboardSpace style={styles.body}>
      <Recipients
        users={users}
        isSearching={isSearching}
        searchText={name}
        onSearch={() => setSearching(true)}
        onChangeText={setName}
        onRemove={choose}
      />
      {isSearching ? (
        <UserSearchResults
          pages={pages}
          searchText={searchText}
          chosen={users}
          onPress={choose}
          header={name || users.length > 0 ? undefined : <CreateGroup />}
        />
      ) : (
        <Conversation key={members.join()} members={members} former={former} />
      )}
    </KeyboardSpace>
  );
};

/** Begins a conversation, or goes on with the one that these people have. */
export default function NewDirectMessagingScreen() {
  const t = useText();
  return (
    <ScreenFrame>
      <ScreenHeader titleText={t('Channel.newChat')} />
      <NewChat />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
});
