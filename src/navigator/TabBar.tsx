/*
 * Chooses the tabs for a doctor and mounts them. The profile decides twice: `tabSetOf` picks the
 * set of tabs, and `WorkspaceStack` picks the home inside the first one. Until the profile is
 * there, only a loading overlay is shown, while the code of the likely next tabs is already being
 * loaded. The names in a set become the route names, by which `CustomTabbar` finds texts and
 * icons.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { useLoadedAhead } from '../Components/frame/useLoadedAhead';
import { accountRoutes } from '../Screen/Account/routes';
import { careplanTab } from '../Screen/Careplan/routes';
import { chatTab, conferenceChatTab } from '../Screen/Chat/routes';
import { circleTab } from '../Screen/Circle/routes';
import { conferenceTab } from '../Screen/Conference/routes';
import { homes, kindOfHome } from '../Screen/Home/routes';
import { medicalRecordTab } from '../Screen/MedicalRecord/routes';
import { useAwaitedDoctorInfo } from '../session/useAwaitedDoctorInfo';
import { useDoctorInfo } from '../session/useDoctorInfo';
import { useFirstWorkspace } from '../session/useFirstWorkspace';
import { isMemberOf, OrganizationId } from '../store/OrganizationId';
import type { DoctorInfo } from '../store/records';
import { CustomTabbar } from './CustomTabbar';
import { tabOf } from './screenOf';
import { stackOf } from './stackOf';
import type { TabName } from './tabItems';
import { tabProps } from './tabProps';

const Tabs = createBottomTabNavigator();

/**
 * Built once, outside of any component: a stack created while rendering would be a new component
 * each time and lose its screens and their state.
 */
const Homes = {
  default: stackOf('WorkspaceScreen', tabOf(homes.default)),
  partner: stackOf('WorkspaceScreen', tabOf(homes.partner)),
  conference: stackOf('WorkspaceScreen', tabOf(homes.conference)),
};

/**
 * Reads the profile itself, so a change of the kind of home replaces the stack within this tab and
 * leaves the other tabs mounted.
 */
const WorkspaceStack = () => {
  const Home = Homes[kindOfHome(useDoctorInfo())];
  return <Home />;
};

const MedicalReportStack = stackOf('ListEMR', tabOf(medicalRecordTab));
const ChatStack = tabOf(chatTab);
const CareplanHomeStack = stackOf('CareplanListNew', tabOf(careplanTab));
const CircleStack = tabOf(circleTab);
const ConferenceStack = tabOf(conferenceTab);

/**
 * The order of the keys is the order of the tabs on the screen. `satisfies` holds the keys to
 * known tab names but keeps the exact shape of each set.
 */
const tabSets = {
  common: { WorkspaceStack, ChatStack, CareplanHomeStack, CircleStack, ConferenceStack },
  hospital: { WorkspaceStack, MedicalReportStack, ChatStack, CareplanHomeStack, CircleStack },
  conference: {
    WorkspaceStack,
    ChatStack: stackOf('WorkspaceChatList', tabOf(conferenceChatTab)),
    CircleStack,
    ConferenceStack,
    AccountScreen: tabOf(accountRoutes.AccountScreen),
  },
} satisfies Record<string, { [Name in TabName]?: ComponentType }>;

/**
 * The conference flag is asked first and wins over a membership of the hospital. Whoever has
 * neither gets the common set.
 */
const tabSetOf = ({ is_conf_newuser, org_member }: DoctorInfo) => {
  if (is_conf_newuser) return tabSets.conference;
  return isMemberOf(org_member, OrganizationId.BV_ISKAR) ? tabSets.hospital : tabSets.common;
};

/** Where most doctors go next */
const nextTabs = [chatTab, careplanTab, circleTab];

/** The tabs that this doctor has. `CustomTabbar` draws them. */
export const TabBar = () => {
  const doctorInfo = useAwaitedDoctorInfo();
  // The list is a constant outside the component because `useLoadedAhead` needs the same array at
  // each render.
  useLoadedAhead(nextTabs);
  // The empty list keeps changes of the query from rendering all tabs again; the workspace that is
  // found reaches the screens through the store.
  useFirstWorkspace({ notifyOnChangeProps: [] });
  // Must stay below the hooks, which have to run in the same order with and without a profile.
  if (!doctorInfo) return <LoadingOverlay />;
  return (
    <Tabs.Navigator
      {...tabProps}
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <CustomTabbar {...props} />}
    >
      {Object.entries(tabSetOf(doctorInfo)).map(([name, component]) => (
        <Tabs.Screen key={name} name={name} component={component} />
      ))}
    </Tabs.Navigator>
  );
};
