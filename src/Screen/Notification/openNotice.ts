import type { Notice } from '../../api/records/notices';
import { navigate } from '../../navigation/navigationService';
import { isWebAddress } from '../../utils/isWebAddress';

type Open = (data: Notice['data'], notice: Notice) => void;

const openAppointment: Open = ({ appt_id }) => {
  if (appt_id) navigate('TelemedicineDetailScreen', { id: appt_id });
};

const openCircle: Open = ({ circle_id }) => {
  if (circle_id) navigate('CircleDetail', { circle_id, isMember: true, isCreating: true });
};

const openCircles: Open = () => navigate('CircleStack');

const openWorkspaces: Open = () => navigate('WorkspaceListingScreen');

const openCarePlan =
  (place: { tab: 1 | 2 | 4; autoScroll?: boolean }): Open =>
  ({ person_diseases_id }) => {
    if (person_diseases_id) {
      navigate('CareplanParticipatingDetail', { person_diseases_id, ...place });
    }
  };

/** What a tapped notice opens, by its name. Pushes have a table of their own. */
const table: Record<string, Open> = {
  NewAppointmentPatientNotify: openAppointment,
  NextAppointmentNotify: openAppointment,
  AppointmentPatientCancelNotify: openAppointment,
  NewFriendRequestSendNotify: openCircles,
  RejectFriendRequestSendNotify: openCircles,
  RequestDoctorRejectNotify: openCircles,
  NewAppointmentDoctorNotify: openAppointment,
  CampaignNotify: ({ url }, notice) => {
    if (url && isWebAddress(url)) navigate('WebViewScreen', { url });
    else navigate('NotificationDetail', { item: notice });
  },
  InviteDoctorToCircleNotify: () => navigate('CircleInvitation'),
  DoctorAcceptJoinToCircleNotify: openCircle,
  DoctorRequestJoinToCircleNotify: openCircle,
  CircleAcceptJoinToCircleNotify: openCircle,
  WorkspaceAcceptJoinToWorkspaceNotify: openWorkspaces,
  DoctorRequestJoinToWorkspaceNotify: openWorkspaces,
  DoctorAcceptInviteToWorkspaceNotify: openWorkspaces,
  RemindDoctorHasMdtRoomInCommingNotify: ({ mdt_room_id, meet_room_id }) => {
    const id = mdt_room_id || meet_room_id;
    if (!id) return;
    const selectDate = new Date().toISOString();
    navigate('DisciplinaryDetailScreen', { item: { id }, selectDate, is_meeting: !mdt_room_id });
  },
  CarePlanHasNewDocumentNotify: openCarePlan({ tab: 4 }),
  CarePlanHasNewSymptomNotify: openCarePlan({ tab: 2 }),
  PersonPostTopicCommentNotify: ({ topic_id }) => {
    if (topic_id) navigate('TopicDetail', { topic_id });
  },
  PatientOverSurvivalNotify: openCarePlan({ tab: 1, autoScroll: true }),
  CarePlanInviteDoctorNotify: () => navigate('CareplanPending'),
};

/** Opens the screen that a listed notice is about; many have none. */
export const openNotice = (notice: Notice) => {
  const name = Object.keys(table).find((known) => notice.type.includes(known));
  if (name) table[name]?.(notice.data, notice);
};
