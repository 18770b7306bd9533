import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../Components/lists/Loaded';
import { setTabStack } from '../../store/actions';
import { useAppDispatch } from '../../store/store';
import { useDoctor } from '../Account/queries';
import { useCurrentWorkspace } from '../Workspace/queries';
import { HomeAppointmentsPreview } from './parts/HomeAppointmentsPreview';
import { HomeExploreMenu } from './parts/HomeExploreMenu';
import { HomeHeader } from './parts/HomeHeader';
import { HomePage } from './parts/HomePage';
import { HomeReferenceEntry } from './parts/HomeReferenceEntry';
import { HomeStatisticCard } from './parts/HomeStatisticCard';
import { HomeTopicsPreview } from './parts/HomeTopicsPreview';
import { HomeWorkspaceEntry } from './parts/HomeWorkspaceEntry';
import { MeetingAndConsultationTab } from './parts/MeetingAndConsultationTab';
import { PendingPreviews } from './parts/PendingPreviews';
import { RoomBedTab } from './parts/RoomBedTab';
import {
  useBedSummary,
  useHasReference,
  useHealthRecordCount,
  useHomeRefresh,
  useHomeStatistic,
  useProfileUpdates,
  useReadingWhenLeft,
} from './queries';
import { useCallPermissions } from './useCallPermissions';

/** What awaits the doctor today, and the ways into the app. */
export default function DefaultHome() {
  const dispatch = useAppDispatch();
  const doctor = useDoctor();
  const { data: statistic, error, isFetching } = useHomeStatistic();
  const { data: clinic } = useCurrentWorkspace();
  const hasReference = useHasReference();
  const healthRecords = useHealthRecordCount();
  const beds = useBedSummary();
  const refresh = useHomeRefresh();
  useReadingWhenLeft();
  useProfileUpdates();
  useCallPermissions();

  useEffect(() => () => void dispatch(setTabStack('WorkspaceScreen')), [dispatch]);

  return (
    <HomePage onRefresh={refresh}>
      <HomeHeader />
      <HomeStatisticCard statistic={statistic} doctor={doctor} />
      {clinic ? <HomeWorkspaceEntry clinic={clinic} /> : null}
      {hasReference ? <HomeReferenceEntry /> : null}
      <View style={styles.blocks}>
        <Loaded
          isPart
          spinner={<PendingPreviews />}
          query={{ data: statistic, error, isFetching, refetch: refresh }}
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
        <RoomBedTab beds={beds} />
        <HomeExploreMenu />
      </View>
    </HomePage>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 16, marginHorizontal: 24 },
});
