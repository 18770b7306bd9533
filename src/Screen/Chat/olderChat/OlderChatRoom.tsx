/*
 * Shows one conversation of the older chat with its header, messages, options and photo viewer.
 * The route says which channel to open; the room query delivers its rows and the state of the
 * connection, and the chat list supplies the peer or the group's members from which senders are
 * named. Rows report taps through two pieces of state here, one for the selected message and one
 * for the opened photos, and each overlay closes by clearing its own.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { Loaded } from '../../../Components/lists/Loaded';
import { PictureViewer } from '../../../Components/pictures/PictureViewer';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { isAuthor } from '../../../platform/olderChat/isAuthor';
import { useSession } from '../../../session/useSession';
import { copyText } from '../../../utils/copyText';
import { tell } from '../../../utils/tell';
import type { ChatParams } from '../routes';
import { withoutTags } from './parseHtml';
import { EmptyRoom } from './parts/EmptyRoom';
import { OptionMessage } from './parts/OptionMessage';
import { ReadOnlyNotice } from './parts/ReadOnlyNotice';
import { RoomMessageList } from './parts/RoomMessageList';
import { RoomMessageRow } from './parts/RoomMessageRow';
import { RoomPeerHeader } from './parts/RoomPeerHeader';
import { RoomTitleHeader } from './parts/RoomTitleHeader';
import { useOlderChatMembers, useOlderChatRoom } from './queries';
import { peerOf, type RoomEntry } from './records';
import { useChat } from './useChat';

/** How long a room waits for the service */
const PATIENCE = 21_000;

/** A room that can't be opened closes, and says so. */
const useWayOut = (isWaiting: boolean, isRefused: boolean) => {
  const t = useText();
  const screen = useOwnScreen();
  useEffect(() => {
    // Neither waiting nor refused means the room is usable, so no timer is set.
    if (!isWaiting && !isRefused) return;
    const leave = () => {
      tell(t('common.unknownErrorMessage'), { at: 'bottom' });
      screen.goBack();
    };
    // A refusal leaves at once, with a delay of 0, and mere waiting gets the full 21 seconds. The
    // cleanup stops the timer when rows arrive, the service connects or the room unmounts;
    // otherwise a working room would still close.
    const timer = setTimeout(leave, isRefused ? 0 : PATIENCE);
    return () => clearTimeout(timer);
  }, [isWaiting, isRefused, screen, t]);
};

/**
 * A conversation of the older chat. It is read-only, since new messages are written in the
 * encrypted chat.
 */
export default function OlderChatRoom() {
  const t = useText();
  const { params = {} } = useRoute<RouteProp<ChatParams, 'TwilioChatRoom'>>();
  const { channelId, channelName, to_user, isFromNotice, notice } = params;
  const session = useSession();
  const { listChat } = useChat();
  const { pages, isConnected, isRefused } = useOlderChatRoom(channelId);
  // Waiting ends with the first rows, so a connection lost later doesn't close a room that can be
  // read. Without a channelId a connection alone doesn't end it, and the room closes after its
  // patience.
  useWayOut(!pages.rows && !(isConnected && channelId), isRefused);

  const isThis = ({ twilio_conv_id }: { twilio_conv_id?: string }) => twilio_conv_id === channelId;
  // A notice may bring only the channel, so the peer is looked up in the list of direct
  // conversations; other ways in pass to_user themselves.
  const direct = isFromNotice ? listChat.direct?.find(isThis) : undefined;
  const peer = to_user ?? (direct && peerOf(direct, session ?? {}));
  const members = useOlderChatMembers(listChat.group?.find(isThis));

  const [photos, setPhotos] = useState<{ pictures: string[]; start: number }>();
  const [selected, setSelected] = useState<RoomEntry>();
  const isOwn = ({ user }: RoomEntry) => isAuthor(user._id, session?.userID);
  // In a direct room the peer answers for each entry, even the user's own, so callers check isOwn
  // first. In a group the author is matched against the members, and undefined means that no
  // member fits.
  const senderOf = ({ user }: RoomEntry) =>
    peer ?? members?.find(({ user_id }) => isAuthor(user._id, user_id))?.user;

  const copy = (text: string) =>
    copyText(withoutTags(text), { said: 'Sao chép tin nhắn thành công', at: 'bottom' });

  // The list isn't changed here; this only asks the service and tells how it went. A rejected
  // removal ends in the error message instead of an unhandled rejection.
  const remove = async ({ message }: RoomEntry) => {
    try {
      await message.remove();
      tell('Xoá tin nhắn thành công', { at: 'bottom' });
    } catch {
      tell(t('common.unknownErrorMessage'), { at: 'bottom' });
    }
  };

  // Keeps one identity across renders, so rows don't get a new handler each time the room draws.
  const openPhotos = useCallback(
    (all: string[], start: number) => setPhotos({ pictures: all, start }),
    [],
  );

  // Until the members are loaded nobody counts as having left, since a missing sender proves
  // nothing yet. Copying is offered only for a message with text, and removing only for the user's
  // own.
  return (
    <ScreenFrame>
      {peer ? <RoomPeerHeader peer={peer} /> : <RoomTitleHeader channelName={channelName} />}
      <Loaded query={{ ...pages, data: pages.rows }} empty={<EmptyRoom />}>
        {(entries) => (
          <RoomMessageList
            entries={entries}
            pages={pages}
            renderRow={(entry, _, older) => (
              <RoomMessageRow
                entry={entry}
                older={older}
                isOwn={isOwn(entry)}
                sender={isOwn(entry) ? undefined : senderOf(entry)}
                hasLeft={!!members && !isOwn(entry) && !senderOf(entry)}
                onOpenPhotos={openPhotos}
                onOpenOptions={setSelected}
              />
            )}
          />
        )}
      </Loaded>
      <ReadOnlyNotice tx={notice} />
      <OptionMessage
        visible={!!selected}
        onClose={() => setSelected(undefined)}
        onCopy={selected?.text ? () => copy(selected.text) : undefined}
        onRemove={selected && isOwn(selected) ? () => remove(selected) : undefined}
      />
      {photos ? <PictureViewer {...photos} onClose={() => setPhotos(undefined)} /> : null}
    </ScreenFrame>
  );
}
