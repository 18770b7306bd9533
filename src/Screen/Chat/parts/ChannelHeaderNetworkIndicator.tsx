/*
 * Shows a small spinner with a fixed text, in the style of a caption or of a heading.
 */
import { StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';
import { Spinner } from '../../../chat-kit/icons/Spinner';

/**
 * The sizes are also keys of the styles below, so a new size needs a style of the same name.
 */
type Props = { titleSize?: 'small' | 'large' };

/** Takes the place of a chat's title while there is no connection. */
export const ChannelHeaderNetworkIndicator = ({ titleSize = 'small' }: Props) => (
  <View role="status" style={styles.line}>
    <Spinner size={12} />
    <Text style={[styles[titleSize], { color: colors.black }]}>Searching for Network</Text>
  </View>
);

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  small: chatTexts.caption,
  large: chatTexts.heading,
});
