import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { setTabStack } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/store';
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
} from './queries';
import { useCallPermissions } from './useCallPermissions';

/** What awaits the doctor today, and the ways into the app. */
export default function DefaultHome() {
  const dispatch = useAppDispatch();
  const doctorInfo = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
  const { data: statistic, isLoading } = useHomeStatistic();
  const { data: clinic } = useCurrentWorkspace();
  const hasReference = useHasReference();
  const healthRecords = useHealthRecordCount();
  const beds = useBedSummary();
  const refresh = useHomeRefresh('default');
  useProfileUpdates();
  useCallPermissions();

  useEffect(() => () => void dispatch(setTabStack('WorkspaceScreen')), [dispatch]);

  const previews = () => {
    if (!statistic) return isLoading ? <PendingPreviews /> : <LoadFailed onReload={refresh} />;
    return (
      <>
        <HomeAppointmentsPreview
          appointments={statistic.previewAppt}
          total={statistic.apptCountUpcoming}
          healthRecords={healthRecords}
        />
        <HomeTopicsPreview
          topics={statistic.previewTopicUnread}
          total={statistic.unReadTopicCount}
          patientCount={statistic.patientCount?.allTime}
        />
        <MeetingAndConsultationTab meetings={statistic.incomming_meet} />
      </>
    );
  };

  return (
    <HomePage onRefresh={refresh}>
      <HomeHeader />
      <HomeStatisticCard statistic={statistic} doctorInfo={doctorInfo} />
      {clinic ? <HomeWorkspaceEntry clinic={clinic} /> : null}
      {hasReference ? <HomeReferenceEntry /> : null}
      <View style={styles.blocks}>
        {previews()}
        <RoomBedTab beds={beds} />
        <HomeExploreMenu />
      </View>
    </HomePage>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 16, marginHorizontal: 24 },
});
