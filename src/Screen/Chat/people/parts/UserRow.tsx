import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../../../../chat-kit/message/Avatar';
import { chatTexts } from '../../../../chat-kit/root/chatTexts';
import { colors } from '../../../../chat-kit/root/theme';
import type { ChatUser } from '../../../../platform/chat/records';

type Props = {
  user: ChatUser;
  details?: string;
  /** At the right */
  mark?: ReactNode;
  /** Absent where one chooses nobody. */
  isChosen?: boolean;
  onPress?: () => void;
};

/** Somebody of the chat in a list */
export const UserRow = ({ user, details, mark, isChosen, onPress }: Props) => (
  <Pressable
    role={isChosen === undefined ? 'button' : 'checkbox'}
    aria-checked={isChosen}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && { backgroundColor: colors.white_smoke }]}
  >
    <Avatar size={40} image={user.image} name={user.name} online={user.online} />
    <View style={styles.lines}>
      <Text numberOfLines={1} style={chatTexts.strong}>
        {user.name || user.id}
      </Text>
      {details ? (
        <Text numberOfLines={1} style={chatTexts.caption}>
          {details}
        </Text>
      ) : null}
    </View>
    {mark}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  lines: { flex: 1, gap: 3 },
});
