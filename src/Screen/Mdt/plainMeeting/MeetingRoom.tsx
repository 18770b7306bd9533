/*
 * Shows a plain meeting in one of two sizes: a small card with a single tile, or the whole room
 * with header, strip, stage and controls. `useMeeting` supplies the stay, its peers are turned
 * into nodes, and `useStage` picks from these what is seen, so both sizes draw on the same state.
 * Because one component renders both, changing the size keeps its hooks mounted, and the stay with
 * them.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ConfirmLeaveModal } from '../../../Components/dialogs/ConfirmLeaveModal';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useText } from '../../../i18n/useText';
import { MeetingCard } from '../../../meeting/MeetingCard';
import { MeetingHeader } from '../../../meeting/MeetingHeader';
import { MeetingTile } from '../../../meeting/MeetingTile';
import { MeetingTrouble } from '../../../meeting/MeetingTrouble';
import { OnAir } from '../../../meeting/OnAir';
import { meetingNodes } from '../../../meeting/peerTrackNodes';
import { RoomControls } from '../../../meeting/RoomControls';
import type { RoomGuard } from '../../../meeting/RoomGuard';
import { Stage } from '../../../meeting/Stage';
import { stageColors } from '../../../meeting/stageColors';
import { withoutScreens } from '../../../meeting/stagePages';
import { useStage } from '../../../meeting/useStage';
import { WithStrip } from '../../../meeting/WithStrip';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useAppSelector } from '../../../store/store';
import { useStayAwake } from '../../../utils/useStayAwake';
import { ROOM_SCREEN } from '../caseMeeting/queries';
import { logMdtEvent } from '../logMdtEvent';
import { MembersSheet } from './parts/MembersSheet';
import { useMeeting } from './useMeeting';

type Props = { isFullScreen: boolean; onShrink: () => void; guard: RoomGuard };

/** A plain meeting. Unmounting it leaves the room. */
export default function MeetingRoom({ isFullScreen, onShrink, guard }: Props) {
  const { navigate } = useOwnScreen();
  const t = useText();
  useStayAwake();
  const meeting = useMeeting(guard);
  const { access, media, trouble, localPeer, peers, room } = meeting;
  const nodes = meetingNodes(peers);
  const { sight, seen, followedId, follow } = useStage(nodes);
  const [isLeaving, setLeaving] = useState(false);
  const [showsMembers, setShowsMembers] = useState(false);
  const selectDate = useAppSelector((state) => state.meetReducer.meetInfo.selectDate);

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // in both sizes. `isLeaving` and `showsMembers` outlast the card: a sheet that was open before
  // shrinking is open again in full size.
  if (!isFullScreen) {
    return (
      <MeetingCard stay={meeting}>
        {seen ? <MeetingTile node={seen} media={media} size="small" /> : null}
      </MeetingCard>
    );
  }

  const openRoom = () => {
    if (!room) return;
    // The full-size meeting lies above all screens and would cover the one that is opened next.
    onShrink();
    navigate('DisciplinaryRoomDetail', { item: room, selectDate, is_meeting: true });
  };

  const openMembers = () => {
    // While `room` is missing, the event goes out without id and title. The flag is set all the
    // same, and the sheet appears as soon as there is a room to render it for.
    logMdtEvent('View participant list', ROOM_SCREEN, { id: room?.id, title: room?.name });
    setShowsMembers(true);
  };

  // The stage replaces the loading overlay once there is a local peer, but also on trouble, so
  // that a failed entry doesn't look like endless loading. Ending asks for confirmation only with
  // a local peer; before that it leaves at once.
  return (
    <SafeAreaView style={styles.screen}>
      <MeetingHeader
        name={room?.name}
        onShrink={onShrink}
        onOpenRoom={openRoom}
        onOpenMembers={openMembers}
      >
        <OnAir notes={meeting.notes} />
      </MeetingHeader>
      <MeetingTrouble stay={meeting} />
      <WithStrip
        room={access}
        nodes={withoutScreens(nodes)}
        media={media}
        followedId={followedId}
        followedText="Đang theo dõi"
        onFollow={follow}
      >
        {trouble || localPeer ? <Stage sight={sight} media={media} /> : <LoadingOverlay />}
      </WithStrip>
      <RoomControls
        room={access}
        localPeer={localPeer}
        onEnd={() => (localPeer ? setLeaving(true) : meeting.leave())}
      />
      <ConfirmLeaveModal
        visible={isLeaving}
        confirmText={t('TwilioWebRTC.meetingRoom')}
        onClose={() => setLeaving(false)}
        onLeave={meeting.leave}
      />
      {room ? (
        <MembersSheet
          visible={showsMembers}
          onClose={() => setShowsMembers(false)}
          roomId={room.id}
          peers={peers}
        />
      ) : null}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
});
