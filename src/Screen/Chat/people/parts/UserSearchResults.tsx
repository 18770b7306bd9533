/*
 * Lists people page by page as checkboxes, under a caption that names the search or the whole
 * platform. Who is chosen is decided by the parent: a press only reports the user, and the row is
 * ticked once chosen contains that id. Existing members are ticked in grey and can't be pressed.
 * Letter headings are worked out row by row from the person before.
 */
import type { ReactElement } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { Pages } from '../../../../api/pages';
import { PagedList } from '../../../../Components/lists/PagedList';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { Icon } from '../../../../chat-kit/icons/Icon';
import { useText } from '../../../../i18n/useText';
import type { ChatUser } from '../../../../platform/chat/records';
import { getUserActivityStatus } from '../../records';
import { NothingHere } from './NothingHere';
import { UserRow } from './UserRow';

type Props = {
  pages: Pages<ChatUser>;
  searchText: string;
  chosen: ChatUser[];
  onPress: (user: ChatUser) => void;
  /** They belong to the group already and can't be chosen. */
  isMember?: (user: ChatUser) => boolean;
  /** The people come by their names. */
  groupedAlphabetically?: boolean;
  header?: ReactElement;
};

/**
 * Undefined for a missing or empty name. Upper case puts "an" and "An" under the same letter.
 */
const letterOf = (user?: ChatUser) => user?.name?.[0]?.toUpperCase();

/** People to choose from, by their first letters while nobody is looked for by name */
export const UserSearchResults = ({
  pages,
  searchText,
  chosen,
  onPress,
  isMember,
  groupedAlphabetically = true,
  header,
}: Props) => {
  const t = useText();
  const caption = searchText
    ? `${t('Channel.matchFor')} "${searchText}"`
    : t('Channel.onThePlatform');

  // A heading stands where the letter changes: An, Anh, Bình gives A above An and B above Bình.
  // The first row has no former user, so its letter always counts as new. This relies on the users
  // coming sorted by name; otherwise a letter would appear several times.
  const renderRow = (user: ChatUser, _: number, former?: ChatUser) => {
    const letter = letterOf(user);
    const isFirst = groupedAlphabetically && !searchText && letter !== letterOf(former);
    const belongs = !!isMember?.(user);
    // Compared by id, since the same person may be another object after the pages are loaded
    // again.
    const isChosen = belongs || chosen.some(({ id }) => id === user.id);
    return (
      <>
        {isFirst && letter ? (
          <Text style={[styles.letter, { backgroundColor: colors.white_smoke }]}>{letter}</Text>
        ) : null}
        <UserRow
          user={user}
          details={getUserActivityStatus(user, 'Channel.lastOnline')}
          isChosen={isChosen}
          mark={
            isChosen ? (
              <Icon name="CheckSend" pathFill={belongs ? colors.grey : colors.accent_blue} />
            ) : null
          }
          onPress={belongs ? undefined : () => onPress(user)}
        />
      </>
    );
  };

  return (
    <PagedList
      pages={pages}
      renderRow={renderRow}
      header={
        <>
          {header}
          <Text style={styles.caption}>{caption}</Text>
        </>
      }
      emptyComponent={<NothingHere icon="Search" title="" details={t('Channel.noUserMatches')} />}
    />
  );
};

const styles = StyleSheet.create({
  caption: { ...chatTexts.caption, paddingHorizontal: 16, paddingVertical: 6 },
  letter: { ...chatTexts.strong, paddingHorizontal: 16, paddingVertical: 6 },
});
