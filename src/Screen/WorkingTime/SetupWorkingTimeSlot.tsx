import { StyleSheet, View } from 'react-native';
import type { ConsultingRoom } from '../../api/records/appointments';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { Loaded } from '../../Components/lists/Loaded';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import { normalize } from '../../utils/normalize';
import { WeekEditor } from './parts/WeekEditor';
import { useConsultingRooms, useWorkingTime } from './queries';

export default function SetupWorkingTimeSlot() {
  const t = useText();
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('SetupWorkingTimeSlot.title')} />
      <Loaded query={useConsultingRooms()} empty={<NoRooms />}>
        {(rooms) => <StoredWeek rooms={rooms} />}
      </Loaded>
    </ScreenFrame>
  );
}

const StoredWeek = ({ rooms }: { rooms: ConsultingRoom[] }) => (
  <Loaded query={useWorkingTime()}>
    {(week) => <WeekEditor rooms={rooms} storedWeek={week} />}
  </Loaded>
);

const NoRooms = () => (
  <View style={styles.panel}>
    <TranslatedText tx="SetupWorkingTimeSlot.empty1" style={styles.text} />
    <TranslatedText tx="SetupWorkingTimeSlot.empty2" style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  panel: { flex: 1, gap: 4, justifyContent: 'center', padding: 24 },
  text: { fontFamily: FontPicker.normal, fontSize: normalize(15), textAlign: 'center' },
});
