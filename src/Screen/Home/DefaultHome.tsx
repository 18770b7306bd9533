import { useEffect } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { LoadFailed } from '../../Components/LoadFailed';
import { ScreenFrame } from '../../Components/ScreenFrame';
import { setTabStack } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/store';
import { useCurrentWorkspace } from '../Workspace/queries';
import { BlockTitle } from './parts/BlockTitle';
import { HomeAppointmentsPreview } from './parts/HomeAppointmentsPreview';
import { HomeExploreMenu } from './parts/HomeExploreMenu';
import { HomeHeader } from './parts/HomeHeader';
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
    <ScreenFrame>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
        contentContainerStyle={styles.page}
      >
        <HomeHeader />
        <HomeStatisticCard statistic={statistic} doctorInfo={doctorInfo} />
        {clinic ? <HomeWorkspaceEntry clinic={clinic} /> : null}
        {hasReference ? <HomeReferenceEntry /> : null}
        <View style={styles.previews}>
          {previews()}
          <RoomBedTab beds={beds} />
        </View>
        <View style={styles.explore}>
          <BlockTitle tx="WorkspaceScreen.explore" size={20} />
        </View>
        <HomeExploreMenu />
      </ScrollView>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingBottom: 24 },
  previews: { gap: 16, marginHorizontal: 24 },
  explore: { marginHorizontal: 24 },
});
