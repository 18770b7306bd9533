import { StyleSheet, View } from 'react-native';
import { checkInOnline } from '../../../api/checkInOnline';
import type { ConferenceCircle, OnlineCheckin } from '../../../api/records/conferences';
import type { GivenId } from '../../../api/records/values';
import { OutlinedButton } from '../../../Components/buttons/OutlinedButton';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { phoneSystem } from '../../../platform/phone/phoneSystem';
import { getToken, isDevelopment } from '../../../session/currentSession';
import { useDoctor } from '../../../session/useDoctor';
import { translated } from '../../../utils/translated';
import { useRoomReload } from '../queries';
import { useRoomEntry } from '../shared/useRoomEntry';

const names = {
  make: 'VideoConference.createRoom',
  enter: 'VideoConference.conferenceRoom',
} as const;

type Props = { room: ConferenceCircle; conferenceID?: GivenId };

/** Into the video room, which its owner makes first, and to the documents. */
export const RoomButtons = ({ room, conferenceID }: Props) => {
  const { navigate } = useOwnScreen();
  const { isBusy, isOwner, enter, create } = useRoomEntry();
  const reload = useRoomReload(room.id);
  const doctor = useDoctor();
  const { one_hundred_ms_conf_id: room_id } = room;
  const isMissing = !room_id && isOwner(room);
  const isClosed = isBusy || (!room_id && !isMissing);

  /** Tells of its outcome by itself. */
  const recordAttendance = () => {
    const attendance: Partial<OnlineCheckin> = {
      user_id: doctor.user_id,
      doctor_id: doctor.id,
      doctor_code: doctor.code,
      doctor_name: doctor.name,
      ...(conferenceID && { conference_id: Number(conferenceID) }),
      check_in_time: Date.now(),
      room_id,
    };
    void checkInOnline(attendance, getToken(), isDevelopment());
  };

  const enterRoom = () =>
    enter({ ...room, name: translated(room.circle_language, 'name', room.name) }, undefined, () => {
      recordAttendance();
      phoneSystem.allowTurning();
    });

  return (
    <View style={styles.row}>
      <PrimaryButton
        tx={isBusy && !isMissing ? 'Meeting.entering' : names[isMissing ? 'make' : 'enter']}
        disabled={isClosed}
        onPress={isMissing ? () => create(room, reload) : enterRoom}
        customStyle={styles.button}
      />
      <OutlinedButton
        tx="CircleDetail.resource"
        onPress={() => navigate('CircleDocument', { circle_id: room.id, isConference: true })}
        customStyle={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
