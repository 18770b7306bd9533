/*
 * Offers two buttons for a room: one creates or enters the video room, the other opens its
 * documents. `useRoomEntry` tells through `stepTo` which step is open to the doctor and carries it
 * out; this component supplies the room, the ways to read and reload it, and what to do on entry.
 */
import { StyleSheet, View } from 'react-native';
import { backEnd } from '../../../api/backEnd';
import { checkInOnline } from '../../../api/checkInOnline';
import type { ConferenceCircle, OnlineCheckin } from '../../../api/records/conferences';
import type { GivenId } from '../../../api/records/values';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { phoneSystem } from '../../../platform/phone/phoneSystem';
import { getToken, isDevelopment } from '../../../session/currentSession';
import { useDoctor } from '../../../session/useDoctor';
import { serverClock } from '../../../utils/serverClock';
import { translated } from '../../../utils/translated';
import { CircleButton } from '../../Circle/shared/CircleButton';
import { reloadRoom } from '../queries';
import { useRoomEntry } from '../shared/useRoomEntry';

type Props = { room: ConferenceCircle; conferenceID?: GivenId };

/** Lead to the video room, which its owner has to create first, and to the documents. */
export const RoomButtons = ({ room, conferenceID }: Props) => {
  const { navigate } = useOwnScreen();
  const { isBusy, stepTo, enter, create } = useRoomEntry();
  const doctor = useDoctor();
  // Any step other than `create` gives the button its entering form, but with no step at all it is
  // disabled, so `enterRoom` can't be pressed then.
  const step = stepTo(room);

  /** `checkInOnline` tells the doctor itself whether it worked. */
  const recordAttendance = () => {
    // Without a `conferenceID` the spread adds nothing, and the key `conference_id` is absent
    // rather than undefined. With one it is turned into a number, so '12' is sent as 12.
    const attendance: Partial<OnlineCheckin> = {
      user_id: doctor.user_id,
      doctor_id: doctor.id,
      doctor_code: doctor.code,
      doctor_name: doctor.name,
      ...(conferenceID && { conference_id: Number(conferenceID) }),
      check_in_time: serverClock.now(),
      room_id: room.one_hundred_ms_conf_id,
    };
    // Not awaited, so a slow check-in doesn't hold up the callback that turns the screen free
    // right after it.
    void checkInOnline(attendance, getToken(), isDevelopment());
  };

  const createRoom = () =>
    create({
      place: room,
      // Both functions use the same room id: one gets the room straight from the back end, the
      // other has the screen's data reloaded.
      read: () => backEnd().getConferenceCircleDetails(room.id),
      reload: () => reloadRoom(room.id),
    });

  // The copy carries the translated name, and the `room` from the props stays unchanged.
  // Attendance is recorded in the callback, not on the press itself, so `enter` decides whether
  // and when it happens.
  const enterRoom = () =>
    enter({ ...room, name: translated(room.circle_language, 'name', room.name) }, undefined, () => {
      recordAttendance();
      phoneSystem.allowTurning();
    });

  return (
    <View style={styles.row}>
      <CircleButton
        icon="MULTILANG"
        tx={step === 'create' ? 'VideoConference.createRoom' : 'VideoConference.conferenceRoom'}
        isBusy={isBusy}
        disabled={isBusy || !step}
        onPress={step === 'create' ? createRoom : enterRoom}
      />
      <CircleButton
        icon="FILE_CIRCLE"
        tx="CircleDetail.resource"
        onPress={() => navigate('CircleDocument', { circle_id: room.id, isConference: true })}
      />
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 } });
