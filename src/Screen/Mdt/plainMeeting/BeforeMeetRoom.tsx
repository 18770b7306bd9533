/*
 * Prepares a doctor for a meeting: it asks for video access, loads the room and lets him choose
 * his devices while the meeting's code is loaded ahead. The permission request and the room's
 * query run side by side and may finish in either order. Entry opens only when access isn't
 * refused, the room has its room100ms_id and useMeetingStart doesn't report isElsewhere. The
 * button then hands the room and the route's values to start.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { useLoadedAhead } from '../../../Components/frame/useLoadedAhead';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../../Components/lists/LoadFailed';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { DeviceChoice } from '../../../meeting/DeviceChoice';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { alert } from '../../../utils/alert';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';
import { meetingParts } from '../overlay/meetingParts';
import { EnterButton } from '../parts/EnterButton';
import { useMeetingRoom } from '../queries';
import type { MdtParams } from '../routes';
import { useMeetingStart } from '../useMeetingStart';

/**
 * Outside the component, so that useLoadedAhead gets the same array on each render.
 */
const nextParts = [meetingParts.MeetingRoom];

/** Below this height the switches stand beside the picture, and the page scrolls. */
const LOW_WINDOW = 480;

/** The doctor looks at himself once more before he joins a meeting. */
export default function BeforeMeetRoom() {
  const t = useText();
  const { params } = useRoute<RouteProp<MdtParams, 'BeforeMeetRoom'>>();
  // roomDetails can give the name before the query answers, and its name keeps precedence
  // afterwards.
  const { item, roomDetails, selectDate, is_meeting } = params;
  const { devices, setDevices, isElsewhere, start } = useMeetingStart();
  // False until the request is answered, which keeps the devices closed and the button disabled
  // meanwhile.
  const [isAllowed, setAllowed] = useState(false);
  // The screen can stay mounted beneath another one; without focus, DeviceChoice may not open the
  // devices.
  const isFocused = useIsFocused();
  const screen = useOwnScreen();
  useLoadedAhead(nextParts);
  // A window 479 high is low, one of 480 isn't.
  const isLow = useWindowDimensions().height < LOW_WINDOW;

  // LoadFailed needs an error without data, so a failed reload that leaves earlier data in place
  // shows no error.
  const query = useMeetingRoom(item.id);
  const detail = query.data;
  // Undefined while the room is loading and also when it has no such id yet; canStart is false in
  // both cases.
  const room100ms_id = detail?.room?.room100ms_id;
  const canStart = !isElsewhere && isAllowed && !!room100ms_id;

  useEffect(() => {
    // The cleanup clears this, so an answer that comes after the doctor has left neither sets
    // state nor raises an alert over another screen.
    let isOpen = true;
    const ask = async () => {
      // There is an answer for each permission asked for, and a single refusal among them is
      // enough to keep the doctor out.
      const answers = Object.values(await videoAccess.request());
      if (!isOpen) return;
      // A device without a camera is no refusal: the doctor can still take part.
      const isRefused = answers.some((answer) => answer === 'denied' || answer === 'blocked');
      setAllowed(!isRefused);
      if (!isRefused) return;
      const openSettings = () => {
        videoAccess.openSettings();
        // Leaves as well, so that the doctor comes back from the settings to the previous screen;
        // opening this one again repeats the request.
        screen.goBack();
      };
      alert(t('common.alert'), t('common.alertContent.alertCamera'), [
        { text: t('common.cancel'), style: 'cancel', onPress: screen.goBack },
        { text: t('common.setting'), onPress: openSettings },
      ]);
    };
    ask().catch(() => {});
    return () => {
      isOpen = false;
    };
  }, [screen, t]);

  const enter = () => {
    // The disabled button already prevents this case, but the check also narrows both values to
    // what start is given.
    if (!detail || !room100ms_id) return;
    // Only the id and the name go along, not the whole loaded room.
    const roomDetail = { id: detail.id, name: detail.name };
    start({ roomDetail, room100ms_id, selectDate, is_meeting });
  };

  // In the footer, undefined detail means not loaded, so there is no message. A loaded but empty
  // answer says that there is no room, and a room without its id that it isn't ready.
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('CircleDetail.appointmentRoom')} />
      <ScrollView contentContainerStyle={[styles.body, !isLow && styles.filling]}>
        <Text role="heading" style={styles.name}>
          {roomDetails?.name ?? detail?.name}
        </Text>
        <View style={[styles.self, isLow && styles.beside]}>
          <DeviceChoice
            isSmall={isLow}
            devices={devices}
            onChange={setDevices}
            mayOpen={isFocused && isAllowed && !isElsewhere}
          />
        </View>
        {query.error && !detail ? (
          <LoadFailed error={query.error} onReload={() => void query.refetch()} />
        ) : null}
      </ScrollView>
      <View style={styles.footer}>
        {detail !== undefined && !room100ms_id ? (
          <TranslatedText
            tx={
              detail ? 'BeforeDisciplinaryScreen.notReady' : 'DisciplinaryDetailScreen.alertNoRoom'
            }
            style={styles.notReady}
          />
        ) : null}
        <EnterButton
          // A tap that was meant for what was here before must not start the meeting.
          key={String(canStart)}
          isMeeting
          id={item.id}
          isReady={canStart}
          tx={
            query.isLoading
              ? 'CareplanParticipatingDetail.TabDiary.isLoading'
              : 'BeforeDisciplinaryScreen.start'
          }
          onPress={enter}
        />
      </View>
    </ScreenFrame>
  );
}

/**
 * filling is left out in a low window, where the content must keep its own height to be scrolled.
 */
const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 20, padding: 20, paddingBottom: 0 },
  /** The picture gets the height that is left. */
  filling: { flex: 1 },
  name: { ...textStyles.large, textAlign: 'center' },
  self: { alignItems: 'center', flexShrink: 1, gap: 20, width: '100%' },
  beside: { flexDirection: 'row', justifyContent: 'center' },
  footer: { gap: 8, padding: 20 },
  notReady: { color: Colors.error, fontFamily: FontPicker.normal, textAlign: 'center' },
});
