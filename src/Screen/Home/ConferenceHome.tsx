import { Image, RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../Components/ScreenFrame';
import { Images } from '../../Image/Images';
import { useAppSelector } from '../../store/store';
import { width_screen } from '../../utils/window';
import { CompleteProfileCard } from './parts/CompleteProfileCard';
import { ConferenceHomeList } from './parts/ConferenceHomeList';
import { HomeHeader } from './parts/HomeHeader';
import {
  useConferenceCircles,
  useCurrentConference,
  useHomeRefresh,
  useProfileUpdates,
} from './queries';

/** The home of doctors who use the app for conferences alone. */
export default function ConferenceHome() {
  const { name, phone, user } = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
  const conference = useCurrentConference();
  const circles = useConferenceCircles();
  const refresh = useHomeRefresh('conference');
  useProfileUpdates();

  const isComplete = !!phone && !!user?.name && !!user.avatar;
  return (
    <ScreenFrame>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
        contentContainerStyle={styles.page}
      >
        <HomeHeader name={name} hasAccount={false} />
        {isComplete ? (
          <Image source={Images.CONFERENCE_BANNER} style={styles.banner} />
        ) : (
          <CompleteProfileCard />
        )}
        <ConferenceHomeList conference={conference} circles={circles} />
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  page: { gap: 15, paddingBottom: 24 },
  banner: { height: 150, width: width_screen },
});
