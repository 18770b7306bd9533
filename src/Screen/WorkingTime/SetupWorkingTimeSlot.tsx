/*
 * Loads what the week editor needs, one step after the other: first the doctor's consulting rooms,
 * then his stored week. Without rooms there is nothing to plan in, and a notice takes the place of
 * the editor.
 */
import { Image, StyleSheet } from 'react-native';
import type { ConsultingRoom } from '../../api/records/appointments';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { Loaded } from '../../Components/lists/Loaded';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { WeekEditor } from './parts/WeekEditor';
import { useOwnConsultingRooms, useWorkingTime } from './queries';

export default function SetupWorkingTimeSlot() {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('SetupWorkingTimeSlot.title')} />
      <Loaded query={useOwnConsultingRooms()} empty={<NoRooms />}>
        {(rooms) => <StoredWeek rooms={rooms} />}
      </Loaded>
    </ScreenFrame>
  );
}

/**
 * Mounted only once the rooms are there. The editor in turn mounts only with a loaded week, which
 * it needs because it takes that week as the initial value of its form.
 */
const StoredWeek = ({ rooms }: { rooms: ConsultingRoom[] }) => (
  <Loaded query={useWorkingTime()}>
    {(week) => <WeekEditor rooms={rooms} storedWeek={week} />}
  </Loaded>
);

const NoRooms = () => {
  const t = useText();
  return (
    <EmptyList
      label={`${t('SetupWorkingTimeSlot.empty1')}\n${t('SetupWorkingTimeSlot.empty2')}`}
      imageComponent={
        <Image source={Images.schedule_empty} resizeMode="contain" style={styles.picture} />
      }
    />
  );
};

const styles = StyleSheet.create({ picture: { height: 180, width: 240 } });
