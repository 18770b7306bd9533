/*
 * Draws the picked people as a strip of avatars that scrolls sideways, where each avatar is a
 * button that hands its user back through onRemove. The list belongs to the parent: nothing is
 * stored here, so somebody disappears only once a shorter users array comes in. Under the avatar
 * stands the last word of the name, or the id if the name is missing or blank.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { Icon } from '../../../../chat-kit/icons/Icon';
import { Avatar } from '../../../../chat-kit/message/Avatar';
import { useText } from '../../../../i18n/useText';
import type { ChatUser } from '../../../../platform/chat/records';

type Props = { users: ChatUser[]; onRemove: (user: ChatUser) => void };

/** By a Vietnamese name one is called by its last word. */
const shortName = ({ name = '', id }: ChatUser) => name.trim().split(' ').at(-1) || id;

/** The people chosen so far; a touch takes one of them out again. */
export const ChosenUsers = ({ users, onRemove }: Props) => {
  const t = useText();
  // With nobody chosen the strip takes no room, not even its padding. The hook has to stay above
  // this return, because React needs the same hooks in the same order at each render.
  if (users.length === 0) return null;
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.people}
    >
      {users.map((user) => (
        <Pressable
          key={user.id}
          role="button"
          aria-label={`${t('common.delete')}: ${user.name || user.id}`}
          onPress={() => onRemove(user)}
          style={styles.person}
        >
          <Avatar size={48} image={user.image} name={user.name} />
          <View style={[styles.remove, { backgroundColor: colors.white }]}>
            <Icon name="CircleClose" width={20} height={20} pathFill={colors.grey} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {shortName(user)}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
};

/**
 * A ScrollView grows by default, so flexGrow 0 keeps the strip from taking free height. The cross
 * reaches 4 above its person, which fits into the padding of 8.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  people: { paddingHorizontal: 8, paddingVertical: 8 },
  person: { alignItems: 'center', gap: 4, width: 68 },
  remove: { borderRadius: 10, position: 'absolute', right: 6, top: -4 },
  name: { ...chatTexts.caption, color: colors.black },
});
