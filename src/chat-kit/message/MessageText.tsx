import { useMemo } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { useChatContext } from '../root/ChatContext';
import { useTheme } from '../root/theme';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { markdown } from './markdown';
import { useDecryptedText } from './useDecryptedText';

/** The readable text of a message, or why there is none yet. */
export const MessageText = ({ message }: { message: ChatMessage }) => {
  const t = useText();
  const { colors } = useTheme().theme;
  const { channel } = useChannelContext();
  const { decryptedTexts } = useChatContext();
  const decrypted = useDecryptedText(channel, message);
  const text = decrypted && 'text' in decrypted ? decrypted.text : undefined;
  const shown = text === SCREENSHOT_TEXT ? `_${t('Channel.screenCaptureMessage')}_` : text;
  const content = useMemo(() => shown && markdown(shown), [shown]);

  if (decrypted && 'failure' in decrypted)
    return (
      <Pressable role="button" onPress={() => void decryptedTexts?.decrypt(message, channel)}>
        <TranslatedText
          tx="Channel.cantDecryptThisMessage"
          style={[styles.text, styles.failed, { color: colors.grey }]}
        />
      </Pressable>
    );
  if (shown === '') return null;
  return <Text style={[styles.text, { color: colors.black }]}>{content ?? '…'}</Text>;
};

const styles = StyleSheet.create({
  text: { fontFamily: FontPicker.normal, fontSize: 16, lineHeight: 22 },
  failed: { fontStyle: 'italic' },
});
