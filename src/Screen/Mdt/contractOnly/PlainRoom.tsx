/*
 * Runs a video meeting and draws it in one of three shapes: a small card, a turned room, or an
 * upright room with header, strip and controls. A single stay supplies the connection, the peers
 * and any trouble to all three, so changing shape doesn't end the meeting. Peers become tiles with
 * members' names, and the chosen tile fills the stage. Whether the meeting is a plain one or about
 * cases is read from the store and changes the log, the clock, the labels and the page that opens
 * for papers.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { backEnd } from '../../../api/backEnd';
import { IconButton } from '../../../Components/buttons/IconButton';
import { ConfirmLeaveModal } from '../../../Components/dialogs/ConfirmLeaveModal';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { ElapsedTime } from '../../../meeting/ElapsedTime';
import { MeetingButton } from '../../../meeting/MeetingButton';
import { MeetingCard } from '../../../meeting/MeetingCard';
import { MeetingHeader } from '../../../meeting/MeetingHeader';
import { MeetingTile } from '../../../meeting/MeetingTile';
import { MeetingTrouble } from '../../../meeting/MeetingTrouble';
import { everybodysNodes } from '../../../meeting/peerTrackNodes';
import { RoomControls } from '../../../meeting/RoomControls';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { Stage } from '../../../meeting/Stage';
import { stageColors } from '../../../meeting/stageColors';
import { useMeetingStay } from '../../../meeting/useMeetingStay';
import { WithStrip } from '../../../meeting/WithStrip';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useAppSelector } from '../../../store/store';
import { Colors } from '../../../utils/colors';
import { useStayAwake } from '../../../utils/useStayAwake';
import { AlonePanel } from '../caseMeeting/parts/AlonePanel';
import { TurnedRoom } from '../caseMeeting/parts/TurnedRoom';
import { turnButton } from '../caseMeeting/parts/turnButton';
import { timeBelowName } from '../caseMeeting/parts/UprightRoom';
import { type OpenRoom, useRoomMembers } from '../caseMeeting/queries';
import { useChosenTile } from '../caseMeeting/useChosenTile';
import { useRoomLog } from '../caseMeeting/useRoomLog';
import { withMemberNames } from '../caseMeeting/withMemberNames';

/**
 * While isFullScreen is false, the small card is drawn. The parent owns that flag; onShrink asks
 * it to change it.
 */
type Props = { room: OpenRoom; isFullScreen: boolean; onShrink: () => void; guard: RoomGuard };

/** A case meeting or a plain one, without slides. Unmounting it leaves the room. */
export default function PlainRoom({ room, isFullScreen, onShrink, guard }: Props) {
  const { navigate } = useOwnScreen();
  const t = useText();
  useStayAwake();
  const { is_meeting, selectDate } = useAppSelector((state) => state.meetReducer.meetInfo);
  const isMeeting = !!is_meeting;
  // Survives shrinking, since the component stays mounted: a turned room is still turned when it
  // fills the screen again.
  const [isTurned, setTurned] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const stay = useMeetingStay({
    // A function and not a token, so that one is fetched when the stay needs it.
    askForToken: () => backEnd().getTwilioConferenceToken(),
    roomName: room.room?.room_name,
    guard,
  });
  const { access, media, localPeer, peers, trouble } = stay;
  const members = useRoomMembers(room.id, selectDate, !isMeeting).data;
  // The flag turns true once the doctor himself is connected, and never does in a plain meeting.
  const { start } = useRoomLog(room.id, !!localPeer && !isMeeting);
  // The own tile gets the text for 'you'. Members may still be undefined while they load.
  const nodes = withMemberNames(everybodysNodes(peers), t('TwilioWebRTC.you'), members);
  const { sight, seen, followedId, follow } = useChosenTile(nodes);
  // Also true while there are no tiles at all. With the local peer alone it is true; one remote
  // peer makes it false.
  const isAlone = !nodes.some(({ peer }) => !peer.isLocal);

  // Must stay below all hooks. React needs the same hooks in each render, and the card and the
  // full room are renders of one component.
  if (!isFullScreen)
    return (
      <MeetingCard stay={stay}>
        {seen ? <MeetingTile node={seen} media={media} size="small" /> : null}
      </MeetingCard>
    );

  // Shrinks first, because the room lies above the screens and would cover the page it opens. A
  // plain meeting has a list of files, a case meeting a list of cases.
  const openPapers = () => {
    onShrink();
    if (isMeeting) navigate('DisciplinaryDocument', { meeting_id: room.id, is_meeting: true });
    else navigate('DisciplinaryDiseaseList', { mdt_room_id: room.id });
  };
  // The members already loaded go along, so the page of a case meeting can show them without a
  // query of its own.
  const openRoom = () => {
    onShrink();
    navigate('DisciplinaryRoomDetail', {
      item: room,
      selectDate,
      is_meeting: isMeeting,
      doctorList: members,
    });
  };

  // The order matters: before the doctor is connected he would count as alone. Until then there is
  // the loading overlay, or nothing if there is trouble, which MeetingTrouble is given to show.
  const picture = () => {
    if (!localPeer) return trouble ? null : <LoadingOverlay />;
    if (!isAlone) return <Stage sight={sight} media={media} />;
    const what = isMeeting ? 'TwilioWebRTC.attachments' : 'TwilioWebRTC.caseInformation';
    return <AlonePanel what={what} onOpen={openPapers} />;
  };
  // Used by both the turned and the upright room. The button for turning is hidden while the
  // doctor is alone, but stays if the room is already turned; otherwise he couldn't turn it back
  // when the others leave.
  const stage = (
    <View style={styles.stage}>
      <MeetingTrouble stay={stay} />
      {picture()}
      {isTurned || !isAlone ? (
        <IconButton
          {...turnButton}
          icon={Images.RESIZE}
          label={t(isTurned ? 'CaseSlides.turnBack' : 'CaseSlides.turn')}
          onPress={() => setTurned(!isTurned)}
        />
      ) : null}
    </View>
  );

  // A plain meeting passes no start, just as it has no clock in the upright header.
  if (isTurned)
    return (
      <TurnedRoom
        meeting={{ access, media, nodes, followedId, follow, room }}
        start={isMeeting ? undefined : start}
      >
        {stage}
      </TurnedRoom>
    );

  // Ending asks for confirmation once the doctor is connected. Before that there is no meeting to
  // lose, so the end button leaves at once.
  return (
    <SafeAreaView style={styles.screen}>
      <MeetingHeader name={room.name} onShrink={onShrink} onOpenRoom={openRoom}>
        {isMeeting ? null : <ElapsedTime start={start} style={timeBelowName} />}
      </MeetingHeader>
      <WithStrip
        room={access}
        nodes={nodes}
        media={media}
        followedId={followedId}
        onFollow={follow}
      >
        {stage}
      </WithStrip>
      <RoomControls
        room={access}
        localPeer={localPeer}
        onEnd={() => (localPeer ? setLeaving(true) : stay.leave())}
      >
        <MeetingButton
          label={t(
            isMeeting
              ? 'DisciplinaryDetailScreen.attachmentList'
              : 'DisciplinaryDetailScreen.caseList',
          )}
          color={stageColors.panel}
          tint={Colors.white}
          picture={Images.MDT_LIST}
          onPress={openPapers}
        />
      </RoomControls>
      <ConfirmLeaveModal
        visible={isLeaving}
        confirmText={t(isMeeting ? 'TwilioWebRTC.meetingRoom' : 'TwilioWebRTC.mdtRoom')}
        onClose={() => setLeaving(false)}
        onLeave={stay.leave}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  stage: { backgroundColor: Colors.black, flex: 1 },
});
