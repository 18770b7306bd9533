/*
 * Prepares the doctor for a meeting: it asks for camera and microphone, shows a preview and loads
 * the meeting's details. Joining needs three things together: permission, a room id from the
 * server, and no other meeting under way. The screen doesn't open the meeting itself; it puts the
 * room and the chosen devices into the store and goes back.
 */
import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { DeviceSwitch } from '../../../meeting/DeviceSwitch';
import { PREVIEW, useCameraPreview } from '../../../meeting/useCameraPreview';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { TrackView } from '../../../platform/videoRooms/TrackView';
import { updateDataMeet } from '../../../store/actions';
import { store, useAppSelector } from '../../../store/store';
import { alert } from '../../../utils/alert';
import { Colors } from '../../../utils/colors';
import type { ConferenceParams } from '../routes';

/** The doctor looks at himself once more before he joins a meeting. */
export default function BeforeMeetRoom() {
  const t = useText();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<ConferenceParams, 'BeforeMeetRoom'>>();
  const { item, roomDetails, selectDate, is_meeting } = params;
  // A room in the store means that a meeting is already under way. It blocks the button and keeps
  // the preview off.
  const isElsewhere = useAppSelector((state) => !!state.meetReducer.meetInfo.roomDetail?.id);
  const [isVideoEnabled, setVideo] = useState(true);
  const [isAudioEnabled, setAudio] = useState(true);
  // False until the permissions are answered, so neither preview nor button works before that.
  const [isAllowed, setAllowed] = useState(false);
  const isFocused = useIsFocused();
  // Each condition can turn the preview off by itself: another screen on top, no permission, video
  // switched off, or a meeting under way. The last one also applies right after `start` has filled
  // the store.
  const media = useCameraPreview(isFocused && isAllowed && isVideoEnabled && !isElsewhere);

  const query = useScreenQuery({
    queryKey: ['BeforeMeetRoom', item.id],
    queryFn: () => backEnd().getMeetingDetail(item.id),
  });
  const detail = query.data;
  // Can be missing although the details have loaded; the footer then says that the room isn't
  // ready.
  const room100ms_id = detail?.room?.room100ms_id;

  useEffect(() => {
    // Belongs to this run of the effect. The cleanup clears it, so an answer that comes after the
    // screen is gone sets no state and shows no alert.
    let isOpen = true;
    const ask = async () => {
      const answers = Object.values(await videoAccess.request());
      if (!isOpen) return;
      // One without a camera takes part all the same.
      const isRefused = answers.some((answer) => answer === 'denied' || answer === 'blocked');
      // A single refusal among the answers is enough to keep the doctor out.
      setAllowed(!isRefused);
      if (!isRefused) return;
      const goBack = () => navigation.goBack();
      // Leaves the screen as well: coming back from the settings doesn't run this effect again,
      // while opening the screen anew asks afresh.
      const openSettings = () => {
        videoAccess.openSettings();
        goBack();
      };
      alert(t('common.alert'), t('common.alertContent.alertCamera'), [
        { text: t('common.cancel'), style: 'cancel', onPress: goBack },
        { text: t('common.setting'), onPress: openSettings },
      ]);
    };
    // If asking fails, isAllowed stays false and the button stays disabled, without a message.
    ask().catch(() => {});
    return () => {
      isOpen = false;
    };
  }, [navigation, t]);

  const start = () => {
    // The button is already disabled without a room id; this also tells the compiler that both
    // values exist below.
    if (!detail || !room100ms_id) return;
    // The switches have changed only local state so far. Here their positions are handed over,
    // along with the date and the kind of meeting from the route.
    const choice = { isVideoEnabled, isAudioEnabled, selectDate, is_meeting };
    const roomDetail = { id: detail.id, name: detail.name };
    // Comes before going back, since the choices live in this screen's state and are lost with it.
    store.dispatch(updateDataMeet({ visible: true, roomDetail, room100ms_id, ...choice }));
    navigation.goBack();
  };

  // The name from the route shows at once, and the loaded one fills in if there is none. A failed
  // load is reported only while there are no details, so a later failure doesn't cover what is
  // known. In the button's text, a meeting under way takes precedence over loading.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CircleDetail.appointmentRoom')} />
      <View style={styles.body}>
        <Text role="heading" style={styles.name}>
          {roomDetails?.name ?? detail?.name}
        </Text>
        <View style={styles.preview}>
          {isVideoEnabled ? (
            <TrackView media={media} trackId={PREVIEW} isMirrored isFilled />
          ) : (
            <Image source={Images.NO_CAMERA} style={styles.noCamera} />
          )}
        </View>
        <View style={styles.switches}>
          <DeviceSwitch
            tx="CallScreen2.camera"
            pictures={[Images.CAMERA, Images.NO_CAMERA]}
            isOn={isVideoEnabled}
            onChange={setVideo}
          />
          <DeviceSwitch
            tx="CallScreen2.micro"
            pictures={[Images.UNMUTE, Images.MUTE]}
            isOn={isAudioEnabled}
            onChange={setAudio}
          />
        </View>
        {query.error && !detail ? (
          <LoadFailed error={query.error} onReload={() => void query.refetch()} />
        ) : null}
      </View>
      <View style={styles.footer}>
        {detail && !room100ms_id ? (
          <TranslatedText tx="BeforeDisciplinaryScreen.notReady" style={styles.notReady} />
        ) : null}
        <PrimaryButton
          tx={
            isElsewhere
              ? 'DisciplinaryDetailScreen.enteredMdtRoom'
              : query.isLoading
                ? 'CareplanParticipatingDetail.TabDiary.isLoading'
                : 'BeforeDisciplinaryScreen.start'
          }
          disabled={isElsewhere || !isAllowed || !room100ms_id}
          onPress={start}
        />
      </View>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', flex: 1, gap: 20, padding: 20 },
  name: { fontFamily: FontPicker.bold, fontSize: 20, textAlign: 'center' },
  preview: {
    alignItems: 'center',
    aspectRatio: 1,
    backgroundColor: '#575757',
    borderRadius: 16,
    justifyContent: 'center',
    maxWidth: 420,
    overflow: 'hidden',
    width: '100%',
  },
  noCamera: { height: 76, tintColor: Colors.white, width: 76 },
  switches: { flexDirection: 'row', gap: 24 },
  footer: { gap: 8, padding: 20 },
  notReady: { color: Colors.error, fontFamily: FontPicker.normal, textAlign: 'center' },
});
