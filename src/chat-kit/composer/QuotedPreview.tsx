import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import type { ChatMessage } from '../../platform/chat/records';
import { removemarkdown } from '../../utils/text';
import { useDecryptedText } from '../message/useDecryptedText';
import { useTheme } from '../root/theme';
import { useMessageInputContext } from './MessageInputContext';

/** Reminds the doctor of what he answers. */
export const QuotedPreview = ({ message }: { message: ChatMessage }) => {
  const t = useText();
  const { colors } = useTheme().theme;
  const { channel } = useMessageInputContext();
  const decrypted = useDecryptedText(channel, message);
  const text = decrypted && 'text' in decrypted && removemarkdown(decrypted.text);
  return (
    <View style={[styles.quote, { borderLeftColor: colors.accent_blue }]}>
      <Text numberOfLines={1} style={[styles.name, { color: colors.black }]}>
        {message.user?.name}
      </Text>
      <Text numberOfLines={2} style={[styles.text, { color: colors.grey_dark }]}>
        {text || (message.attachments?.length ? t('Channel.mediaAttachment') : '')}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  quote: { borderLeftWidth: 3, gap: 2, margin: 12, marginTop: 0, paddingLeft: 8 },
  name: { fontFamily: FontPicker.Inter.semiBold, fontSize: 13 },
  text: { fontFamily: FontPicker.normal, fontSize: 13 },
});
