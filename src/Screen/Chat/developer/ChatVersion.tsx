import { StyleSheet, Text } from 'react-native';
import { colors } from '../../../chat-kit/root/theme';
import { FontPicker } from '../../../Image/FontPicker';

const VERSION = '5.22.0';

export const ChatVersion = () => <Text style={styles.text}>Chat SDK v{VERSION}</Text>;

const styles = StyleSheet.create({
  text: {
    color: colors.grey_gainsboro,
    paddingBottom: 16,
    fontFamily: FontPicker.normal,
    fontSize: 14,
    textAlign: 'center',
  },
});
