/*
 * Lays out a home page from a header, a card or banner, and a list with the current conference and
 * its circles. The card takes the banner's place as long as `missingDetails` finds something
 * absent from the doctor's profile. The data come from hooks, and the list gets them as props.
 */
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
import { missingDetails } from './records';

/** The home of doctors who use the app for conferences alone. */
export default function ConferenceHome() {
  const doctor = useDoctor();
  const missing = missingDetails(doctor);
  const conference = useCurrentConference();
  const circles = useConferenceCircles();
  // Serves the page and also replaces the circles' own `refetch` below, so a reload asked for in
  // the list does the same as one asked for on the page.
  const refresh = useHomeRefresh();
  // Called for its effect alone; nothing drawn here depends on a result.
  useProfileUpdates();

  return (
    <HomePage
      header={<HomeHeader name={doctor.name} hasAccount={false} />}
      onRefresh={refresh}
      style={styles.page}
    >
      {missing.length ? (
        <CompleteProfileCard missing={missing} />
      ) : (
        <Image source={Images.CONFERENCE_BANNER} style={styles.banner} />
      )}
      <ConferenceHomeList conference={conference} circles={{ ...circles, refetch: refresh }} />
    </HomePage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 15 },
  banner: { height: 150, width: width_screen },
});
