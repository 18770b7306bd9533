import { Image, StyleSheet } from 'react-native';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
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

  const missing: TextKey[] = [];
  if (!user.name) missing.push('common.fullname');
  if (!phone) missing.push('common.phoneNumber');
  if (!user.avatar) missing.push('ConferenceHome.photo');
  return (
    <HomePage
      header={<HomeHeader name={name} hasAccount={false} />}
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
