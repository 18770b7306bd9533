/*
 * Shows the doctor's chats once the chat has started. Until useChatStart reports ready, the screen
 * draws a plain header with a spinner, or a reload button if the start failed. Only then is
 * Channels mounted, so the list and its hooks run with a started chat. A tapped row leads to
 * ChannelScreen by the channel's id alone.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { useRoute, useScrollToTop } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { useLoadedAhead } from '../../Components/frame/useLoadedAhead';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { ChannelList } from '../../chat-kit/channelList/ChannelList';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { getColor } from '../../utils/colors';
import { channelEntry } from './channelEntry';
import { ChatScreenHeader } from './parts/ChatScreenHeader';
import { ChatTabHeader } from './parts/ChatTabHeader';
import { PartnerChatBanner } from './parts/PartnerChatBanner';
import { SwipeableChannelPreview } from './parts/SwipeableChannelPreview';
import { AppOverlayProvider } from './people/AppOverlayProvider';
import { useChatStart } from './useChatStart';

/**
 * Kept outside the component so that useLoadedAhead gets the same array on each render.
 */
const nextScreens = [channelEntry];

const Channels = () => {
  const { navigate } = useOwnScreen();
  const listRef = useRef<LegendListRef>(null);
  useScrollToTop(listRef);
  useLoadedAhead(nextScreens);
  // Stays the same function while navigate does, so that a render of Channels alone does not hand
  // the list a new onSelect.
  const openChannel = useCallback(
    ({ id }: ChatChannel) => navigate('ChannelScreen', { channelId: id }),
    [navigate],
  );
  return <ChannelList onSelect={openChannel} listRef={listRef} Preview={SwipeableChannelPreview} />;
};

/**
 * All encrypted chats of the doctor, the latest first. The chat tab of most; those whose tab has the
 * older chat open it from there.
 */
export default function ChannelListScreen() {
  // The route's name decides this: under 'ChatScreen' the header has a back button, under another
  // name it has none.
  const showBack = useRoute().name === 'ChatScreen';
  const { isReady, hasFailed, retry } = useChatStart();
  // No chat component may be drawn before this point; retry starts again from the failed state
  // without leaving the screen.
  if (!isReady)
    return (
      <ScreenFrame>
        <ChatScreenHeader showBack={showBack} />
        {hasFailed ? (
          <View style={styles.failed}>
            <LoadFailed onReload={retry} />
          </View>
        ) : (
          <ActivityIndicator size="large" color={getColor('main-color')} style={styles.spinner} />
        )}
      </ScreenFrame>
    );
  return (
    <ScreenFrame>
      <ChatTabHeader showBack={showBack} />
      <PartnerChatBanner />
      <AppOverlayProvider>
        <Channels />
      </AppOverlayProvider>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  spinner: { flex: 1 },
  failed: { flex: 1, justifyContent: 'center' },
});
