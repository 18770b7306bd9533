/*
 * A text field with a send button, whose text belongs to the parent. Sending hands the trimmed
 * text to `onSend` and waits for the answer: true empties the field, false leaves the text for
 * another try and shows an alert above it.
 */
import { type Dispatch, type SetStateAction, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../Components/buttons/IconButton';
import { TranslatedText } from '../Components/texts/TranslatedText';
import { FontPicker } from '../Image/FontPicker';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import { Colors, getColor } from '../utils/colors';
import { normalize } from '../utils/normalize';
import { useOneAtATime } from '../utils/useOneAtATime';

/**
 * Counted in the field as typed, before the trimming.
 */
const MOST = 500;

type Props = {
  text: string;
  /**
   * Must accept an updater as well as a text, because `send` decides by what the field holds when
   * the answer comes.
   */
  onChange: Dispatch<SetStateAction<string>>;
  /** Tells whether the others have it. */
  onSend: (text: string) => Promise<boolean>;
  /**
   * Also the field's label for screen readers.
   */
  placeholder: string;
  isDark?: boolean;
};

/** What the doctor writes in a room stays in the field until the others have it. */
export const MessageInput = ({ text, onChange, onSend, placeholder, isDark }: Props) => {
  const t = useText();
  // Added to the row's padding to keep it clear of the screen's lower edge: an inset of 34 gives
  // 42.
  const { bottom } = useSafeAreaInsets();
  const [hasFailed, setFailed] = useState(false);
  // Blanks and line breaks alone can't be sent.
  const canSend = text.trim() !== '';

  const send = useOneAtATime(async () => {
    // The alert of an earlier try goes as soon as a new one begins.
    setFailed(false);
    // `text` is what stood in the field at the press. If that was "Hello " and still is, the field
    // is emptied; if the doctor has gone on to "Hello all" meanwhile, all of it stays, so nothing
    // newly written is lost.
    if (await onSend(text.trim())) onChange((written) => (written === text ? '' : written));
    else setFailed(true);
  });

  return (
    <>
      {hasFailed ? (
        <TranslatedText role="alert" tx="LiveStream.notSent" style={styles.failure} />
      ) : null}
      <View style={[styles.row, isDark && styles.darkRow, { paddingBottom: 8 + bottom }]}>
        <TextInput
          multiline
          maxLength={MOST}
          value={text}
          onChangeText={onChange}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={getColor('gray-text')}
          style={[styles.input, isDark && styles.darkInput]}
        />
        <IconButton
          icon={Images.SEND2}
          label={t('Channel.send')}
          disabled={!canSend}
          onPress={() => void send()}
          style={styles.button}
          iconStyle={[isDark && styles.light, !canSend && styles.pale]}
        />
      </View>
    </>
  );
};

/**
 * `fieldSizing` is a CSS property that lets a browser's field grow with its text, here between 44
 * and 100 high; the cast gets it past the style types.
 */
const styles = StyleSheet.create({
  failure: {
    color: '#E5727E',
    fontFamily: FontPicker.normal,
    fontSize: normalize(13),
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
    paddingTop: 8,
  },
  darkRow: { borderTopColor: '#2D3440' },
  input: {
    backgroundColor: Colors.gray_100,
    borderRadius: 16,
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    maxHeight: 100,
    minHeight: 44,
    paddingHorizontal: 14,
    paddingVertical: 11,
    textAlignVertical: 'top',
    ...({ fieldSizing: 'content' } as object),
  },
  darkInput: { backgroundColor: '#272E38', color: Colors.white },
  button: { height: 44, width: 44 },
  light: { tintColor: Colors.white },
  pale: { opacity: 0.3 },
});
