/*
 * Joins a consultation room by its name from the route and shows one large picture above a strip
 * of tiles. useConsultRoom supplies the connection state, the local peer and a map of participants
 * keyed by sid; the screen itself keeps only which sid is focused and whether the leave question
 * is open. A tap on a tile changes the focus, and the large picture is derived from it on render.
 * The screen is left in two ways: through the confirmed question, or through onEnd when the room
 * ends by itself.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useKeepAwake } from 'expo-keep-awake';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ConfirmLeaveModal } from '../../Components/dialogs/ConfirmLeaveModal';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { holdBackButton } from '../../meeting/holdBackButton';
import { RoomControls } from '../../meeting/RoomControls';
import { SilenceNotice } from '../../meeting/SilenceNotice';
import { stageColors } from '../../meeting/stageColors';
import { navigate } from '../../navigation/navigationService';
import { Colors } from '../../utils/colors';
import { showAlert } from '../../utils/showAlert';
import { ConsultStage } from './parts/ConsultStage';
import { ConsultTile, type Picture } from './parts/ConsultTile';
import type { VideoTrackEntry } from './records';
import type { MainScreen2Params } from './routes';
import { type RoomEnd, useConsultRoom } from './useConsultRoom';

/**
 * Typed by RoomEnd, so a new reason doesn't compile until it has a text here. A lost connection, a
 * refusal and a removal share one text.
 */
const endTexts: Record<RoomEnd, TextKey> = {
  duplicate: 'CallScreen2.alertDuplicate',
  ended: 'VideoVisit.ended',
  lost: 'CallScreen2.alertConnection',
  refused: 'CallScreen2.alertConnection',
  removed: 'CallScreen2.alertConnection',
};

/** The video consultation of a patient. */
export default function MainScreen2() {
  const t = useText();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<{ MainScreen2: MainScreen2Params }, 'MainScreen2'>>();
  const { roomDetail, patientDetail: patient, isAudioEnabled, isVideoEnabled } = params;
  // Undefined stands for the user's own picture, which is therefore the large one until a
  // participant's tile is tapped.
  const [focusedSid, setFocusedSid] = useState<string>();
  const [isLeaving, setLeaving] = useState(false);
  // On Android the release can fail when the activity is already gone; the option keeps that from
  // surfacing as an unhandled rejection.
  useKeepAwake(undefined, { suppressDeactivateWarnings: true });
  // Handed over as the effect itself, so a function it returns is run as the cleanup on unmount.
  // The empty list keeps it from running again on later renders.
  useEffect(holdBackButton, []);

  const consultation = useConsultRoom({
    roomName: roomDetail.room_name,
    isAudioEnabled,
    isVideoEnabled,
    // The leave question is closed first, since there is nothing left to confirm. Whoever was
    // never inside reads that joining failed, except when the visit has ended: 'refused' before
    // entry gives alertJoin, 'lost' after entry gives alertConnection. Only those who were inside
    // go to the care plan; the others return to where they came from.
    onEnd(reason, wasInside) {
      setLeaving(false);
      showAlert(wasInside || reason === 'ended' ? endTexts[reason] : 'CallScreen2.alertJoin');
      if (wasInside) navigate('CareplanHomeStack');
      else navigation.goBack();
    },
  });
  const { room, roomState, isReconnecting, localPeer, participants } = consultation;

  const own: Picture = {
    label: t('CallScreen2.you'),
    track: localPeer?.videoTrack,
    isMirrored: true,
  };
  // Turns a participant's entry into what a tile draws. The entry says whether the camera is on,
  // the picture whether it is muted, hence the negation. The label is the patient's name for
  // whichever participant it is.
  const pictureOf = ({
    videoTrackSid,
    isVideoEnabled: isOn,
    isAway,
  }: VideoTrackEntry): Picture => ({
    label: patient.name,
    track: { trackId: videoTrackSid, isMuted: !isOn },
    isAway,
  });
  // A participant who has left is no longer in the map, so the large picture falls back to the
  // user's own without the sid being reset.
  const focused = participants.get(focusedSid ?? '');
  const shown = focused ? pictureOf(focused) : own;

  const leave = () => {
    setLeaving(false);
    room.leave();
    navigation.goBack();
  };

  // Has to stay below the hooks, because React needs the same hooks in the same order on every
  // render.
  if (roomState === 'disconnected')
    return (
      <View style={styles.screen}>
        <LoadingOverlay />
      </View>
    );

  return (
    <SafeAreaView style={styles.screen}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {patient.name}
      </Text>
      {isReconnecting ? (
        <TranslatedText role="status" tx="VideoVisit.reconnecting" style={styles.notice} />
      ) : null}
      <View style={styles.video}>
        {roomState === 'connecting' ? (
          <LoadingOverlay />
        ) : (
          <>
            <ConsultStage
              media={room.media}
              picture={participants.size > 0 ? shown : undefined}
              patient={patient}
            />
            <ScrollView horizontal role="tablist" style={styles.strip}>
              <ConsultTile
                {...own}
                label={` ${own.label}`}
                media={room.media}
                isSelected={!focused}
                onPress={() => setFocusedSid(undefined)}
              />
              {[...participants].map(([sid, entry]) => (
                <ConsultTile
                  key={sid}
                  {...pictureOf(entry)}
                  media={room.media}
                  isSelected={entry === focused}
                  onPress={() => setFocusedSid(sid)}
                />
              ))}
            </ScrollView>
          </>
        )}
      </View>
      <SilenceNotice room={room} onPhone="VideoVisit.onPhone" />
      <RoomControls room={room} localPeer={localPeer} onEnd={() => setLeaving(true)} />
      <ConfirmLeaveModal
        visible={isLeaving}
        spin={0}
        confirmText={t('CallScreen2.consultingRoom')}
        onClose={() => setLeaving(false)}
        onLeave={leave}
      />
    </SafeAreaView>
  );
}

/**
 * A ScrollView grows by default; without flexGrow 0 the strip would take height from the large
 * picture.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: stageColors.background, flex: 1 },
  title: {
    color: Colors.white,
    fontFamily: FontPicker.bold,
    fontSize: 18,
    padding: 16,
    textAlign: 'center',
  },
  notice: {
    color: Colors.white,
    fontFamily: FontPicker.normal,
    paddingBottom: 8,
    textAlign: 'center',
  },
  video: { flex: 1 },
  strip: { flexGrow: 0 },
});
