import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import { normalize } from '../../utils/normalize';
import { WeekEditor } from './parts/WeekEditor';
import { useConsultingRooms, useWorkingTime } from './queries';

export default function SetupWorkingTimeSlot() {
  const t = useText();
  const rooms = useConsultingRooms();
  const hasRooms = !!rooms.data?.length;
  const week = useWorkingTime(hasRooms);

  const content = () => {
    if (rooms.data && !hasRooms) return <NoRooms />;
    if (rooms.data && week.data) return <WeekEditor rooms={rooms.data} storedWeek={week.data} />;
    const needed = hasRooms ? week : rooms;
    return needed.isFetching ? (
      <View style={styles.loading}>
        <LoadingOverlay />
      </View>
    ) : (
      <LoadFailed onReload={() => void needed.refetch()} />
    );
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('SetupWorkingTimeSlot.title')} />
      {content()}
    </ScreenFrame>
  );
}

const NoRooms = () => (
  <View style={styles.panel}>
    <TranslatedText tx="SetupWorkingTimeSlot.empty1" style={styles.text} />
    <TranslatedText tx="SetupWorkingTimeSlot.empty2" style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  loading: { flex: 1 },
  panel: { flex: 1, gap: 4, justifyContent: 'center', padding: 24 },
  text: { fontFamily: FontPicker.normal, fontSize: normalize(15), textAlign: 'center' },
});
