import { Pressable, StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Spinner } from '../icons/Spinner';
import { useTheme } from '../root/theme';
import { kitText } from '../texts/kitText';

export const ChannelListFooterLoadingIndicator = () => (
  <View style={styles.footer}>
    <Spinner size={20} />
  </View>
);

/** The bar lets the row beneath it shine through. */
const useBarLook = () => [
  styles.bar,
  { backgroundColor: `${useTheme().theme.colors.grey_dark}E6` },
];

export const ChannelListHeaderErrorIndicator = ({ onPress }: { onPress?: () => void }) => (
  <Pressable role="button" onPress={onPress} style={useBarLook()}>
    <Text style={[styles.text, { fontSize: 12 }]}>
      {kitText('Error while loading, please reload/refresh')}
    </Text>
  </Pressable>
);

export const ChannelListHeaderNetworkDownIndicator = () => (
  <View role="status" style={useBarLook()}>
    <Text style={[styles.text, { fontSize: 14 }]}>{kitText('Reconnecting...')}</Text>
  </View>
);

const styles = StyleSheet.create({
  footer: { alignItems: 'center', padding: 12, width: '100%' },
  bar: { alignItems: 'center', padding: 4, width: '100%' },
  text: { color: '#FFFFFF', fontFamily: FontPicker.normal },
});
