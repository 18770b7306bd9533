/*
 * Lists the pinned messages of the channel that OpenedChannel supplies. Each is drawn as a row
 * that leads to its place in the conversation, and an empty list explains how to pin one.
 */
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { ScreenHeader } from '../parts/ScreenHeader';
import { NothingHere } from '../people/parts/NothingHere';
import { OpenedChannel } from '../people/parts/OpenedChannel';
import { usePinnedMessages } from '../people/queries';
import { MessageSearchRow } from './MessageSearchRow';

/**
 * Separate from the screen because usePinnedMessages needs a channel, and a hook cannot be called
 * inside the function that OpenedChannel calls with one.
 */
const PinnedMessages = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  return (
    <PagedList
      pages={usePinnedMessages(channel)}
      keyOf={({ id }) => id}
      renderRow={(message) => <MessageSearchRow message={message} />}
      emptyComponent={
        <NothingHere
          icon="MessageIcon"
          title={t('Channel.noPinnedMessages')}
          details={t('Channel.longPressToPin')}
        />
      }
    />
  );
};

export default function ChannelPinnedMessagesScreen() {
  const t = useText();
  return (
    <ScreenFrame>
      <ScreenHeader titleText={t('Channel.pinnedMessages')} />
      <OpenedChannel>{(channel) => <PinnedMessages channel={channel} />}</OpenedChannel>
    </ScreenFrame>
  );
}
