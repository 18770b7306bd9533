import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../../chat-kit/root/theme';
import { FontPicker } from '../../../Image/FontPicker';

const VERSION = '5.22.0';

export const ChatVersion = () => {
  const { bottom } = useSafeAreaInsets();
  return (
    <Text style={[styles.text, { color: colors.grey_gainsboro, paddingBottom: bottom || 16 }]}>
      Chat SDK v{VERSION}
    </Text>
  );
};

const styles = StyleSheet.create({
  text: { fontFamily: FontPicker.normal, fontSize: 14, textAlign: 'center' },
});
