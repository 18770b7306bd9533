/*
 * Lays out the video room and decides which of its parts is in front. `useConferenceStay` supplies
 * the connection, the people, the chat and the requests; this component adds the measured shape
 * and hands all of it to the parts. `openPart` is the central switch: a string names a sheet, a
 * dialog or the small picture, and an object opens one of the lazily loaded tools. Since it holds
 * one value, opening one part closes another, except for the chat in the large shape, which has a
 * state of its own.
 */
import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { lazyPart } from '../../../Components/frame/lazyPart';
import { useText } from '../../../i18n/useText';
import { Notice } from '../../../meeting/Notice';
import { RoomNotice, type Texts } from '../../../meeting/RoomNotice';
import { SilenceNotice } from '../../../meeting/SilenceNotice';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { isStreamViewer } from '../../../platform/videoRooms/isStreamViewer';
import { useStayAwake } from '../../../utils/useStayAwake';
import type { VideoConferenceRoom } from '../shared/openRoom';
import { CabinSheet } from './parts/CabinSheet';
import { ChatSheet } from './parts/ChatSheet';
import { DeviceBar } from './parts/DeviceBar';
import { LeaveDialog } from './parts/LeaveDialog';
import { ParticipantsSheet } from './parts/ParticipantsSheet';
import { RequestDialog, requestTexts } from './parts/RequestDialog';
import { RoomBody } from './parts/RoomBody';
import { RoomHeader } from './parts/RoomHeader';
import { type RoomShape, shapeOf } from './roomShape';
import { isChat, useConferenceStay } from './useConferenceStay';

const troubleTexts: Texts = {
  lost: 'VideoConference.lost',
  refused: 'TwilioWebRTC.alertJoin',
  ended: 'VideoConference.ended',
  removed: 'VideoConference.removed',
  duplicate: 'VideoConference.duplicate',
};

const RoomTools = lazyPart(
  () => import('./tools/RoomTools'),
  () => null,
);

const PipPeerView = lazyPart(
  () => import('./parts/PipPeerView'),
  () => null,
);

/** The video room of a conference. Unmounting it leaves the room. */
export const ConferenceRoom = ({ room: place }: { room: VideoConferenceRoom }) => {
  const { goBack } = useOwnScreen();

  useStayAwake();
  // Measured, because strips may stand above the room.
  const [shape, setShape] = useState<RoomShape>('upright');
  // Until the first layout is measured, the room counts as upright. Later layouts that give the
  // same shape don't cause another render.
  const isPortrait = shape === 'upright';
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setShape(shapeOf(layout));
  const conference = useConferenceStay(place);
  const { access, trouble, openPart, setOpenPart, peers, localPeer, request } = conference;
  // Clears the switch for whichever part is open, so all sheets and dialogs can share it.
  const close = () => setOpenPart(undefined);
  const t = useText();
  // The text of a waiting request. The sheets for chat and people show it, because the dialog that
  // asks the question is held back while they cover the stage.
  const notice = request && requestTexts(request, t).question;

  /** In landscape, a stream takes the whole height, and the buttons stand beside it. */
  const isBeside = !isPortrait && !!localPeer && isStreamViewer(localPeer.role);

  // In the large shape the chat stands next to the stage, and `isChatOpen` decides whether it is
  // visible. It then covers nothing, so a request may open its dialog, and the chat needs no
  // notice. In the other shapes the chat is a sheet like the rest: `openPart` shows it, and it
  // counts as covering the stage.
  const isChatBeside = shape === 'large';
  /** While something else is open, a host's question waits. */
  const isStageCovered = !!openPart && !(isChatBeside && isChat(openPart));

  // Leaves the room first and then closes the screen. The header calls this directly as long as
  // there is no local peer, for instance when joining has failed; once there is one, `LeaveDialog`
  // asks before it is called.
  const leave = () => {
    conference.leave();
    goBack();
  };

  // Shows nothing but the small picture. This return must stay below all hooks, since React needs
  // the same hooks in each render. The component itself remains mounted, so the doctor stays in
  // the room, while the sheets are unmounted and lose what they keep in their own state.
  if (openPart === 'picture')
    return (
      <PipPeerView peers={peers} media={conference.media} spotlight={conference.notes.spotlight} />
    );
  // The outermost view is the one measured, so `shape` describes the whole room and not just the
  // stage. If the stage were measured instead, opening the chat beside it could change the shape
  // and move the chat away again.
  return (
    <SafeAreaView onLayout={measure} style={[styles.room, isBeside && styles.row]}>
      <StatusBar style="light" hidden={isBeside} />
      <RoomHeader
        title={place.circleName}
        isPortrait={isPortrait}
        isBeside={isBeside}
        conference={conference}
        onLeave={() => (localPeer ? setOpenPart('leave') : leave())}
      />
      <View style={[styles.room, styles.row]}>
        <View style={styles.room}>
          {trouble ? (
            <RoomNotice trouble={trouble} texts={troubleTexts} onJoin={conference.joinAgain} />
          ) : null}
          {conference.isCabinSilent && !trouble ? (
            <Notice tx="VideoConference.cabinSilent" />
          ) : null}
          <RoomBody conference={conference} shape={shape} />
          <SilenceNotice room={access} onPhone="VideoConference.onPhone" />
          <DeviceBar room={access} localPeer={localPeer} isFloating={shape === 'lying'} />
        </View>
        <ChatSheet
          visible={isChatBeside ? conference.isChatOpen : isChat(openPart)}
          hasFilter={openPart === 'chatFilter'}
          isBeside={isChatBeside}
          onClose={close}
          room={access}
          peers={peers}
          chat={conference.chat}
          roomId={place.room_id}
          pinned={conference.notes.pinnedMessage}
          notice={isChatBeside ? undefined : notice}
        />
      </View>
      <LeaveDialog visible={openPart === 'leave'} onClose={close} onLeave={leave} />
      <ParticipantsSheet
        visible={openPart === 'people'}
        onClose={close}
        peers={peers}
        notice={notice}
      />
      <CabinSheet
        visible={openPart === 'cabins'}
        onClose={close}
        peers={peers}
        current={conference.cabin}
        onChoose={conference.setCabin}
      />
      {typeof openPart === 'object' && access && localPeer ? (
        <RoomTools
          open={openPart}
          room={access}
          localPeer={localPeer}
          peers={peers}
          notes={conference.notes}
          roomId={place.room_id}
          onClose={close}
          onOpen={setOpenPart}
        />
      ) : null}
      {request && !isStageCovered ? (
        <RequestDialog
          request={request}
          onReject={conference.rejectRequest}
          onAccept={conference.acceptRequest}
        />
      ) : null}
    </SafeAreaView>
  );
};

/**
 * `room` fills the space at each nested level. `row` sets stage and chat side by side, and with
 * `isBeside` also the header and the stage.
 */
const styles = StyleSheet.create({ room: { flex: 1 }, row: { flexDirection: 'row' } });
