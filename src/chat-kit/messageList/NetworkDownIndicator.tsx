import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { useChatContext } from '../root/ChatContext';
import { useTheme } from '../root/theme';
import { kitText } from '../texts/kitText';

/** Over the upper edge of the messages when they may not be up to date. */
export const NetworkDownIndicator = ({ error }: { error?: unknown }) => {
  const { colors } = useTheme().theme;
  const { isOnline } = useChatContext();
  if (isOnline !== false && !error) return null;
  return (
    <View role="status" style={[styles.bar, { backgroundColor: `${colors.grey}E6` }]}>
      <Text style={styles.text}>
        {kitText(
          isOnline === false ? 'Reconnecting...' : 'Error loading messages for this channel...',
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { alignItems: 'center', padding: 4, position: 'absolute', top: 0, width: '100%' },
  text: { color: '#FFFFFF', fontFamily: FontPicker.normal, fontSize: 14 },
});
