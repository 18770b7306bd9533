/*
 * Joins the route tables of the areas into one object and their parameter types into one type,
 * then makes that type known to React Navigation throughout the program. Values and types are
 * joined separately, so a new area has to be added in both places: the object gives a navigator
 * the screens to register, the types let the compiler check whoever opens them. The areas share
 * one set of names, and in the object a later spread silently replaces an earlier entry of the
 * same name.
 */
import type { TabParams } from '../navigation/navigationService';
import { type AccountParams, accountRoutes } from '../Screen/Account/routes';
import { type CallParams, callRoutes } from '../Screen/Calls/routes';
import { type CareplanParams, careplanRoutes } from '../Screen/Careplan/routes';
import { type ChatParams, chatRoutes } from '../Screen/Chat/routes';
import { type CircleParams, circleRoutes } from '../Screen/Circle/routes';
import {
  type ClinicalReferenceParams,
  clinicalReferenceRoutes,
} from '../Screen/ClinicalReference/routes';
import { type ConferenceParams, conferenceRoutes } from '../Screen/Conference/routes';
import { type ExploreParams, exploreRoutes } from '../Screen/Explore/routes';
import { type ForumParams, forumRoutes } from '../Screen/Forum/routes';
import { type MarketParams, marketRoutes } from '../Screen/Market/routes';
import { type MdtParams, mdtRoutes } from '../Screen/Mdt/routes';
import { type MedicalRecordParams, medicalRecordRoutes } from '../Screen/MedicalRecord/routes';
import { type MonitoringParams, monitoringRoutes } from '../Screen/Monitoring/routes';
import { type NotificationParams, notificationRoutes } from '../Screen/Notification/routes';
import { type PatientParams, patientRoutes } from '../Screen/Patients/routes';
import { type QrScanParams, qrScanRoutes } from '../Screen/QrScan/routes';
import { type RoomBedParams, roomBedRoutes } from '../Screen/RoomBed/routes';
import { type TelemedicineParams, telemedicineRoutes } from '../Screen/Telemedicine/routes';
import { type TopicParams, topicRoutes } from '../Screen/Topic/routes';
import { type VideoVisitParams, videoVisitRoutes } from '../Screen/VideoVisit/routes';
import { type ViewerParams, viewerRoutes } from '../Screen/Viewers/routes';
import { type WorkingTimeParams, workingTimeRoutes } from '../Screen/WorkingTime/routes';
import { type WorkspaceParams, workspaceRoutes } from '../Screen/Workspace/routes';

/** Every screen that opens above the tabs, joined from the areas. */
export const inAppRoutes = {
  ...accountRoutes,
  ...notificationRoutes,
  ...viewerRoutes,
  ...workspaceRoutes,
  ...workingTimeRoutes,
  ...exploreRoutes,
  ...telemedicineRoutes,
  ...callRoutes,
  ...videoVisitRoutes,
  ...patientRoutes,
  ...careplanRoutes,
  ...qrScanRoutes,
  ...monitoringRoutes,
  ...topicRoutes,
  ...chatRoutes,
  ...conferenceRoutes,
  ...mdtRoutes,
  ...circleRoutes,
  ...forumRoutes,
  ...medicalRecordRoutes,
  ...roomBedRoutes,
  ...marketRoutes,
  ...clinicalReferenceRoutes,
};

/**
 * TabBar takes no parameters and is written out beside those of the areas. The types are
 * intersected, not united, so that the names of all areas are known together; a name declared in
 * two areas would have to fit both declarations.
 */
export type InAppParams = { TabBar: undefined } & AccountParams &
  NotificationParams &
  ViewerParams &
  WorkspaceParams &
  WorkingTimeParams &
  ExploreParams &
  TelemedicineParams &
  CallParams &
  VideoVisitParams &
  PatientParams &
  CareplanParams &
  QrScanParams &
  MonitoringParams &
  TopicParams &
  ChatParams &
  ConferenceParams &
  MdtParams &
  CircleParams &
  ForumParams &
  MedicalRecordParams &
  RoomBedParams &
  MarketParams &
  ClinicalReferenceParams;

declare global {
  // Merges with the global namespace from which React Navigation takes its default types, so that
  // hooks such as useNavigation know these routes without a type argument.
  namespace ReactNavigation {
    /** Whoever opens a screen knows its parameters from here, without importing the screens. */
    interface RootParamList extends InAppParams, TabParams {
      /**
       * With undefined a route is opened by its name alone.
       */
      SplashScreen: undefined;
      AppStack: undefined;
      LoginScreen: undefined;
      WorkspaceScreen: undefined;
    }
  }
}
