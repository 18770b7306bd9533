/*
 * Builds the tab bar and decides from the doctor's profile in the store which tabs it has and
 * which home the first one opens. The stacks behind the tabs are built once when the module loads,
 * and the components only choose among them. The tab bar reads the newcomer flag and the hospital
 * membership, while the workspace tab looks at the default organization first.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { LoadingOverlay } from '../Components/Loading/LoadingOverlay';
import { accountRoutes } from '../Screen/AccountScreen/routes';
import { careplanTab } from '../Screen/Careplan/routes';
import { chatTab, conferenceChatTab } from '../Screen/ChatScreens/routes';
import { circleTab } from '../Screen/CircleScreens/routes';
import { conferenceTab } from '../Screen/ConferenceScreens/routes';
import { conferenceHome, defaultHome, partnerHome } from '../Screen/Home/routes';
import { medicalRecordTab } from '../Screen/MedicalRecord/routes';
import { defaultOrganization, isMemberOf, OrganizationId } from '../store/OrganizationId';
import { useAppSelector } from '../store/store';
import { CustomTabbar } from './CustomTabbar';
import { screenOf } from './screenOf';
import { stackOf } from './stackOf';

const Tabs = createBottomTabNavigator();

/**
 * Built outside the components, since a stack made during a render would be a new component type
 * each time, and React would mount its screens afresh and lose their state. All three begin at the
 * same route name, so `WorkspaceScreen` can be opened whichever home is shown.
 */
const Homes = {
  default: stackOf('WorkspaceScreen', screenOf(defaultHome)),
  partner: stackOf('WorkspaceScreen', screenOf(partnerHome)),
  conference: stackOf('WorkspaceScreen', screenOf(conferenceHome)),
};

const WorkspaceStack = () => {
  const doctorInfo = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
  // No home can be chosen before the profile is there.
  if (!doctorInfo) return <LoadingOverlay />;
  const organization = defaultOrganization(doctorInfo.org_member);
  // `Number` lets an id match that comes as text. Without an organization it gives NaN, which
  // equals nothing, so the next line decides. The partner home goes before the newcomer's.
  if (Number(organization?.org_id) === OrganizationId.RUXACARE) return <Homes.partner />;
  return doctorInfo.is_conf_newuser ? <Homes.conference /> : <Homes.default />;
};

const tabScreens = {
  WorkspaceStack,
  MedicalReportStack: stackOf('ListEMR', screenOf(medicalRecordTab)),
  ChatStack: screenOf(chatTab),
  ConferenceChat: stackOf('WorkspaceChatList', screenOf(conferenceChatTab)),
  CareplanHomeStack: stackOf('CareplanListNew', screenOf(careplanTab)),
  CircleStack: screenOf(circleTab),
  ConferenceStack: screenOf(conferenceTab),
  AccountScreen: screenOf(accountRoutes.AccountScreen),
};

/** The tabs follow the doctor's profile, also when it arrives after the bar is shown. */
export const TabBar = () => {
  const { is_conf_newuser, org_member } = useAppSelector(
    (state) => state.DoctorInfoReducer.doctorInfo,
  );
  const isHospitalMember = isMemberOf(org_member, OrganizationId.BV_ISKAR);

  // Each kind of doctor gets five tabs. A newcomer has workspace, chat, circle, conference and
  // account; a hospital member has medical reports, chat, care plans and circle after the
  // workspace; others have conference at the end instead of medical reports. Both chats use the
  // route name `ChatStack`, so opening it by name works for everyone.
  return (
    <Tabs.Navigator
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <CustomTabbar {...props} />}
    >
      <Tabs.Screen name="WorkspaceStack" component={tabScreens.WorkspaceStack} />
      {is_conf_newuser ? (
        <>
          <Tabs.Screen name="ChatStack" component={tabScreens.ConferenceChat} />
          <Tabs.Screen name="CircleStack" component={tabScreens.CircleStack} />
          <Tabs.Screen name="ConferenceStack" component={tabScreens.ConferenceStack} />
          <Tabs.Screen name="AccountScreen" component={tabScreens.AccountScreen} />
        </>
      ) : (
        <>
          {isHospitalMember ? (
            <Tabs.Screen name="MedicalReportStack" component={tabScreens.MedicalReportStack} />
          ) : null}
          <Tabs.Screen name="ChatStack" component={tabScreens.ChatStack} />
          <Tabs.Screen name="CareplanHomeStack" component={tabScreens.CareplanHomeStack} />
          <Tabs.Screen name="CircleStack" component={tabScreens.CircleStack} />
          {isHospitalMember ? null : (
            <Tabs.Screen name="ConferenceStack" component={tabScreens.ConferenceStack} />
          )}
        </>
      )}
    </Tabs.Navigator>
  );
};
