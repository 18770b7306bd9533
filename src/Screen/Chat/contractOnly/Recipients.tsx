/*
 * Draws the row of chosen people above a new conversation, with a field for finding more. It keeps
 * no state: the parent says whether a search is on, and each tap or keystroke goes back to it.
 * While the search is closed the whole row is one button that opens it, and the tags cannot be
 * pressed; while it is open, a tap on a tag removes that person.
 */
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { Icon } from '../../../chat-kit/icons/Icon';
import { Avatar } from '../../../chat-kit/message/Avatar';
import { useText } from '../../../i18n/useText';
import type { ChatUser } from '../../../platform/chat/records';

/**
 * The parent has to put the text from onChangeText back into searchText, or the field would not
 * keep what is typed.
 */
type Props = {
  users: ChatUser[];
  /** Whether people are being chosen */
  isSearching: boolean;
  searchText: string;
  /**
   * Also called by a tap on the row while the search is open, so it has to bear being repeated.
   */
  onSearch: () => void;
  onChangeText: (text: string) => void;
  /**
   * Reached only during a search, since the tags are disabled otherwise.
   */
  onRemove: (user: ChatUser) => void;
};

/** To whom the doctor writes */
export const Recipients = ({
  users,
  isSearching,
  searchText,
  onSearch,
  onChangeText,
  onRemove,
}: Props) => {
  const t = useText();
  return (
    <Pressable
      role={isSearching ? undefined : 'button'}
      onPress={onSearch}
      style={[styles.row, { borderBottomColor: colors.border }]}
    >
      <Text style={chatTexts.caption}>{t('Channel.to')}</Text>
      <View style={styles.users}>
        {users.map((user) => (
          <SelectedUserTag
            key={user.id}
            tag={user}
            disabled={!isSearching}
            onPress={() => onRemove(user)}
          />
        ))}
        {isSearching ? (
          <TextInput
            autoFocus
            aria-label={t('Channel.typeAName')}
            placeholder={t('Channel.typeAName')}
            placeholderTextColor={colors.grey}
            value={searchText}
            onChangeText={onChangeText}
            style={styles.input}
          />
        ) : null}
      </View>
      <Icon name={users.length > 0 ? 'UserAdd' : 'User'} pathFill={colors.grey} />
    </Pressable>
  );
};

/**
 * While disabled, the tag has neither the role of a button nor the word for deleting in its label,
 * so a screen reader announces just the name.
 */
type TagProps = { tag: ChatUser; disabled?: boolean; onPress: () => void };

const SelectedUserTag = ({ tag, disabled, onPress }: TagProps) => {
  const t = useText();
  // An empty name gives way to the id, so that a tag is never blank.
  const name = tag.name || tag.id;
  return (
    <Pressable
      // In a browser a button that does nothing would keep the tap from the row around it.
      role={disabled ? undefined : 'button'}
      aria-label={disabled ? name : `${t('common.delete')}: ${name}`}
      disabled={disabled}
      hitSlop={6}
      onPress={onPress}
      style={[styles.tag, { backgroundColor: colors.grey_gainsboro }]}
    >
      <Avatar size={24} image={tag.image} name={tag.name} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </Pressable>
  );
};

/**
 * Tags wrap onto further lines. The field takes what is left of its line and moves to the next
 * when less than 100 remains. A tag may be as wide as the row at most, and its name shrinks within
 * it, so a long one is cut to one line.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  users: { alignItems: 'center', flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  input: {
    ...chatTexts.field,
    flexGrow: 1,
    height: 44,
    minWidth: 100,
  },
  tag: {
    alignItems: 'center',
    borderRadius: 16,
    flexDirection: 'row',
    gap: 6,
    height: 32,
    maxWidth: '100%',
    paddingLeft: 4,
    paddingRight: 10,
  },
  name: { ...chatTexts.text, flexShrink: 1 },
});
