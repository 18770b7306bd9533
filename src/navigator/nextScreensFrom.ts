import { type InAppParams, inAppRoutes } from './routes';

type Name = keyof InAppParams;

/**
 * The screens that doctors open most often from each screen. Their code is loaded ahead, in this
 * order.
 */
const ways: { [From in Name]?: readonly (keyof typeof inAppRoutes)[] } = {
  TabBar: [
    'CareplanParticipatingDetail',
    'AppointmentScreen',
    'TelemedicineDetailScreen',
    'DisciplinaryDetailScreen',
    'TopicDetails',
    'CircleDetail',
    'RoomBedScreen',
    'EMRDetail',
    'MarketDetail',
    // Whoever passes his device on signs out there, also without a network.
    'AccountScreen',
    // Some browsers open another site's tab only right after a press: there is no time to load these.
    'WebViewer',
    'WebViewScreen',
  ],
  CareplanParticipatingDetail: [
    'VitalSigns',
    'Symptoms',
    'Medicine',
    'TestReport',
    'Pacs',
    'DoctorAdvice',
    'AppointmentCreate',
  ],
  VitalSigns: ['VitalSignDetail'],
  DisciplinaryDetailScreen: ['DisciplinaryDiseaseList', 'BeforeDisciplinaryScreen'],
  DisciplinaryDiseaseList: ['DisciplinaryDiseaseDetail'],
  TelemedicineDetailScreen: ['MeetingCall'],
  ConferenceDetail: ['oneHundredMs'],
  ConferenceScheduleDetail: ['oneHundredMs'],
  CircleDetail: ['CircleTopicList', 'oneHundredMs'],
  CircleTopicList: ['CircleTopicDetail', 'CreateEditCircleTopic'],
  RoomBedScreen: ['ReservationDetail', 'BedDetail', 'SearchPatient'],
  EMRDetail: ['TabTreatment', 'TabCLS', 'TabImageAnalyst'],
  MarketDetail: ['SearchDetail', 'ProductDetail', 'MarketCart'],
};

const NONE = [] as const;

const nextScreens = new Map(
  Object.entries(ways).map(([from, names]) => [from, names.map((name) => inAppRoutes[name])]),
);

/** Returns the same array each time, as `useLoadedAhead` needs it */
export const nextScreensFrom = (name: string) => nextScreens.get(name) ?? NONE;
