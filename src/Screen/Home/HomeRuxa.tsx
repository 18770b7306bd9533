/*
 * Draws the partner's home: a card for the signed-in doctor, shortcuts with the unread count, and
 * the members. The doctor comes from the session, so that card needs no answer from the network.
 * One refresh serves both the pull on the page and the retry of the members, whose own refetch it
 * replaces.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDoctor } from '../../session/useDoctor';
import { setTabStack } from '../../store/actions';
import { useAppDispatch } from '../../store/store';
import { useEndsLeftBehind } from '../VideoVisit/queries';
import { HomeHeader } from './parts/HomeHeader';
import { HomePage } from './parts/HomePage';
import { PartnerMemberCard } from './parts/PartnerMemberCard';
import { PartnerShortcuts } from './parts/PartnerShortcuts';
import { PartnerSpace } from './parts/PartnerSpace';
import { useHomeRefresh, useHomeStatistic, usePartnerMembers, useProfileUpdates } from './queries';
import { useCallPermissions } from './useCallPermissions';

/** The home of the partner organisation's doctors. */
export default function HomeRuxa() {
  const dispatch = useAppDispatch();
  const doctor = useDoctor();
  const { data: statistic } = useHomeStatistic();
  const members = usePartnerMembers();
  const refresh = useHomeRefresh();
  useProfileUpdates();
  useCallPermissions();
  useEndsLeftBehind();

  // Runs once the home is mounted. The void matters: React would take a returned value for a
  // cleanup function, and a dispatch may return something else.
  useEffect(() => void dispatch(setTabStack('WorkspaceScreen')), [dispatch]);

  return (
    <HomePage header={<HomeHeader />} onRefresh={refresh} style={styles.page}>
      <PartnerMemberCard {...doctor} />
      <PartnerShortcuts unreadTopics={statistic?.unReadTopicCount} />
      <PartnerSpace members={{ ...members, refetch: refresh }} />
    </HomePage>
  );
}

// The partner's dark ground reaches down to the tab bar.
const styles = StyleSheet.create({ page: { flexGrow: 1, paddingBottom: 0 } });
