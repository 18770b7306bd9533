/*
 * Holds the draft of a chat message and passes it, trimmed, to onSend. The field is emptied only
 * after onSend has resolved to true; on false the draft stays and a toast tells the doctor, who
 * can then try again.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors, getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';
import { showToast } from '../../../../utils/showToast';
import { useOneAtATime } from '../../../../utils/useOneAtATime';

/**
 * Characters the field accepts, counted before trimming, so spaces at either end use up part of
 * the 500.
 */
const MOST = 500;

/** What the doctor writes stays in the field until the others have it. */
export const MessageInput = ({ onSend }: { onSend: (text: string) => Promise<boolean> }) => {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  // A draft of nothing but spaces or line breaks counts as empty and keeps the button disabled.
  const canSend = text.trim() !== '';

  // The doctor can go on typing while the message is under way, so the field is compared with the
  // untrimmed draft that was sent. If "Hi " was sent and the field still holds "Hi ", it is
  // cleared; if it has become "Hi there" meanwhile, it is left alone.
  const send = useOneAtATime(async () => {
    if (await onSend(text.trim())) setText((written) => (written === text ? '' : written));
    else showToast(true, 'error', t('LiveStream.notSent'));
  });

  return (
    <View style={[styles.row, { paddingBottom: 8 + bottom }]}>
      <TextInput
        multiline
        maxLength={MOST}
        value={text}
        onChangeText={setText}
        aria-label={t('LiveStream.messContent')}
        placeholder={t('LiveStream.messContent')}
        placeholderTextColor={getColor('gray-text')}
        style={styles.input}
      />
      <IconButton
        icon={Images.SEND2}
        label={t('Channel.send')}
        disabled={!canSend}
        onPress={() => void send()}
        style={styles.button}
        iconStyle={!canSend && styles.pale}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'flex-end',
    borderTopColor: Colors.gray_300,
    borderTopWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 12,
    paddingTop: 8,
  },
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
  button: { height: 44, width: 44 },
  pale: { opacity: 0.3 },
});
