/*
 * Shows the pinned messages of a conversation, or a notice with a way to reload when none could be
 * loaded. The rows, the loading state and the further pages all come from the one query of
 * usePinnedMessages, which the list and the notice share.
 */
import { fetchMore } from '../../../api/pages';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { useText } from '../../../i18n/useText';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';
import { MessageSearchList } from '../parts/MessageSearchList';
import { ScreenHeader } from '../parts/ScreenHeader';
import { NothingHere } from './parts/NothingHere';
import { OpenedChannel } from './parts/OpenedChannel';
import { usePinnedMessages } from './queries';

const PinnedMessages = ({ channel }: { channel: ChatChannel }) => {
  const t = useText();
  const pages = usePinnedMessages(channel);
  // Once rows are there, a later error leaves the list standing. A paused query waits for the
  // network and isn't fetching, so without isPaused the list would get neither messages nor a
  // loading state.
  if (!pages.rows && (pages.isError || pages.isPaused))
    return <LoadFailed error={pages.error} onReload={() => void pages.refetch()} />;
  return (
    <MessageSearchList
      messages={pages.rows}
      loading={pages.isFetching}
      loadMore={() => fetchMore(pages)}
      EmptySearchIndicator={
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
      <ScreenHeader inSafeArea titleText={t('Channel.pinnedMessages')} />
      <OpenedChannel>{(channel) => <PinnedMessages channel={channel} />}</OpenedChannel>
    </ScreenFrame>
  );
}
