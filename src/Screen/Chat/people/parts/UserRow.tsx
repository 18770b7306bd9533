/*
 * Draws one person as a row with avatar, name and an optional second line, and serves both for
 * plain lists and for choosing. Which of the two it is follows from isChosen alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { Avatar } from '../../../../chat-kit/message/Avatar';
import type { ChatUser } from '../../../../platform/chat/records';

/**
 * For isChosen, false and undefined differ: false is an unticked checkbox, undefined a plain
 * button. Without onPress the row is disabled but still drawn. The tick isn't drawn by itself; it
 * has to come as mark.
 */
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
  <PressableRow
    role={isChosen === undefined ? 'button' : 'checkbox'}
    aria-checked={isChosen}
    disabled={!onPress}
    onPress={onPress}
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
  </PressableRow>
);

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 3 },
});
