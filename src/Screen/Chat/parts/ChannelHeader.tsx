/*
 * Draws the bar over an open channel, with its name, a line of status below it and the buttons on
 * the right. The line shows one of three things, in this order: the network indicator when there
 * is no connection, a warning that the messages may be old, or the status of the members.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { useChatContext } from '../../../chat-kit/base/ChatContext';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { useHeard } from '../../../chat-kit/base/useHeard';
import { useChannelPreviewDisplayName } from '../../../chat-kit/channelList/displayName';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { useHasLasted } from '../../../utils/useHasLasted';
import { openDetails } from '../people/openDetails';
import { useChannelMembersStatus } from '../useChannelMembersStatus';
import { ChannelButtons, hasButtons } from './ChannelButtons';
import { ChannelHeaderNetworkIndicator } from './ChannelHeaderNetworkIndicator';
import { ScreenHeader } from './ScreenHeader';

/** In milliseconds: on a good line a chat is up to date before anybody has read a word. */
const PATIENCE = 1000;

/** Says whose conversation it is and who is there, and leads to its details. */
export const ChannelHeader = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const screen = useOwnScreen();
  const { isOnline } = useChatContext();
  const name = useChannelPreviewDisplayName(channel, 30);
  const status = useChannelMembersStatus(channel);
  // On a slow line it opens with what the phone has stored: a dose may have been corrected since.
  const isBehind = useHeard(channel, () => {
    // A channel is behind as long as it isn't initialized. After that its state decides, but the
    // state is asked only when isUpToDate is true. A channel that has ended never counts as
    // behind, so it shows no warning.
    const { hasEnded, initialized, isUpToDate, state } = channel;
    return !hasEnded && (!initialized || (isUpToDate && state.isBehind));
  });
  // Only a plain false counts as offline; a value that isn't known yet is treated as online. A
  // channel that catches up within 400 ms shows no warning, while one that needs three seconds
  // shows it for about the last two.
  const mayBeOld = useHasLasted(isOnline !== false && isBehind, PATIENCE);
  // Decided here and not inside ChannelButtons, because ScreenHeader widens both of its sides for
  // any element, even one that draws nothing. Passing null keeps that room for the name.
  const isWide = useHeard(channel, () => hasButtons(channel));
  return (
    <ScreenHeader
      titleText={name}
      Title={
        <View role="heading" style={styles.place}>
          <Touchable
            aria-label={`${t('Channel.viewInfo')}: ${name}`}
            onPress={() => openDetails(screen, channel)}
            style={styles.titles}
          >
            <Text numberOfLines={1} style={chatTexts.heading}>
              {name}
            </Text>
            {isOnline === false ? (
              <ChannelHeaderNetworkIndicator />
            ) : (
              <Text numberOfLines={1} style={chatTexts.caption}>
                {mayBeOld ? t('Channel.mayBeOld') : status}
              </Text>
            )}
          </Touchable>
        </View>
      }
      RightContent={isWide ? <ChannelButtons channel={channel} /> : null}
    />
  );
};

const styles = StyleSheet.create({
  place: { maxWidth: '100%' },
  titles: {
    alignItems: 'center',
    gap: 2,
    justifyContent: 'center',
    minHeight: 44,
  },
});
