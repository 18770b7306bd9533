/*
 * Puts the chat together from the pinned note, the messages, the choice of recipient and the
 * input. A text goes from the draft to `chat.send` with the chosen recipient, and what has been
 * said comes back in `chat.messages`. Recipient and draft live here and not inside the sheet, so
 * they last while `visible` is false, as long as this component stays mounted.
 */
import { memo, useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { lazyPart } from '../../../../Components/frame/lazyPart';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { RoomMessageInput } from '../../../../meeting/RoomMessageInput';
import { RoomMessages } from '../../../../meeting/RoomMessages';
import { useMessageDraft } from '../../../../meeting/useMessageDraft';
import type { RoomAccess } from '../../../../meeting/useRoom';
import type { RoomChat } from '../../../../meeting/useRoomChat';
import { everybody, type Peer, type RoomMessage } from '../../../../platform/videoRooms/records';
import { tameText } from '../../../../utils/tameText';
import { tell } from '../../../../utils/tell';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { ChatBubble } from './ChatBubble';
import { RoomSheet } from './RoomSheet';

const ChatFilter = lazyPart(
  () => import('../tools/ChatFilter'),
  () => null,
);

type Props = {
  visible: boolean;
  /** The doctor may write to somebody alone. */
  hasFilter: boolean;
  room?: RoomAccess;
  peers: readonly Peer[];
  onClose: () => void;
  roomId: string;
  chat: RoomChat;
  pinned?: string | null;
  /**
   * A question that waits for the doctor's answer, shown here while the sheet covers the stage.
   */
  notice?: string;
  isBeside: boolean;
};

/** The room's chat. A message that the doctor hasn't sent yet is kept while it is closed. */
export const ChatSheet = ({ visible, onClose, chat, pinned, notice, isBeside, ...more }: Props) => {
  const t = useText();
  const { hasFilter, room, roomId, peers } = more;
  // The recipient is compared with `everybody` by identity. To return to the whole room, the
  // filter must hand back that same object; an equal copy would count as a chosen person, and the
  // draft would no longer be kept.
  const [recipient, setRecipient] = useState(everybody);
  // Keep only messages to everybody: after the next sign-in, one to a single person would go to
  // all.
  const keptFor = recipient === everybody ? roomId : undefined;
  // The callback takes the recipient of the current render, so a text goes to whoever is chosen
  // when it is sent, not to the one chosen when typing began.
  const draft = useMessageDraft(keptFor, (text) => chat.send(text, recipient));

  // biome-ignore lint/correctness/useExhaustiveDependencies: an open sheet says it itself
  useEffect(() => {
    // Runs when `hasFailed` changes, not when the sheet opens or closes. A failure is thus
    // announced once if it happens while the chat is closed, and closing the chat later doesn't
    // repeat it.
    if (draft.hasFailed && !visible) tell(t('LiveStream.notSent'), { at: 'bottom' });
  }, [draft.hasFailed]);

  // The filter also stays while a single recipient is chosen, even after `hasFilter` has become
  // false. Without it the doctor couldn't see that he is writing to one person, nor go back to
  // everybody. It needs the room, so it is left out before there is access.
  return (
    <RoomSheet
      visible={visible}
      onClose={onClose}
      title={t('VideoConference.chat')}
      notice={notice}
      isBeside={isBeside}
    >
      {pinned ? (
        <ScrollView role="note" style={styles.pinned} contentContainerStyle={styles.note}>
          <Image source={Images.PIN_F} resizeMode="contain" style={styles.pin} />
          <Text style={styles.text}>{tameText(pinned)}</Text>
        </ScrollView>
      ) : null}
      <Lines messages={chat.messages} />
      {room && (hasFilter || recipient !== everybody) ? (
        <ChatFilter room={room} peers={peers} recipient={recipient} onChoose={setRecipient} />
      ) : null}
      <RoomMessageInput isDark draft={draft} placeholder={t('VideoConference.messContent')} />
    </RoomSheet>
  );
};

/** Memoised, so that typing below doesn't render the messages again. */
const Lines = memo(({ messages }: { messages: RoomMessage[] }) => (
  <RoomMessages
    alignItemsAtEnd
    messages={messages}
    renderRow={(message) => <ChatBubble message={message} />}
    contentStyle={styles.lines}
  />
));

/**
 * `pinned` must not grow, as a ScrollView otherwise does, and takes at most 30% of the height. A
 * long note scrolls within that space and leaves the rest to the messages.
 */
const styles = StyleSheet.create({
  pinned: {
    backgroundColor: roomColors.raised,
    borderRadius: 10,
    flexGrow: 0,
    marginHorizontal: 16,
    maxHeight: '30%',
  },
  note: { flexDirection: 'row', gap: 10, padding: 12 },
  pin: { height: 20, tintColor: roomColors.text, width: 20 },
  text: { ...roomTexts.text, flex: 1 },
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
});
