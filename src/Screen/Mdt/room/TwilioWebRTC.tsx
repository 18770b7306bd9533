/*
 * Runs the room of `meetInfo` as an ordinary screen. The outer component settles whether there is
 * a room to enter and otherwise goes back; the inner one holds the stay. There the peers become
 * nodes, `useStage` picks what the stage shows, and the strip lets the doctor follow someone. The
 * guard and the end button raise the same question, and confirming it leaves the stay.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { backEnd } from '../../../api/backEnd';
import { ConfirmLeaveModal } from '../../../Components/dialogs/ConfirmLeaveModal';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { useText } from '../../../i18n/useText';
import { MeetingTrouble } from '../../../meeting/MeetingTrouble';
import { meetingNodes } from '../../../meeting/peerTrackNodes';
import { RoomControls } from '../../../meeting/RoomControls';
import { Stage } from '../../../meeting/Stage';
import { Strip } from '../../../meeting/Strip';
import { stageColors } from '../../../meeting/stageColors';
import { useLeaveQuestion } from '../../../meeting/useLeaveQuestion';
import { useMeetingStay } from '../../../meeting/useMeetingStay';
import { useStage } from '../../../meeting/useStage';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useAppSelector } from '../../../store/store';
import { type OpenRoom, useRoomLog } from './queries';

/** The room of `meetInfo` as a screen of its own, without slides. */
export default function TwilioWebRTC() {
  const screen = useOwnScreen();
  const { roomDetail, visible } = useAppSelector((state) => state.meetReducer.meetInfo);
  // The overlay has the meeting already: entering twice would throw the doctor out there.
  const room = visible ? undefined : roomDetail;
  // Navigating is a side effect and can't happen during rendering, so null is drawn until the
  // screen has gone. This also runs when the overlay becomes visible later: `Room` is then
  // unmounted and the screen closes.
  useEffect(() => {
    if (!room) screen.goBack();
  }, [room, screen]);
  // `Room` is a component of its own because hooks can't be called conditionally: this way
  // `useMeetingStay` runs only with a room.
  return room ? <Room room={room} /> : null;
}

const Room = ({ room }: { room: OpenRoom }) => {
  const t = useText();
  const isMeeting = useAppSelector((state) => !!state.meetReducer.meetInfo.is_meeting);
  const [isLeaving, setLeaving] = useState(false);
  // The token request names no room here; `roomName` tells the stay which one is meant, and is
  // undefined while the details have no nested `room`. `useLeaveQuestion` is itself a hook, so it
  // has to be called on every render, as it is inside this argument.
  const stay = useMeetingStay({
    askForToken: () => backEnd().getTwilioConferenceToken({}),
    roomName: room.room?.room_name,
    guard: useLeaveQuestion(() => setLeaving(true)),
  });
  const { access, media, localPeer, peers } = stay;
  const nodes = meetingNodes(peers);
  const { sight, followedId, follow } = useStage(nodes);
  // The flag is true only while there is a local peer, and stays false throughout when
  // `is_meeting` is set.
  useRoomLog(room.id, !!localPeer && !isMeeting);

  return (
    <SafeAreaView style={styles.screen}>
      <HeaderCustom title={room.name} />
      <MeetingTrouble stay={stay} />
      <View style={styles.stage}>
        <Stage sight={sight} media={media} />
      </View>
      <Strip nodes={nodes} media={media} followedId={followedId} onFollow={follow} />
      <RoomControls room={access} localPeer={localPeer} onEnd={() => setLeaving(true)} />
      <ConfirmLeaveModal
        visible={isLeaving}
        spin={0}
        confirmText={t(isMeeting ? 'TwilioWebRTC.meetingRoom' : 'TwilioWebRTC.mdtRoom')}
        onClose={() => setLeaving(false)}
        onLeave={stay.leave}
      />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  stage: { flex: 1 },
});
