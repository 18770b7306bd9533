/*
 * Draws a row from the preview it is given and adds what it finds out itself: the name and whether
 * the chat is muted. The same facts go two ways, as pictures and texts for the eye and as one
 * joined label for a screen reader. A press hands the channel to `onSelect` of the list's options.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { translate } from '../../i18n/i18n';
import type { TextKey } from '../../i18n/textKey';
import { useClient } from '../base/ChatContext';
import { channelPreview, colors } from '../base/theme';
import { useHasMuted } from '../base/useHasMuted';
import { useHeard } from '../base/useHeard';
import { isOneOnOne, otherMembersOf } from '../channel/channelMembers';
import { Icon } from '../icons/Icon';
import { ChannelAvatar } from './ChannelAvatar';
import { ChannelPreviewMessage } from './ChannelPreviewMessage';
import { ChannelPreviewStatus } from './ChannelPreviewStatus';
import { ChannelPreviewTitle } from './ChannelPreviewTitle';
import { ChannelPreviewUnreadCount } from './ChannelPreviewUnreadCount';
import { useChannelListOptions } from './ChannelsContext';
import type { ChannelPreviewProps } from './channelPreviewProps';
import { useChannelPreviewDisplayName } from './displayName';
import { MessageReadStatus } from './latestMessagePreview';

/**
 * Sending and failed share one text, though their icons differ. A message by somebody else has no
 * entry, so the label says nothing of its status.
 */
const statusTexts: { [status in number]?: TextKey } = {
  [MessageReadStatus.UNREAD]: 'Channel.sent',
  [MessageReadStatus.READ]: 'Channel.read',
  [MessageReadStatus.SENDING]: 'Channel.unsent',
  [MessageReadStatus.FAILED]: 'Channel.unsent',
};

/** A row of the list: whose channel, what was last said there, and what is unread. */
export const ChannelPreviewMessenger = ({
  channel,
  latestMessagePreview,
  unread,
}: ChannelPreviewProps) => {
  // May be missing; a press then does nothing.
  const { onSelect } = useChannelListOptions();
  const displayName = useChannelPreviewDisplayName(channel);
  const client = useClient();
  // Undefined in a group, where muting a single member does not mute the conversation; there only
  // the channel's own mute counts.
  const other = useHeard(channel, () =>
    isOneOnOne(channel) ? otherMembersOf(channel)[0]?.user_id : undefined,
  );
  // Listens to the client and not to the channel, as the mute is asked about there. In the `||`
  // below, `useHasMuted` must stay on the left: on the right it would be skipped for a muted
  // channel, and React needs the same hooks at each redraw.
  const isChannelMuted = useHeard(client, () => channel.muteStatus().muted);
  // Somebody else may have done it, at a computer that the doctor had left.
  const isMuted = useHasMuted(other) || isChannelMuted;

  const statusText = statusTexts[latestMessagePreview.status];
  // Joined with nothing between, just as the parts stand side by side on the screen.
  const line = latestMessagePreview.previews.map(({ text }) => text).join('');
  // What does not apply is false, undefined or empty here and is filtered out before joining. A
  // muted chat with 2 unread gives the name, the word for muted, the unread text with 2, then the
  // status, line and date if there are any.
  const label = [
    displayName,
    isMuted && translate('Channel.muted'),
    unread > 0 && `${translate('Channel.unreadMessages')}: ${unread}`,
    statusText && translate(statusText),
    line,
    latestMessagePreview.dateText,
  ];
  // The height is the one that the list counts with, so it is set here and not left to the
  // content.
  return (
    <Pressable
      role="button"
      aria-label={label.filter(Boolean).join(', ')}
      onPress={() => onSelect?.(channel)}
      style={({ pressed }) => [
        styles.row,
        {
          backgroundColor: pressed ? colors.white_smoke : colors.white,
          borderBottomColor: colors.border,
          height: channelPreview.height,
        },
      ]}
    >
      <ChannelAvatar channel={channel} />
      <View style={styles.lines}>
        <View style={styles.line}>
          <ChannelPreviewTitle displayName={displayName} />
          <View style={styles.marks}>
            {isMuted ? (
              <Icon name="Mute" width={16} height={16} pathFill={colors.grey_dark} />
            ) : null}
            <ChannelPreviewUnreadCount unread={unread} />
          </View>
        </View>
        <View style={styles.line}>
          <ChannelPreviewMessage latestMessagePreview={latestMessagePreview} />
          <ChannelPreviewStatus latestMessagePreview={latestMessagePreview} />
        </View>
      </View>
    </Pressable>
  );
};

/**
 * `minHeight` keeps both lines at least 20 high when there is little or nothing in them, and
 * `flex` leaves them the width beside the avatar.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 12,
  },
  lines: { flex: 1, gap: 4 },
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'space-between',
    minHeight: 20,
  },
  marks: { alignItems: 'center', flexDirection: 'row', gap: 8 },
});
