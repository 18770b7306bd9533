/*
 * Runs the page of an online visit, from the question about devices through the shared room to the
 * doctor's way out. The route brings the room code, the name to join under and the id of the
 * visit; the room's peers then decide whether tiles, a welcome or a notice of trouble is shown.
 * Leaving always closes the room and goes back, while recording the end is a separate step that
 * starts afterwards. Whether anybody else has ever been in the room is remembered, since both the
 * question at the end and the notice of a changed visit depend on it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { SpokenText } from '../../Components/texts/SpokenText';
import { textStyles } from '../../Components/texts/textStyles';
import { whiteTexts } from '../../Components/texts/whiteTexts';
import { useText } from '../../i18n/useText';
import { MeetingButton } from '../../meeting/MeetingButton';
import { OwnDeviceButton } from '../../meeting/OwnDeviceButton';
import { everybodysNodes } from '../../meeting/peerTrackNodes';
import { RoomNotice } from '../../meeting/RoomNotice';
import { SilenceNotice } from '../../meeting/SilenceNotice';
import { useLeaveQuestion } from '../../meeting/useLeaveQuestion';
import { useRoom } from '../../meeting/useRoom';
import { useOwnScreen } from '../../navigation/useOwnScreen';
import { usePageTitle } from '../../navigation/usePageTitle';
import { alert } from '../../utils/alert';
import { Colors } from '../../utils/colors';
import { useStayAwake } from '../../utils/useStayAwake';
import { ChangedVisitNotice } from './parts/ChangedVisitNotice';
import { VisitTiles } from './parts/VisitTiles';
import { useFinishVisit, useVisitPatient } from './queries';
import type { VideoVisitParams } from './routes';
import { useDeviceQuestion } from './useDeviceQuestion';

/** The online visit of an appointment. Only "Kết thúc" finishes it; every other way out does not. */
export default function AppointmentVisit() {
  const { goBack } = useOwnScreen();
  const title = useText()('common.online');
  usePageTitle(title);
  const { params } = useRoute<RouteProp<VideoVisitParams, 'MeetingCall'>>();
  const { room_code, username, id } = params;
  useStayAwake();
  // Called when the page is already on its way out, so nothing it does later may rely on this page
  // being mounted.
  const finishVisit = useFinishVisit();
  const patient = useVisitPatient(id);
  // askToEnd is declared further down. The arrow reads it only when called; passing it directly
  // would throw during the render.
  const isReady = useDeviceQuestion(() => askToEnd());
  // There is no findPass until the device question is settled and the route has both a name and a
  // code. The code itself serves as the pass.
  const room = useRoom({
    findPass: isReady && username && room_code ? async () => room_code : undefined,
    name: username ?? '',
    guard: useLeaveQuestion(() => askToEnd()),
  });
  const { access, localPeer, peers, trouble } = room;
  const nodes = everybodysNodes(peers);
  const own = { room: access, localPeer, colors };
  // A ref is enough: it is set while rendering with new peers, before anything below reads it.
  // Once true it stays so, even if the patient drops out, and the doctor's own entry in the peers
  // doesn't count.
  const hasMet = useRef(false);
  hasMet.current ||= peers.some(({ isLocal }) => !isLocal);

  // Ends only the doctor's presence: the visit stays unfinished and can be entered again.
  const leave = () => {
    room.leave();
    goBack();
  };
  const end = () => {
    // The patient must not go on seeing and hearing the doctor while the server takes its time.
    leave();
    // Without an id there is no visit to record, and the end is the same as leaving.
    if (id) finishVisit(id);
  };
  // The warning that nobody came is chosen at the moment of asking, so somebody who joined in the
  // meantime already brings back the ordinary question.
  const askToEnd = () =>
    alert('Kết thúc phiên khám online?', hasMet.current ? QUESTION : NOBODY_CAME, [
      { text: 'Kết thúc', style: 'destructive', onPress: end },
      { text: 'Quay lại sau', onPress: leave },
      { text: 'Huỷ', style: 'cancel' },
    ]);

  // Trouble gets past the spinner even without a local peer: otherwise a failed entry would hide
  // the notice with its button to join again.
  if (!localPeer && !trouble)
    return (
      <View style={[styles.screen, styles.centre]}>
        <ActivityIndicator size="large" color={Colors.blue_560} />
      </View>
    );

  // In trouble the tiles are kept even when empty, since the welcome would tell a doctor who has
  // lost the room that he is the first one there.
  return (
    <SafeAreaView style={styles.screen}>
      <SpokenText role="heading" text={title} />
      {/* The strip of a call above may name another one. */}
      {patient ? (
        <Text numberOfLines={1} style={styles.patient}>
          {patient}
        </Text>
      ) : null}
      {trouble ? <RoomNotice trouble={trouble} onJoin={room.joinAgain} /> : null}
      {hasMet.current ? null : <ChangedVisitNotice visitId={id} />}
      {nodes.length > 0 || trouble ? <VisitTiles nodes={nodes} media={room.media} /> : <Welcome />}
      <SilenceNotice room={access} onPhone="VideoVisit.onPhone" />
      <View style={styles.buttons}>
        <OwnDeviceButton {...own} type="audio" />
        <MeetingButton
          {...colors}
          label="Rời phòng"
          // The visit goes on where he has entered it since: nobody ends it from here.
          onPress={trouble === 'duplicate' ? leave : askToEnd}
        >
          <Text style={whiteTexts.badge}>Rời phòng</Text>
        </MeetingButton>
        <OwnDeviceButton {...own} type="video" />
      </View>
    </SafeAreaView>
  );
}

const QUESTION = 'Bạn có muốn kết thúc phiên khám này không?';
/** A patient who didn't come would be recorded as examined. */
const NOBODY_CAME =
  'Từ lúc bạn vào, chưa có ai khác vào phòng. Nếu kết thúc, lượt khám sẽ được ghi là “Đã khám xong”.';

const Welcome = () => (
  <View style={styles.centre}>
    <Text style={textStyles.huge}>Welcome!</Text>
    <Text style={styles.text}>You’re the first one here.</Text>
    <Text style={styles.text}>Sit back and relax till the others join.</Text>
  </View>
);

/**
 * Shared by the leave button and both device buttons. It may stand below the component, which
 * reads it only when rendering, after the module has loaded.
 */
const colors = { color: Colors.red_565, pressedColor: Colors.red_770, tint: Colors.white };

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.white, flex: 1, gap: 12, padding: 16 },
  patient: { ...textStyles.heading, textAlign: 'center' },
  centre: { alignItems: 'center', flex: 1, gap: 8, justifyContent: 'center' },
  text: { ...textStyles.reading, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 24, justifyContent: 'center' },
});
