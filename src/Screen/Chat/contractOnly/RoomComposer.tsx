/*
 * Takes the text of a message and offers pickers for photos and files. The field's content decides
 * which buttons stand beside it: with something to send there is the send button, otherwise the
 * two pickers. The text is the only state; sending, picking and the news that somebody types go to
 * the parent through callbacks. Above the field a line tells who is typing, by name where that can
 * be found.
 */
import { memo, useState } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import type { Member } from '../../../api/records/chatLookups';
import { IconButton } from '../../../Components/buttons/IconButton';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { isAuthor } from '../../../platform/olderChat/isAuthor';
import { Colors } from '../../../utils/colors';
import type { Peer } from '../olderChat/records';

/** In milliseconds: lets the keyboard close before a picker opens. */
const PAUSE = 150;

type Props = {
  /**
   * Gets the text without the spaces around it, and never an empty one, since the button is
   * missing then.
   */
  onSendTextMessage: (text: string) => void;
  onSelectPhoto: () => void;
  onSelectFile: () => void;
  /**
   * Called at each edit, deletions included; any limit on how often this is passed on is up to the
   * parent.
   */
  onTyping: () => void;
  /** Somebody is typing. */
  typing: boolean;
  /**
   * Looked up in listDoctor, and only where ToUser is absent.
   */
  useIdTyping?: string;
  /** Absent in a group */
  ToUser?: Peer;
  listDoctor?: Member[];
};

/** The message field, for rooms that still accept messages: none does now. */
export const RoomComposer = memo(
  ({
    onSendTextMessage,
    onSelectPhoto,
    onSelectFile,
    onTyping,
    typing,
    useIdTyping,
    ToUser,
    listDoctor,
  }: Props) => {
    const t = useText();
    const [text, setText] = useState('');
    // Spaces and line breaks alone count as empty: the pickers stay, and there is nothing to send.
    const trimmed = text.trim();

    // Stays undefined between two people, or if no member matches or the match has no name. The
    // line then uses the general wording.
    const writer =
      !ToUser && useIdTyping
        ? listDoctor?.find(({ user_id }) => isAuthor(useIdTyping, user_id))?.user?.name
        : undefined;

    const change = (next: string) => {
      setText(next);
      onTyping();
    };
    const send = () => {
      onSendTextMessage(trimmed);
      setText('');
    };
    // Makes the handler for a picker button. As those buttons show only while trimmed is empty,
    // the text cleared here is at most blank space. The picker opens after PAUSE, once the
    // keyboard has been told to go.
    const choose = (open: () => void) => () => {
      setText('');
      Keyboard.dismiss();
      setTimeout(open, PAUSE);
    };

    return (
      <KeyboardSpace>
        {typing ? (
          <Text style={styles.typing}>
            {writer
              ? `${writer} ${t('TopicDetail.someoneComposingMessage')}`
              : t('TopicDetail.composingMessage')}
          </Text>
        ) : null}
        <View style={styles.bar}>
          <TextInput
            multiline
            aria-label={t('common.topic')}
            placeholder={t('common.topic')}
            placeholderTextColor={Colors.black_3}
            value={text}
            onChangeText={change}
            style={styles.input}
          />
          {trimmed ? (
            <IconButton
              icon={Images.CHAT_SEND}
              label={t('Channel.sendAMessage')}
              onPress={send}
              size={36}
            />
          ) : (
            <>
              <IconButton
                icon={Images.GALLERY}
                label={t('Channel.photo')}
                onPress={choose(onSelectPhoto)}
                size={30}
              />
              <IconButton
                icon={Images.DOCUMENT_TEXT}
                label={t('Channel.file')}
                onPress={choose(onSelectFile)}
                size={30}
              />
            </>
          )}
        </View>
      </KeyboardSpace>
    );
  },
);

/**
 * The field grows with its lines from 44 to 150 in height and scrolls beyond that. The buttons are
 * aligned to the bottom, so they stay beside the last line.
 */
const styles = StyleSheet.create({
  typing: { ...textStyles.caption, paddingHorizontal: 16 },
  bar: { alignItems: 'flex-end', flexDirection: 'row', gap: 8, padding: 8 },
  input: {
    ...textStyles.field,
    flex: 1,
    maxHeight: 150,
    minHeight: 44,
    paddingHorizontal: 8,
    paddingVertical: 10,
  },
});
