import { Pressable, StyleSheet } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { ChannelPreviewMessenger } from '../../../chat-kit/channelList/ChannelPreviewMessenger';
import type { ChannelPreviewProps } from '../../../chat-kit/channelList/slots';
import { Icon } from '../../../chat-kit/icons/Icon';
import { useTheme } from '../../../chat-kit/root/theme';
import { useText } from '../../../i18n/useText';
import { useAppOverlayContext } from '../AppOverlayContext';

/** A row of the chat tab. Swiped to the left it shows the way to the channel's sheet. */
export const SwipeableChannelPreview = (row: ChannelPreviewProps) => {
  const t = useText();
  const { colors } = useTheme().theme;
  const { setOverlay } = useAppOverlayContext();
  const { channel } = row;

  const infoButton = () => (
    <Pressable
      role="button"
      aria-label={t('Channel.viewInfo')}
      onPress={() => setOverlay?.({ name: 'channelInfo', channel })}
      style={[styles.button, { backgroundColor: colors.white_smoke }]}
    >
      <Icon name="MenuPointHorizontal" />
    </Pressable>
  );
  return (
    <Swipeable enabled={!!setOverlay} overshootRight={false} renderRightActions={infoButton}>
      <ChannelPreviewMessenger {...row} />
    </Swipeable>
  );
};

const styles = StyleSheet.create({
  button: { justifyContent: 'center', paddingHorizontal: 16 },
});
