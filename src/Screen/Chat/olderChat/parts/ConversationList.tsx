/*
 * Flattens two foldable sections, groups and direct conversations, into a single array of keyed
 * elements for one FlatList. Each section sorts its conversations, shortens them until the user
 * asks for more, and adds its title and, if needed, a line for the rest. Two arrays of kinds hold
 * what is folded and what is shown in full, so a tap changes state and the lines are built anew.
 */
import { type ReactElement, useState } from 'react';
import { FlatList, Image, Pressable, RefreshControl, StyleSheet } from 'react-native';
import type { ChatListSummary, ConversationSummary } from '../../../../api/records/chatLookups';
import { TextButton } from '../../../../Components/buttons/TextButton';
import { EmptyList } from '../../../../Components/lists/EmptyList';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { toggled } from '../../../../utils/toggled';
import { sortConversations } from '../records';
import { DirectRow } from './DirectRow';
import { GroupRow } from './GroupRow';

/** So many rows of each kind are there at first. */
const FIRST_ROWS = 5;

/**
 * Titles, conversations and buttons share this shape, so the list can draw them without knowing
 * which is which.
 */
type Line = { key: string; element: ReactElement };
type Kind = 'group' | 'direct';

type Props = {
  list: Partial<ChatListSummary>;
  onRefresh: () => unknown;
  onNewMessage: () => void;
};

/** Groups and colleagues, each below a title that folds them away. */
export const ConversationList = ({ list, onRefresh, onNewMessage }: Props) => {
  const t = useText();
  // Holds the folded kinds, so both sections start open.
  const [closed, setClosed] = useState<Kind[]>([]);
  // Kinds are only added here, so a section shown in full is still so after it has been folded and
  // opened again.
  const [whole, setWhole] = useState<Kind[]>([]);

  const toggle = (kind: Kind) => setClosed((all) => toggled(all, kind));

  // Builds the lines of one section: the title is there even when it is folded or has no
  // conversations. The row component is passed in, because groups and colleagues are drawn
  // differently.
  const section = (
    kind: Kind,
    title: TextKey,
    Row: (props: { conversation: ConversationSummary }) => ReactElement | null,
  ): Line[] => {
    const isOpen = !closed.includes(kind);
    const rows = sortConversations(list[kind] ?? []);
    // With 7 conversations the first 5 are shown and a line for more follows; with 5 or fewer,
    // shown and rows are equally long and that line stays away.
    const shown = whole.includes(kind) ? rows : rows.slice(0, FIRST_ROWS);
    const head = (
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => toggle(kind)}
        style={styles.head}
      >
        <Image source={Images.GRAY_DOWN} style={[styles.arrow, !isOpen && styles.folded]} />
        <TranslatedText tx={title} style={styles.title} />
      </Pressable>
    );
    const more = (
      <TextButton
        text={`${t('WorkspaceScreen.seeMore')}...`}
        onPress={() => setWhole([...whole, kind])}
        style={styles.more}
      />
    );
    // The title's key is the kind and the last line's key is "more" with the kind, which keeps the
    // two sections apart in the shared list. A conversation without an id falls back to its name.
    return [
      { key: kind, element: head },
      ...(isOpen
        ? shown.map((conversation) => ({
            key: conversation.twilio_conv_id ?? conversation.name,
            element: <Row conversation={conversation} />,
          }))
        : []),
      ...(isOpen && shown.length < rows.length ? [{ key: `more ${kind}`, element: more }] : []),
    ];
  };

  const newMessage = (
    <PressableRow onPress={onNewMessage}>
      <Image source={Images.ADD_MEMBER} resizeMode="contain" style={styles.newIcon} />
      <TranslatedText tx="WorkspaceChatList.newMessage" style={textStyles.reading} />
    </PressableRow>
  );

  // The line for a new message belongs to the direct section: it folds away with it, but stays
  // when there are no direct conversations yet.
  const lines = [
    ...section('group', 'WorkspaceChatList.chatGroup', GroupRow),
    ...section('direct', 'WorkspaceChatList.directMessage', DirectRow),
    ...(closed.includes('direct') ? [] : [{ key: 'new', element: newMessage }]),
  ];
  // Looks at the data and not at the lines, which are never empty because of the titles. A list
  // that is absent counts as empty.
  const isEmpty = !list.group?.length && !list.direct?.length;

  return (
    <FlatList
      data={lines}
      renderItem={({ item }) => item.element}
      refreshControl={<RefreshControl refreshing={false} onRefresh={() => void onRefresh()} />}
      ListFooterComponent={
        isEmpty ? (
          <EmptyList
            label={t('WorkspaceChatList.noResult')}
            imageComponent={<Image source={Images.EMPTY_CHAT} style={styles.empty} />}
          />
        ) : undefined
      }
      contentContainerStyle={styles.content}
    />
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 50 },
  head: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  arrow: { height: 14, width: 14 },
  folded: { transform: [{ rotate: '-90deg' }] },
  title: { ...textStyles.strong, color: Colors.gray_500 },
  more: { paddingLeft: 60 },
  newIcon: { height: 24, marginHorizontal: 6, width: 24 },
  empty: { height: 165, width: 247 },
});
