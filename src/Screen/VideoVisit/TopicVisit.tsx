/*
 * Runs the online visit that starts from a topic: it fetches a token, asks for the devices, joins
 * the room and shows one large picture beside or above a strip of tiles. useRoom owns the
 * connection and hands back peers, media and trouble, from which the pictures are derived on
 * render. The screen's own state is the focused node and the leave question. That question is
 * opened by the guard or by the end button, while an end that comes from the room goes through
 * endAlone without asking.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { backEnd } from '../../api/backEnd';
import { ConfirmLeaveModal } from '../../Components/dialogs/ConfirmLeaveModal';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { othersNodes, type PeerTrackNode } from '../../meeting/peerTrackNodes';
import { RoomControls } from '../../meeting/RoomControls';
import { RoomNotice } from '../../meeting/RoomNotice';
import { SilenceNotice } from '../../meeting/SilenceNotice';
import { stageColors } from '../../meeting/stageColors';
import { useLeaveQuestion } from '../../meeting/useLeaveQuestion';
import { type RoomEnd, useRoom } from '../../meeting/useRoom';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePageTitle } from '../../navigation/usePageTitle';
import { useDoctor } from '../../session/useDoctor';
import { showAlert } from '../../utils/showAlert';
import { useIsWide } from '../../utils/useOwnWidth';
import { useStayAwake } from '../../utils/useStayAwake';
import { askForDevices } from './askForDevices';
import { TopicVisitStage } from './parts/TopicVisitStage';
import { type Picture, TopicVisitTile } from './parts/TopicVisitTile';
import type { VideoVisitParams } from './routes';

/**
 * Read only for someone who was inside, or when the visit has ended; any other failure before
 * entry gets the text about joining instead.
 */
const endTexts: Record<RoomEnd, TextKey> = {
  duplicate: 'CallScreen2.alertDuplicate',
  ended: 'VideoVisit.ended',
  lost: 'CallScreen2.alertConnection',
  refused: 'CallScreen2.alertConnection',
  removed: 'CallScreen2.alertConnection',
};

/** The online visit that begins from a patient's topic. */
export default function TopicVisit() {
  const { goBack, navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<VideoVisitParams, 'MainScreen2'>>();
  const { roomDetail, patientDetail: patient, isAudioEnabled, isVideoEnabled } = params;
  usePageTitle(t('common.online'));
  const { name = '' } = useDoctor();
  // The id of a node and not of a person, as somebody who shares a screen has one node for the
  // camera and another for the screen.
  const [focusedId, setFocusedId] = useState<string>();
  const [isLeaving, setLeaving] = useState(false);
  const { isWide, onLayout } = useIsWide();
  useStayAwake();

  // Handles an end that the doctor didn't choose. It reads localPeer, which is declared further
  // down, so it may run only once useRoom has returned; a call during useRoom itself would throw.
  // A local peer means that the doctor was inside: 'lost' then shows alertConnection and leads to
  // the care plan, while without one it shows alertJoin and goes back.
  const endAlone = (reason: RoomEnd) => {
    const wasInside = !!localPeer;
    setLeaving(false);
    showAlert(wasInside || reason === 'ended' ? endTexts[reason] : 'CallScreen2.alertJoin');
    if (wasInside) navigate('CareplanHomeStack');
    else goBack();
  };
  const room = useRoom({
    // The token comes first, so nobody is asked for camera and microphone if the back end gives
    // none. The devices are asked for before the token is returned, and so before the room can be
    // joined with it.
    async findPass() {
      const { token } = await backEnd().getTwilioConferenceToken();
      await askForDevices();
      return token;
    },
    roomName: roomDetail.room_name,
    name,
    isAudioEnabled,
    isVideoEnabled,
    guard: useLeaveQuestion(() => setLeaving(true)),
    // Changes of other kinds arrive here too; only those that carry a reason mean the end.
    onChange: (change) => 'reason' in change && endAlone(change.reason),
  });
  const { access, media, localPeer, peers, trouble } = room;

  const own: Picture = {
    label: t('CallScreen2.you'),
    track: localPeer?.videoTrack,
    isMirrored: true,
  };
  /** Others than the patient may have his link, too. */
  const pictureOf = ({ track, peer: { name, isAway } }: PeerTrackNode): Picture => ({
    label: name || patient.name,
    track,
    isAway,
  });
  // Computed anew on render, so a focused node that has gone isn't found any more and the large
  // picture falls back to the doctor's own. Tiles can be compared with the focused node by
  // identity, because both come from this same array.
  const others = othersNodes(peers);
  const focused = others.find(({ id }) => id === focusedId);
  const shown = focused ? pictureOf(focused) : own;

  // The way out that the doctor chose: unlike endAlone it shows no alert. The end button calls it
  // directly while there is no local peer, since nobody has to confirm leaving a room not yet
  // entered.
  const leave = () => {
    setLeaving(false);
    room.leave();
    goBack();
  };

  // The large picture is withheld while nobody else is there, which makes the stage show the
  // waiting text. Only 'slow' and 'reconnecting' get a notice here. In a wide window the strip
  // stands beside the stage and scrolls vertically.
  return (
    <SafeAreaView style={styles.screen}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {patient.name}
      </Text>
      {trouble === 'slow' || trouble === 'reconnecting' ? (
        <RoomNotice trouble={trouble} onJoin={room.joinAgain} />
      ) : null}
      <View onLayout={onLayout} style={[styles.video, isWide && styles.row]}>
        {localPeer && media ? (
          <>
            <TopicVisitStage
              media={media}
              picture={others.length > 0 ? shown : undefined}
              patient={patient}
            />
            <ScrollView horizontal={!isWide} role="tablist" style={styles.strip}>
              <TopicVisitTile
                {...own}
                label={` ${own.label}`}
                media={media}
                isSelected={!focused}
                onPress={() => setFocusedId(undefined)}
              />
              {others.map((node) => (
                <TopicVisitTile
                  key={node.id}
                  {...pictureOf(node)}
                  media={media}
                  isSelected={node === focused}
                  onPress={() => setFocusedId(node.id)}
                />
              ))}
            </ScrollView>
          </>
        ) : (
          <LoadingOverlay />
        )}
      </View>
      <SilenceNotice room={access} onPhone="VideoVisit.onPhone" />
      <RoomControls
        room={access}
        localPeer={localPeer}
        onEnd={() => (localPeer ? setLeaving(true) : leave())}
      />
      <ConfirmLeaveModal
        visible={isLeaving}
        confirmText={t('CallScreen2.consultingRoom')}
        onClose={() => setLeaving(false)}
        onLeave={leave}
      />
    </SafeAreaView>
  );
}

/**
 * The strip mustn't grow as a ScrollView does by default, or it would share the free space with
 * the stage in both layouts.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  title: { ...whiteTexts.title, padding: 16, textAlign: 'center' },
  video: { flex: 1 },
  row: { flexDirection: 'row' },
  strip: { flexGrow: 0 },
});
