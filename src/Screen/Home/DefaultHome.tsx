/*
 * Draws the default home as one scrolling page from the answers of several queries. The figures
 * card, the clinic entry and the reference entry each follow their own data, while the previews
 * below wait inside a loader for the statistic. Pulling the page down and retrying a failed load
 * run the same refresh, so either one reads the whole home again and not just the statistic. The
 * beds tab and the explore menu are handed to the loader apart from the previews, as they don't
 * draw from the statistic.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../Components/lists/Loaded';
import { useDoctor } from '../../session/useDoctor';
import { setTabStack } from '../../store/actions';
import { useAppDispatch } from '../../store/store';
import { useEndsLeftBehind } from '../VideoVisit/queries';
import { HomeAppointmentsPreview } from './parts/HomeAppointmentsPreview';
import { HomeExploreMenu } from './parts/HomeExploreMenu';
import { HomeHeader } from './parts/HomeHeader';
import { HomePage } from './parts/HomePage';
import { HomeReferenceEntry } from './parts/HomeReferenceEntry';
import { HomeStatisticCard } from './parts/HomeStatisticCard';
import { HomeTopicsPreview } from './parts/HomeTopicsPreview';
import { HomeWorkspaceEntry } from './parts/HomeWorkspaceEntry';
import { MeetingAndConsultationTab } from './parts/MeetingAndConsultationTab';
import { PendingEntry } from './parts/PendingEntry';
import { PendingPreviews } from './parts/PendingPreviews';
import { RoomBedTab } from './parts/RoomBedTab';
import { useHomeData, useHomeRefresh, useProfileUpdates, useReadingWhenLeft } from './queries';
import { useCallPermissions } from './useCallPermissions';

/**
 * The home screen of most doctors. It is redrawn with every answer and whenever the doctor leaves
 * or comes back, so its larger parts are memoised.
 */
export default function DefaultHome() {
  const dispatch = useAppDispatch();
  const doctor = useDoctor();
  const { statistic, clinic, reference, healthRecords, beds } = useHomeData();
  const refresh = useHomeRefresh();
  useReadingWhenLeft();
  useProfileUpdates();
  useCallPermissions();
  useEndsLeftBehind();

  // The inner function is the effect's cleanup, so the stack is set when the home is unmounted and
  // not when it appears. Taking away one arrow would turn it into a dispatch on mount.
  useEffect(() => () => void dispatch(setTabStack('WorkspaceScreen')), [dispatch]);

  // The reference entry waits for the clinic too, so its row isn't drawn before the one above it
  // is settled. While the clinic loads there are two placeholders; once it is there and only the
  // reference is loading, one remains; after that the entry shows only if it is offered.
  return (
    <HomePage header={<HomeHeader />} onRefresh={refresh}>
      <HomeStatisticCard statistic={statistic.data} doctor={doctor} />
      {clinic.data ? <HomeWorkspaceEntry clinic={clinic.data} /> : null}
      {clinic.isLoading ? <PendingEntry /> : null}
      {reference.isLoading || clinic.isLoading ? (
        <PendingEntry />
      ) : reference.isOffered ? (
        <HomeReferenceEntry />
      ) : null}
      <View style={styles.blocks}>
        <Loaded
          isPart
          spinner={<PendingPreviews />}
          query={{ ...statistic, refetch: refresh }}
          below={
            <>
              <RoomBedTab beds={beds} />
              <HomeExploreMenu />
            </>
          }
        >
          {({ previewAppt, apptCountUpcoming, previewTopicUnread, ...rest }) => (
            <>
              <HomeAppointmentsPreview
                appointments={previewAppt}
                total={apptCountUpcoming}
                healthRecords={healthRecords}
              />
              <HomeTopicsPreview
                topics={previewTopicUnread}
                total={rest.unReadTopicCount}
                patientCount={rest.patientCount?.allTime}
              />
              <MeetingAndConsultationTab meetings={rest.incomming_meet} />
            </>
          )}
        </Loaded>
      </View>
    </HomePage>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 16, marginHorizontal: 24 },
});
