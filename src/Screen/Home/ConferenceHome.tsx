import { Image, StyleSheet } from 'react-native';
import { Images } from '../../Image/Images';
import { useDoctor } from '../../session/useDoctor';
import { width_screen } from '../../utils/window';
import { CompleteProfileCard } from './parts/CompleteProfileCard';
import { ConferenceHomeList } from './parts/ConferenceHomeList';
import { HomeHeader } from './parts/HomeHeader';
import { HomePage } from './parts/HomePage';
import {
  useConferenceCircles,
  useCurrentConference,
  useHomeRefresh,
  useProfileUpdates,
} from './queries';

/** The home of doctors who use the app for conferences alone. */
export default function ConferenceHome() {
  const { name, phone, user } = useDoctor();
  const conference = useCurrentConference();
  const circles = useConferenceCircles();
  const refresh = useHomeRefresh();
  useProfileUpdates();

  const isComplete = !!phone && !!user.name && !!user.avatar;
  return (
    <HomePage
      header={<HomeHeader name={name} hasAccount={false} />}
      onRefresh={refresh}
      style={styles.page}
    >
      {isComplete ? (
        <Image source={Images.CONFERENCE_BANNER} style={styles.banner} />
      ) : (
        <CompleteProfileCard />
      )}
      <ConferenceHomeList conference={conference} circles={{ ...circles, refetch: refresh }} />
    </HomePage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 15 },
  banner: { height: 150, width: width_screen },
});
