import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { Spinner } from '../icons/Spinner';
import { colors } from '../root/theme';
import { kitText } from '../texts/kitText';

export const LoadingIndicator = () => (
  <View role="status" style={styles.panel}>
    <Spinner />
    <Text style={[styles.text, { color: colors.black }]}>{kitText('Loading messages...')}</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, gap: 20, justifyContent: 'center' },
  text: { fontFamily: FontPicker.Inter.semiBold, fontSize: 14 },
});
