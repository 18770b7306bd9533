/*
 * Loads a circle and, once it has a live room, shows its stream with the chat beside or below it.
 * LiveStreamViewer settles whether there is a room; Viewer then enters it through useStreamRoom.
 * What that hook returns feeds the stream area, the notice of trouble, the head of the chat, its
 * lines and its input, so they agree on one state.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Circle } from '../../../api/records/circles';
import { KeyboardSpace } from '../../../Components/frame/KeyboardSpace';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { Photo } from '../../../Components/pictures/Photo';
import { useText } from '../../../i18n/useText';
import { RoomMessageInput } from '../../../meeting/RoomMessageInput';
import { RoomNotice, type Texts } from '../../../meeting/RoomNotice';
import type { StreamPlayerRef } from '../../../meeting/streamPlayerProps';
import { useMessageDraft } from '../../../meeting/useMessageDraft';
import { useIsWide } from '../../../utils/useOwnWidth';
import { useStayAwake } from '../../../utils/useStayAwake';
import { useCircle } from '../queries';
import type { CircleParams } from '../routes';
import { ChatHead } from './parts/ChatHead';
import { ChatLines } from './parts/ChatLines';
import { StreamArea } from './parts/StreamArea';
import { useStreamRoom } from './useStreamRoom';

/**
 * One text for each kind of trouble that RoomNotice can be given; for the viewer, being removed
 * reads the same as the end of the stream.
 */
const troubleTexts: Texts = {
  lost: 'LiveStream.lost',
  refused: 'TwilioWebRTC.alertJoin',
  ended: 'LiveStream.over',
  removed: 'LiveStream.over',
  duplicate: 'TwilioWebRTC.alertDuplicate',
};

/** The stream of a circle, and the chat of those who watch it. */
export default function LiveStreamViewer() {
  const t = useText();
  const { circle_id } = useRoute<RouteProp<CircleParams, 'LiveStreamViewer'>>().params;
  const query = useCircle(circle_id);
  const { data: circle } = query;
  // Viewer is a component of its own because its hooks need a room id, and hooks can't be called
  // under a condition.
  if (circle?.live_room_id) return <Viewer circle={circle} roomId={circle.live_room_id} />;
  return (
    <ScreenFrame>
      <HeaderCustom showBack />
      <Loaded query={query}>
        {/* Whoever was taken out meanwhile would wait for ever. */}
        {() => <EmptyList label={t(circle ? 'LiveStream.notReady' : 'circle.gone')} />}
      </Loaded>
    </ScreenFrame>
  );
}

const Viewer = ({ circle, roomId }: { circle: Circle; roomId: string }) => {
  // Called here and not in LiveStreamViewer, so it doesn't apply while somebody only waits for a
  // room.
  useStayAwake();
  const room = useStreamRoom(roomId);
  // Lets the button in ChatHead open the full screen of a player that sits in StreamArea. While no
  // player is mounted, the ref is null and the press does nothing.
  const player = useRef<StreamPlayerRef>(null);
  const { isStreamed, trouble, localPeer } = room;
  // The width is measured on the View that holds stream and chat, so the choice of layout follows
  // the room they really have.
  const { isWide, onLayout } = useIsWide();
  // In a wide layout the chat takes 390 and the stream the rest: of 1024, that leaves 634. In a
  // narrow one the stream lies on top and the chat fills what remains.
  return (
    <ScreenFrame>
      <HeaderCustom
        showBack
        title={circle.name}
        RightComponents={
          isStreamed ? (
            <Photo
              alt="LIVE"
              source={require('../../../Image/circle/live.gif')}
              style={styles.live}
            />
          ) : null
        }
      />
      <KeyboardSpace style={styles.room}>
        <View onLayout={onLayout} style={[styles.room, isWide && styles.row]}>
          <StreamArea
            url={circle.hls_url}
            logo={circle.logo}
            isStreamed={isStreamed}
            isInside={!!localPeer}
            playerRef={player}
            style={isWide ? styles.room : styles.above}
          />
          <View style={isWide ? styles.side : styles.room}>
            {trouble ? (
              <RoomNotice trouble={trouble} texts={troubleTexts} onJoin={room.joinAgain} />
            ) : null}
            <ChatHead room={room} onFullScreen={() => player.current?.openFullScreen()} />
            <ChatLines messages={room.chat.messages} />
            <ChatInput roomId={roomId} onSend={room.chat.send} />
          </View>
        </View>
      </KeyboardSpace>
    </ScreenFrame>
  );
};

type InputProps = { roomId: string; onSend: (text: string) => Promise<boolean> };

/** A component of its own, so that typing doesn't render the stream again. */
const ChatInput = ({ roomId, onSend }: InputProps) => {
  const t = useText();
  // The draft goes by the room's id, and sending is left to the room's chat.
  const draft = useMessageDraft(roomId, onSend);
  return (
    <RoomMessageInput draft={draft} placeholder={t('LiveStream.messContent')} maxLength={500} />
  );
};

/**
 * The narrow stream's height follows from its width until maxHeight stops it: 360 wide asks for
 * 202.5, but in an area 400 high it gets 160.
 */
const styles = StyleSheet.create({
  live: { height: 32, width: 32 },
  room: { flex: 1 },
  /** Leaves room for the chat on a small phone with its keyboard open. */
  above: { aspectRatio: 16 / 9, maxHeight: '40%', width: '100%' },
  row: { flexDirection: 'row' },
  side: { width: 390 },
});
