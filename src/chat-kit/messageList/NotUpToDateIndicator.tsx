import { Pressable, StyleSheet, Text } from 'react-native';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { useChatContext } from '../base/ChatContext';
import { colors } from '../base/theme';
import { kitText } from '../texts/kitText';

/** Over the upper edge of messages of which some couldn't be loaded. A lost network is told above. */
export const NotUpToDateIndicator = ({ retry }: { retry: () => void }) => {
  const { isOnline } = useChatContext();
  if (isOnline === false) return null;
  return (
    <Pressable
      role="button"
      onPress={retry}
      style={[styles.bar, { backgroundColor: `${colors.grey}E6` }]}
    >
      <Text style={whiteTexts.text}>{kitText('Error loading messages for this channel...')}</Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    position: 'absolute',
    top: 0,
    width: '100%',
  },
});
