/*
 * Two small signs for a picture that isn't there yet: a spinner while it loads, and a warning with
 * text once loading has failed. Neither keeps state or offers a retry, so the caller chooses which
 * to show and handles presses. The `alert` role lets screen readers announce the failure.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { colors } from '../base/theme';
import { Icon } from '../icons/Icon';
import { kitText } from '../texts/kitText';

export const ImageLoadingIndicator = () => (
  <View style={styles.loading}>
    <ActivityIndicator />
  </View>
);

export const ImageLoadingFailedIndicator = () => (
  <View role="alert" style={[styles.failed, { backgroundColor: colors.overlay }]}>
    <Icon name="Warning" width={14} height={14} pathFill={colors.accent_red} />
    <Text style={whiteTexts.caption}>{kitText('Error loading')}</Text>
  </View>
);

const styles = StyleSheet.create({
  loading: { alignItems: 'center', justifyContent: 'center', width: '100%' },
  failed: {
    alignItems: 'center',
    borderRadius: 20,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 6,
    paddingVertical: 4,
  },
});
