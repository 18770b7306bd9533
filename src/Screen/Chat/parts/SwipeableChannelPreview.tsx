import { type ComponentRef, use, useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { channelPreview, colors } from '../../../chat-kit/base/theme';
import { ChannelPreviewMessenger } from '../../../chat-kit/channelList/ChannelPreviewMessenger';
import type { ChannelPreviewProps } from '../../../chat-kit/channelList/channelPreviewProps';
import { useChannelPreviewDisplayName } from '../../../chat-kit/channelList/displayName';
import { Icon } from '../../../chat-kit/icons/Icon';
import { useText } from '../../../i18n/useText';
import { useOwnWidth } from '../../../utils/useOwnWidth';
import { AppOverlayContext } from '../AppOverlayContext';

const BUTTON_WIDTH = 56;

/** A row of the chat tab. Swiped to the left it shows the way to the channel's sheet. */
export const SwipeableChannelPreview = (row: ChannelPreviewProps) => {
  const t = useText();
  const { width, onLayout } = useOwnWidth();
  const setOverlay = use(AppOverlayContext);
  const { channel } = row;
  const name = useChannelPreviewDisplayName(channel);
  const swipe = useRef<ComponentRef<typeof ScrollView>>(null);

  // The list uses its rows again for other channels.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each channel begins closed
  useEffect(() => swipe.current?.scrollTo({ x: 0, animated: false }), [channel]);

  return (
    <ScrollView
      ref={swipe}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      // The first is for phones, the second for browsers.
      snapToOffsets={[0, BUTTON_WIDTH]}
      pagingEnabled
      onLayout={onLayout}
    >
      <View style={{ width }}>
        <ChannelPreviewMessenger {...row} />
      </View>
      <Pressable
        role="button"
        aria-label={`${t('Channel.viewInfo')}: ${name}`}
        onPress={() => setOverlay({ name: 'channelInfo', channel })}
        style={[
          styles.button,
          { backgroundColor: colors.white_smoke, height: channelPreview.height },
        ]}
      >
        <Icon name="MenuPointHorizontal" />
      </Pressable>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', width: BUTTON_WIDTH },
});
