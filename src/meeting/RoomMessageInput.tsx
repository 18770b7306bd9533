/*
 * Draws the field for a message with a button to clear it and one to send it, and above them an
 * alert when sending has failed. The text and the state of sending live in the draft that the
 * caller hands in, so the component keeps nothing itself: typing and clearing go through setText,
 * and both the send key and the send button end in send. One condition, canSend, decides for both
 * ways of sending.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '../Components/buttons/IconButton';
import { growing } from '../Components/texts/growing';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { textStyles } from '../Components/texts/textStyles';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import { LONGEST_TEXT } from '../platform/videoRooms/longestText';
import { Colors, getColor } from '../utils/colors';
import { isSendKey } from '../utils/isSendKey';
import { keepKeyboard } from '../utils/keepKeyboard';
import type { MessageDraft } from './useMessageDraft';

type Props = {
  draft: MessageDraft;
  /**
   * Also read out as the field's name, since a placeholder is gone from view once there is text.
   */
  placeholder: string;
  /** How many letters a message may have */
  maxLength?: number;
  /**
   * Lays the dark styles over the light ones; the colour of the placeholder is the same in both.
   */
  isDark?: boolean;
};

/** Where the doctor writes to everybody in a room. */
export const RoomMessageInput = ({
  draft,
  placeholder,
  maxLength = LONGEST_TEXT,
  isDark,
}: Props) => {
  const t = useText();
  const { text, setText, isSending, hasFailed, send } = draft;
  // Spaces and line breaks alone don't make a message, and one that is still being sent holds back
  // the next. With "  " in the field, sending is off, yet the button that clears it is there,
  // because that one asks only whether the text is empty.
  const canSend = !isSending && text.trim() !== '';
  return (
    <>
      {hasFailed ? (
        <TranslatedText role="alert" tx="LiveStream.notSent" style={styles.failure} />
      ) : null}
      <View style={[styles.row, isDark && styles.darkRow]}>
        <View style={[styles.field, isDark && styles.darkField]}>
          <TextInput
            multiline
            maxLength={maxLength}
            value={text}
            onChangeText={setText}
            onKeyPress={(event) => {
              // Any other key is left to the field, which is multiline and handles it as usual.
              if (!isSendKey(event)) return;
              // Comes before the question whether anything can be sent, so that in a browser the
              // send key doesn't add a line break to an empty draft or to one on its way.
              event.preventDefault();
              // The button is disabled when nothing can be sent, but a key press arrives
              // regardless, so it has to be checked here.
              if (canSend) void send();
            }}
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor={getColor('gray-text')}
            style={[styles.input, isDark && styles.darkText]}
          />
          {text ? (
            <View {...keepKeyboard}>
              <IconButton
                icon={Images.CLEAR_INPUT}
                label={t('common.delete')}
                size={16}
                onPress={() => setText('')}
                style={styles.clear}
              />
            </View>
          ) : null}
        </View>
        <View {...keepKeyboard}>
          <IconButton
            icon={Images.SEND2}
            label={t('Channel.send')}
            disabled={!canSend}
            onPress={() => void send()}
            style={styles.button}
            iconStyle={[isDark && styles.light, !canSend && styles.pale]}
          />
        </View>
      </View>
    </>
  );
};

/**
 * The order within a style matters: growing is spread last into input, so whatever it sets wins
 * over the heights and paddings listed before it. The dark variants hold just the colours that
 * differ and must follow their light style in the arrays above.
 */
const styles = StyleSheet.create({
  failure: {
    ...textStyles.quiet,
    color: Colors.red_470,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  row: {
    alignItems: 'flex-end',
    borderTopColor: Colors.gray_300,
    borderTopWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  darkRow: { borderTopColor: Colors.gray_750 },
  field: {
    alignItems: 'flex-end',
    backgroundColor: Colors.gray_100,
    borderRadius: 16,
    flex: 1,
    flexDirection: 'row',
  },
  darkField: { backgroundColor: Colors.gray_775 },
  input: {
    ...textStyles.field,
    flex: 1,
    maxHeight: 100,
    minHeight: 44,
    paddingHorizontal: 14,
    paddingVertical: 11,
    textAlignVertical: 'top',
    ...growing,
  },
  darkText: { color: Colors.white },
  clear: { height: 44, width: 40 },
  button: { height: 44, width: 44 },
  light: { tintColor: Colors.white },
  pale: { opacity: 0.3 },
});
