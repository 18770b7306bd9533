/*
 * Shows a sheet in which people are searched for, chosen and added to an existing group. The
 * choice is local state, kept apart from the one for a new group, and search results and chosen
 * users change it through the same toggle. Adding sends the ids through addToChannel. The sheet
 * closes on success, while a failure leaves it open with the choice intact.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { SearchField } from '../../../../Components/forms/SearchField';
import { LoadingOverlay } from '../../../../Components/frame/LoadingOverlay';
import { useChatContext } from '../../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { useHeard } from '../../../../chat-kit/base/useHeard';
import { useText } from '../../../../i18n/useText';
import type { ChatChannel } from '../../../../platform/chat/ChatChannel';
import type { ChatUser } from '../../../../platform/chat/records';
import { withAnyCount } from '../../../../utils/counts';
import { toggledById } from '../../../../utils/toggled';
import { useSearchText } from '../../../../utils/useSearchText';
import { addToChannel } from '../addToChannel';
import { useFoundUsers } from '../queries';
import { useChatChange } from '../useChatChange';
import { ChosenUsers } from './ChosenUsers';
import { UserSearchResults } from './UserSearchResults';

type Props = { channel: ChatChannel; onClose: () => void };

/** Takes people into a group. The choice stays until they belong to it. */
export const AddMemberModal = ({ channel, onClose }: Props) => {
  const t = useText();
  // addToChannel gets the group for the keys from this. If it is missing, adding fails and the new
  // members are removed again.
  const { decryptedTexts } = useChatContext();
  const [chosen, setChosen] = useState<ChatUser[]>([]);
  const [text, setText] = useState('');
  const searchText = useSearchText(text);
  // Keyed by user id, so isMember below is a plain lookup. Being heard from the channel, it can
  // follow members who join while the sheet is open.
  const members = useHeard(channel, () => channel.state.members);
  const pages = useFoundUsers(searchText);
  const { mutate, isPending } = useChatChange(
    (ids: string[]) => addToChannel(channel, ids, decryptedTexts),
    'Channel.notAdded',
  );

  // Works on the former state instead of the rendered one, so quick presses one after another all
  // count.
  const toggle = (user: ChatUser) => setChosen((former) => toggledById(former, user));
  const add = () =>
    mutate(
      chosen.map(({ id }) => id),
      { onSuccess: onClose },
    );
  // The cancel button and the sheet's own closing both come through here. While people are being
  // added neither does anything, so the sheet is still there if that fails.
  const close = () => {
    if (!isPending) onClose();
  };

  return (
    <BottomSheet
      visible
      onClose={close}
      label={t('Channel.addMembers')}
      ownScroll
      style={styles.sheet}
    >
      <View style={styles.header}>
        <TextButton tx="common.cancel" {...side} onPress={close} />
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {withAnyCount(t('Channel.addMembers'), chosen.length)}
        </Text>
        {chosen.length ? (
          <TextButton tx="common.add" {...side} onPress={add} />
        ) : (
          <View style={styles.side} />
        )}
      </View>
      <SearchField text={text} onChange={setText} style={styles.search} />
      <ChosenUsers users={chosen} onRemove={toggle} />
      <UserSearchResults
        pages={pages}
        searchText={searchText}
        chosen={chosen}
        isMember={({ id }) => !!members[id]}
        onPress={toggle}
      />
      {isPending ? <LoadingOverlay /> : null}
    </BottomSheet>
  );
};

/**
 * The two sides of the header have the same fixed width, which keeps the title in the middle. That
 * is also why an empty view takes the place of the add button while nobody is chosen.
 */
const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginVertical: 8 },
  sheet: { height: '85%', paddingTop: 4 },
  header: { alignItems: 'center', flexDirection: 'row', height: 48 },
  title: { ...chatTexts.heading, flex: 1, textAlign: 'center' },
  side: { alignItems: 'center', marginHorizontal: 0, width: 80 },
});

/**
 * Reads styles as the module loads, so it has to stand below them: further up it would throw. The
 * component may use it earlier in the text because it runs later.
 */
const side = { color: colors.accent_blue, style: styles.side };
