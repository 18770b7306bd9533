import { Pressable, StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { colors } from '../base/theme';
import { Spinner } from '../icons/Spinner';
import { kitText } from '../texts/kitText';

export const ChannelListFooterLoadingIndicator = () => (
  <View style={styles.footer}>
    <Spinner size={20} />
  </View>
);

export const ChannelListHeaderErrorIndicator = ({ onPress }: { onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.bar}>
    <Text style={whiteTexts.caption}>{kitText('Error while loading, please reload/refresh')}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  footer: { alignItems: 'center', padding: 12, width: '100%' },
  // The row beneath it shines through.
  bar: {
    backgroundColor: `${colors.grey_dark}E6`,
    alignItems: 'center',
    padding: 4,
    width: '100%',
  },
});
