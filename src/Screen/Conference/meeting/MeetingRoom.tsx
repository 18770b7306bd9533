/*
 * Draws one stay in a room in two shapes: the full screen with header, notices, stage, strip and
 * controls, or a single small tile for the card. `useMeeting` supplies the token, the tiles and
 * the ways to join and leave, while this component keeps what the doctor picks on the screen, such
 * as whom he follows. `stagePages` turns the tiles and that choice into pages, and both shapes
 * draw from the same pages.
 */
import { useKeepAwake } from 'expo-keep-awake';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '../../../Components/buttons/IconButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { ConfirmLeaveModal } from '../../../Components/dialogs/ConfirmLeaveModal';
import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { MeetingTile } from '../../../meeting/MeetingTile';
import { RoomControls } from '../../../meeting/RoomControls';
import { Notice, RoomNotice } from '../../../meeting/RoomNotice';
import { Stage } from '../../../meeting/Stage';
import { Strip } from '../../../meeting/Strip';
import { stageColors } from '../../../meeting/stageColors';
import { stagePages } from '../../../meeting/stagePages';
import { useIsOnPhone } from '../../../meeting/useIsOnPhone';
import { navigate } from '../../../navigation/navigationService';
import { useAppSelector } from '../../../store/store';
import { Colors } from '../../../utils/colors';
import { MembersSheet } from './parts/MembersSheet';
import { useMeeting } from './useMeeting';

type Props = { isFullScreen: boolean; onShrink: () => void };

/** A meeting with its people. Removing it leaves the room. */
export default function MeetingRoom({ isFullScreen, onShrink }: Props) {
  const t = useText();
  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
  const meeting = useMeeting();
  const { token, trouble, localPeer, peerTrackNodes, hmsInstanceRef, room } = meeting;
  // Undefined means that nobody is followed. The strip works as a switch: choosing `lan` sets the
  // id, and choosing `lan` again clears it.
  const [followedId, setFollowed] = useState<string>();
  // The question is put only when there is a `localPeer`. Without one the end button calls
  // `meeting.leave` at once, so a doctor who is still waiting to come in can give up directly.
  const [isLeaving, setLeaving] = useState(false);
  // The sheet needs the room's id, so this has no effect while `room` is missing.
  const [showsMembers, setShowsMembers] = useState(false);
  const isOnPhone = useIsOnPhone();
  const selectDate = useAppSelector((state) => state.meetReducer.meetInfo.selectDate);
  // Filling a ref causes no render, so `media` is as new as the last render, and undefined as long
  // as the ref is empty.
  const media = hmsInstanceRef.current?.media;
  const pages = stagePages(peerTrackNodes, followedId);

  // This has to stay below the hooks: React needs the same hooks in the same order when the shape
  // changes. The card takes the last page, so of `slides` and `lan` it shows `lan`; without pages
  // it stays empty.
  if (!isFullScreen)
    return pages[0] ? (
      <MeetingTile node={pages.at(-1) ?? pages[0]} media={media} size="small" />
    ) : null;

  const openRoom = () => {
    if (!room) return;
    // Shrinking goes with the navigation, or the page that opens would lie behind the full-screen
    // meeting. The doctor isn't taken out of the room by it.
    onShrink();
    navigate('DisciplinaryRoomDetail', { item: room, selectDate, is_meeting: true });
  };

  // Waiting ends in one of three ways: the token fails, the room reports trouble, or the doctor is
  // in. Without the first two checks the spinner would go on turning below a notice that already
  // tells of the failure.
  const isComing = !token.error && !trouble && !localPeer;

  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <IconButton
          icon={Images.ARROW_DOWN}
          label={t('Meeting.shrink')}
          iconStyle={styles.icon}
          onPress={onShrink}
        />
        <Pressable role="button" onPress={openRoom} style={styles.room}>
          <Text numberOfLines={1} style={styles.title}>
            {room?.name}
          </Text>
        </Pressable>
        <IconButton
          icon={Images.USERS_TWO}
          label={t('common.participant')}
          iconStyle={styles.icon}
          onPress={() => setShowsMembers(true)}
        />
      </View>
      {token.error ? (
        <Notice tx="TwilioWebRTC.alertJoin">
          <PrimaryButton tx="common.reload" onPress={() => void token.refetch()} />
        </Notice>
      ) : null}
      {trouble ? <RoomNotice isMeeting trouble={trouble} onJoin={meeting.joinRoom} /> : null}
      {isOnPhone ? <Notice tx="Meeting.onPhone" /> : null}
      <View style={styles.stage}>
        {isComing ? <LoadingOverlay /> : <Stage pages={pages} media={media} />}
      </View>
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
          peers={hmsInstanceRef.current?.peers ?? []}
        />
      ) : null}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: 12 },
  title: {
    color: Colors.white,
    fontFamily: FontPicker.bold,
    fontSize: 16,
    textAlign: 'center',
  },
  room: { flex: 1, justifyContent: 'center', minHeight: 44 },
  icon: { tintColor: Colors.white },
  stage: { flex: 1 },
});
