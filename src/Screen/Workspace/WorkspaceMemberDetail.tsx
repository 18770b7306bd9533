import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { LoadFailed } from '../../Components/lists/LoadFailed';
import { NoConnectionView } from '../../Components/lists/NoConnectionView';
import { useText } from '../../i18n/useText';
import { useAppSelector } from '../../store/store';
import { getColor } from '../../utils/colors';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import { callDoctor } from './callDoctor';
import { DoctorCard } from './parts/DoctorCard';
import { FactBox } from './parts/FactBox';
import { useDoctorProfile } from './queries';
import { yearsOf } from './records';
import type { WorkspaceParams } from './routes';
import { useDirectChat } from './useDirectChat';

/** What a doctor shows of himself to his colleagues, and the ways to reach him. */
export default function WorkspaceMemberDetail() {
  const t = useText();
  const { doctor_id } =
    useRoute<RouteProp<WorkspaceParams, 'WorkspaceMemberDetail'>>().params ?? {};
  const { data: doctor, error, isLoading, refetch } = useDoctorProfile(doctor_id);
  const userID = useAppSelector((state) => state.authStackReducer.auth_stack?.userID);
  const { openDirectChat, isBusy } = useDirectChat();

  useEffect(() => {
    if (!doctor_id) showAlert('common.alertContent.alertDoctor');
  }, [doctor_id]);

  const { name = '', user, exps = [], edus = [] } = doctor ?? {};
  const Failure = isNetworkFailure(error) ? NoConnectionView : LoadFailed;
  const lastingUntil = t('WorkspaceMemberDetail.toNow');

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('WorkspaceMemberDetail.title')} />
      {error && !doctor ? (
        <Failure onReload={() => void refetch()} />
      ) : (
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          <DoctorCard
            doctor={doctor}
            isMe={doctor?.user_id === userID}
            onChat={() => openDirectChat(doctor?.user_id, name)}
            onCall={() => callDoctor(doctor ?? {}, name, user?.avatar ?? null)}
          />
          <FactBox
            title={t('WorkspaceMemberDetail.title')}
            facts={[
              [t('WorkspaceMemberDetail.work'), doctor?.work || t('WorkspaceMemberDetail.noWork')],
              [
                t('WorkspaceMemberDetail.jobTitle'),
                doctor?.chuc_vu || t('WorkspaceMemberDetail.noJobTitle'),
              ],
              [
                t('WorkspaceMemberDetail.major'),
                doctor?.majors || t('WorkspaceMemberDetail.noMajor'),
              ],
            ]}
          />
          <FactBox
            title={t('WorkspaceMemberDetail.experience')}
            facts={exps.map((job) => [
              `${job.noi_cong_tac} - ${job.chuc_vu}`,
              yearsOf(job, lastingUntil),
            ])}
          />
          <FactBox
            title={t('WorkspaceMemberDetail.education')}
            facts={edus.map((course) => [
              `${course.noi_tu_nghiep} - ${course.chuyen_nganh}`,
              yearsOf(course, lastingUntil),
            ])}
          />
        </ScrollView>
      )}
      {isLoading || isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: getColor('screen-backround') },
  content: { gap: 16, padding: 16 },
});
