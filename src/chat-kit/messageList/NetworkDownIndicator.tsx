import { StyleSheet, Text } from 'react-native';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { useChatContext } from '../base/ChatContext';
import { colors } from '../base/theme';
import { kitText } from '../texts/kitText';

/** Above answers that colleagues may have written since: their screen has no other place to say so. */
export const NetworkDownIndicator = () => {
  const { isOnline } = useChatContext();
  if (isOnline !== false) return null;
  return (
    <Text role="status" style={styles.bar}>
      {kitText('Reconnecting...')}
    </Text>
  );
};

const styles = StyleSheet.create({
  bar: { ...whiteTexts.text, backgroundColor: colors.grey, padding: 4, textAlign: 'center' },
});
