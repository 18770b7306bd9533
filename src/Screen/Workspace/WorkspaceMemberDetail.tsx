/*
 * Loads one doctor's profile by the `doctor_id` of the route and shows it as a card with three
 * boxes of facts. The screen itself owns the query, the chat and the call; `Profile` only lays out
 * a loaded record and reports presses through its callbacks. Without an id there is an alert and a
 * page with nothing below the header.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { DoctorProfile } from '../../api/records/workspaces';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { EmptyList } from '../../Components/lists/EmptyList';
import { Loaded } from '../../Components/lists/Loaded';
import { useText } from '../../i18n/useText';
import { callDoctor } from '../../session/calls/callAccount';
import { useSession } from '../../session/useSession';
import { getColor } from '../../utils/colors';
import { showAlert } from '../../utils/showAlert';
import { DoctorCard } from './parts/DoctorCard';
import { FactBox } from './parts/FactBox';
import { useDoctorProfile } from './queries';
import { yearsText } from './records';
import type { WorkspaceParams } from './routes';
import { useDirectChat } from './shared/useDirectChat';

/** What a doctor shows of himself to his colleagues, and the ways to reach him. */
export default function WorkspaceMemberDetail() {
  const t = useText();
  // The route may have been opened without params; the empty object keeps the destructuring from
  // throwing.
  const { doctor_id } =
    useRoute<RouteProp<WorkspaceParams, 'WorkspaceMemberDetail'>>().params ?? {};
  // Called even without an id, since hooks must run in the same order on every render. The check
  // for the id comes below, in the JSX.
  const profile = useDoctorProfile(doctor_id);
  const { openDirectChat, isBusy } = useDirectChat();

  // In an effect, so that the alert comes up once for a missing id and not again with each render,
  // such as when `isBusy` changes.
  useEffect(() => {
    if (!doctor_id) showAlert('common.alertContent.alertDoctor');
  }, [doctor_id]);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('WorkspaceMemberDetail.title')} />
      {doctor_id ? (
        <Loaded query={profile} empty={<EmptyList label={t('common.alertContent.alertDoctor')} />}>
          {(doctor) => (
            <Profile
              doctor={doctor}
              onChat={() => openDirectChat(doctor.user_id, doctor.name)}
              onCall={() =>
                callDoctor({ id: doctor.user_id, name: doctor.name, avatar: doctor.user?.avatar })
              }
            />
          )}
        </Loaded>
      ) : null}
      {isBusy ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
}

type Props = { doctor: DoctorProfile; onChat: () => void; onCall: () => void };

/**
 * Rendered only with a loaded doctor, so the record itself needs no check, but its fields do:
 * empty texts get a substitute, and missing `exps` or `edus` reach `FactBox` as `undefined`. In
 * the headings of jobs and courses, `filter(Boolean)` drops an empty half, so that a single one
 * stands without a stray dash.
 */
const Profile = ({ doctor, onChat, onCall }: Props) => {
  const t = useText();
  // Compared with the doctor's `user_id`, not his `id`: the session knows the account. Without a
  // session it is `undefined`.
  const userID = useSession()?.userID;
  const { work, chuc_vu, majors, exps, edus } = doctor;
  // The same closing text serves jobs and courses; `yearsText` gets it along with each entry.
  const lastingUntil = t('WorkspaceMemberDetail.toNow');
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <DoctorCard
        doctor={doctor}
        isMe={doctor.user_id === userID}
        onChat={onChat}
        onCall={onCall}
      />
      <FactBox
        title={t('WorkspaceMemberDetail.title')}
        facts={[
          [t('WorkspaceMemberDetail.work'), work || t('WorkspaceMemberDetail.noWork')],
          [t('WorkspaceMemberDetail.jobTitle'), chuc_vu || t('WorkspaceMemberDetail.noJobTitle')],
          [t('WorkspaceMemberDetail.major'), majors || t('WorkspaceMemberDetail.noMajor')],
        ]}
      />
      <FactBox
        title={t('WorkspaceMemberDetail.experience')}
        facts={exps?.map((job) => [
          [job.noi_cong_tac, job.chuc_vu].filter(Boolean).join(' - '),
          yearsText(job, lastingUntil),
        ])}
      />
      <FactBox
        title={t('WorkspaceMemberDetail.education')}
        facts={edus?.map((course) => [
          [course.noi_tu_nghiep, course.chuyen_nganh].filter(Boolean).join(' - '),
          yearsText(course, lastingUntil),
        ])}
      />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { backgroundColor: getColor('screen-backround') },
  content: { gap: 16, padding: 16 },
});
