import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { MessageInput } from '../../../../meeting/MessageInput';
import { roomColors } from '../roomColors';
import type { RoomChat } from '../useRoomChat';
import { ChatBubble } from './ChatBubble';
import { RoomSheet } from './RoomSheet';

type Props = { visible: boolean; onClose: () => void; chat: RoomChat; pinned?: string | null };

/** What is written in the room. What the doctor hasn't sent yet is still there when he comes back. */
export const ChatSheet = ({ visible, onClose, chat, pinned }: Props) => {
  const t = useText();
  return (
    <RoomSheet visible={visible} onClose={onClose} title={t('VideoConference.chat')}>
      {pinned ? (
        <View role="note" style={styles.pinned}>
          <Image source={Images.PIN_F} resizeMode="contain" style={styles.pin} />
          <Text style={styles.text}>{pinned}</Text>
        </View>
      ) : null}
      <View role="log" style={styles.list}>
        <FlatList
          inverted
          data={chat.messages.toReversed()}
          keyExtractor={({ messageId }) => messageId}
          renderItem={({ item }) => <ChatBubble message={item} />}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.lines}
        />
      </View>
      <MessageInput
        isDark
        text={chat.draft}
        onChange={chat.setDraft}
        onSend={chat.send}
        placeholder={t('VideoConference.messContent')}
      />
    </RoomSheet>
  );
};

const styles = StyleSheet.create({
  pinned: {
    backgroundColor: roomColors.raised,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 10,
    marginHorizontal: 16,
    padding: 12,
  },
  pin: { height: 20, tintColor: roomColors.text, width: 20 },
  text: {
    color: roomColors.text,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: 14,
    lineHeight: 20,
  },
  list: { flex: 1 },
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
});
