/*
 * Runs the screen of a meeting: useMeeting supplies the connection, the peers and their tracks,
 * and stagePages arranges the tracks for display. As a card it shows a single tile; at full size
 * it shows header, stage, strip and controls. Both forms come from the same mounted component, so
 * the stay goes on when the size changes. The followed peer, the leave dialog and the members
 * sheet are local state.
 */
import { useKeepAwake } from 'expo-keep-awake';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ConfirmLeaveModal } from '../../../Components/dialogs/ConfirmLeaveModal';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { useText } from '../../../i18n/useText';
import { MeetingCard } from '../../../meeting/MeetingCard';
import { MeetingHeader } from '../../../meeting/MeetingHeader';
import { MeetingTile } from '../../../meeting/MeetingTile';
import { MeetingTrouble } from '../../../meeting/MeetingTrouble';
import { RoomControls } from '../../../meeting/RoomControls';
import { SilenceNotice } from '../../../meeting/SilenceNotice';
import { Stage } from '../../../meeting/Stage';
import { Strip } from '../../../meeting/Strip';
import { stageColors } from '../../../meeting/stageColors';
import { stagePages } from '../../../meeting/stagePages';
import { navigate } from '../../../navigation/navigationService';
import { useAppSelector } from '../../../store/store';
import { MembersSheet } from './parts/MembersSheet';
import { useMeeting } from './useMeeting';

type Props = { isFullScreen: boolean; onShrink: () => void };

/** A meeting with its people. Removing it leaves the room. */
export default function MeetingRoom({ isFullScreen, onShrink }: Props) {
  const t = useText();
  // Holds for as long as the component is mounted, so the screen stays awake for the small card
  // too.
  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
  const meeting = useMeeting();
  const { token, trouble, localPeer, peerTrackNodes, hmsInstanceRef, room } = meeting;
  // Undefined while nobody is followed. Choosing the followed one again in the strip sets it back
  // to that.
  const [followedId, setFollowed] = useState<string>();
  // The end button asks for confirmation only once there is a local peer; before that it leaves at
  // once.
  const [isLeaving, setLeaving] = useState(false);
  const [showsMembers, setShowsMembers] = useState(false);
  const selectDate = useAppSelector((state) => state.meetReducer.meetInfo.selectDate);
  // A ref's change causes no render, so this is the value as of the latest render.
  const media = hmsInstanceRef.current?.media;
  const pages = stagePages(peerTrackNodes, followedId);

  // Stands after the hooks, which must run in the same order in both sizes.
  if (!isFullScreen) {
    // The card shows only the last page. Without pages, at(-1) gives undefined and the card has no
    // tile.
    const page = pages.at(-1);
    return (
      <MeetingCard stay={meeting}>
        {page ? <MeetingTile node={page} media={media} size="small" /> : null}
      </MeetingCard>
    );
  }

  const openRoom = () => {
    if (!room) return;
    // Shrinks first, as the detail screen would otherwise open behind a meeting that fills the
    // window.
    onShrink();
    navigate('DisciplinaryRoomDetail', { item: room, selectDate, is_meeting: true });
  };

  // Loading ends with whichever comes first: a token error, trouble or the local peer. After a
  // failure the stage is therefore shown, without a spinner, below MeetingTrouble.
  const isComing = !token.error && !trouble && !localPeer;

  return (
    <SafeAreaView style={styles.screen}>
      <MeetingHeader
        name={room?.name}
        onShrink={onShrink}
        onOpenRoom={openRoom}
        onOpenMembers={() => setShowsMembers(true)}
      />
      <MeetingTrouble stay={meeting} />
      <View style={styles.stage}>
        {isComing ? <LoadingOverlay /> : <Stage pages={pages} media={media} />}
      </View>
      <SilenceNotice room={hmsInstanceRef.current} />
      <Strip
        nodes={peerTrackNodes}
        media={media}
        followedId={followedId}
        onFollow={(id) => setFollowed(id === followedId ? undefined : id)}
      />
      <RoomControls
        room={hmsInstanceRef.current}
        localPeer={localPeer}
        onEnd={() => (localPeer ? setLeaving(true) : meeting.leave())}
      />
      <ConfirmLeaveModal
        visible={isLeaving}
        spin={0}
        confirmText={t('TwilioWebRTC.meetingRoom')}
        onClose={() => setLeaving(false)}
        onLeave={meeting.leave}
      />
      {room ? (
        <MembersSheet
          visible={showsMembers}
          onClose={() => setShowsMembers(false)}
          roomId={room.id}
          peers={meeting.peers}
        />
      ) : null}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  stage: { flex: 1 },
});
