import assert from 'node:assert/strict';
import type {
  CarePlanAdvice,
  CareplanHistoryEntry,
  PersonDisease,
} from '../src/api/records/carePlans.ts';
import type { CoreTopic } from '../src/api/records/topics.ts';
import type { InAppParams } from '../src/navigator/routes.ts';
import type { DeveloperParams } from '../src/Screen/Chat/developer/routes.ts';

/** What the back end has for a doctor: a record, or the first of a list */
type Ask = <Found>(path: string) => Promise<Found>;

const signInToServer = async (address: string): Promise<Ask> => {
  const reply = await fetch(`${address}/api/auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ username: 'doctor@zeva.test', password: 'zeva-sandbox' }),
  });
  const { data } = await reply.json();
  const headers = { Authorization: `Bearer ${data.access_token}` };
  return async (path) => {
    const answer = await fetch(`${address}/${path}`, { headers });
    assert.ok(answer.ok, `${path} is answered`);
    const body = await answer.json();
    let found = body.data ?? body;
    if (Array.isArray(found?.data)) found = found.data;
    return Array.isArray(found) ? found[0] : found;
  };
};

const chosen = () => {};

/**
 * What each screen is opened with in the sample data. A new route can't be forgotten: its name is
 * missing here then.
 */
export const routeParams = async (
  address: string,
): Promise<Omit<InAppParams, keyof DeveloperParams>> => {
  const ask = await signInToServer(address);
  const plan = { person_diseases_id: 7001, person_id: 20001 };
  const careplan = await ask<Required<PersonDisease>>('api/doctor/person-diseases/7001');
  const past = await ask<CareplanHistoryEntry>('api/doctor/person-diseases/7001/histories');
  const advice = await ask<CarePlanAdvice>('api/doctor/person-diseases/7001/advice');
  const circle = await ask<never>('api/go/circle/doctor/8501');
  const topic = await ask<CoreTopic>('api/go/core/topic/8001');
  const session = await ask<{ id: number }>(
    'api/go/conference/conference_session?conference_id=31',
  );
  const emr = { id: 11001 };
  const logo = `${address}/storage/logos/minh-tam.png`;
  const paper = `${address}/storage/conferences/muc-tieu-hba1c.pdf`;
  const day = '2026-12-24';
  return {
    TabBar: undefined,

    AccountScreen: undefined,
    AccountDetail: undefined,
    ChangePassword: undefined,

    NotificationTypeScreen: undefined,
    NotificationScreen: { type: 'health_records', from: 'AccountScreen' },
    NotificationDetail: { item: { title: 'ZEVA', message: 'Có bản mới' } },

    WebViewScreen: { url: 'https://zeva.test/terms' },
    PDFViewer: { url: paper },
    SubDocumentScreen: { title: 'Tài liệu', id: 0, personDiseaseId: 7001 },
    ImageViewer: { url: logo },
    WebViewer: { url: 'https://zeva.test/a' },
    PacsViewer: { url: 'https://zeva.test/pacs' },
    PDFScreen: { url: paper },

    GroupDoctor: undefined,
    WorkspaceListingScreen: undefined,
    WorkspaceMemberList: { id: 301 },
    WorkspaceMemberDetail: { doctor_id: 502 },
    WorkspaceAttendScreen: undefined,
    WorkspaceChatMember: { channelId: 'noi-tiet' },
    SetupWorkingTimeSlot: undefined,
    ExploreCircleList: undefined,
    ExploreMemberOfCircle: { circle_id: 8501, circle_name: 'Nội tiết' },
    ExploreOrganizationList: undefined,
    ExploreMemberOfOrganization: { OID: 201, title: 'Minh Tâm' },
    ExploreWorkspaceList: undefined,
    ExploreMemberOfWorkspace: { WorkspaceItem: await ask('api/doctor/v2/clinics') },
    ExploreZeva: undefined,

    AppointmentScreen: undefined,
    TelemedicineDetailScreen: { id: 6001 },
    AppointmentEditScreen: { id: 6001 },
    InvoiceScreen: { id: 6501, token: 'hd-6501' },
    AppointmentCreate: { person_diseases_id: 7001, person: careplan.person },
    MeetingCall: { id: 6001 },
    CallScreen2: undefined,
    MainScreen2: {
      roomDetail: { room_name: 'visit-6001' },
      patientDetail: { name: 'Nguyễn Thị Hoa', phone: '0901234567', address: '' },
      isAudioEnabled: true,
      isVideoEnabled: true,
    },

    PatientAddScreen: undefined,
    PatientDetailScreen: { user_id: 20001 },
    SurveyAnswerScreen: { id: 1, user_id: 3001 },
    CareplanListNewFromChat: { person_id: 20001 },
    CareplanNewDetail: { person_diseases_id: 7001 },
    CareplanParticipatingDetail: plan,
    CareplanCreateStep2: { formDataStep1: { patient: careplan.person } },
    CareplanCreateStep1: undefined,
    SelectDoctor: { onSet: chosen },
    SelectMultiDoctor: { onSet: chosen },
    SelectPatient: { onSet: chosen },
    CarePlanEdit: { careplan, isMain: true },
    CareplanHistory: plan,
    DoctorAdvice: plan,
    DoctorAdviceDetail: { data: advice },
    AddDoctorAdvice: { id: 7001, refetch: chosen },
    CareplanHistoryDetail: { careplan: past },
    CareplanPending: undefined,
    BaseDocument: plan,
    SelectDiseasesTemplates: { onSet: chosen },
    SelectDiseasesCode: { onSet: chosen },
    CreateDoctorAdvice: { id: 7001, fetchData: chosen },
    SnapScanQR: undefined,

    Medicine: plan,
    MedicineList: plan,
    MedicineDocument: plan,
    TestInformation: { careplan },
    TestList: { careplan },
    TestDocument: { careplan },
    TestDetail: { ...plan, person_test_result_id: 7601, title: 'HbA1c' },
    SettingParameter: plan,
    VitalSigns: plan,
    VitalSignDetail: { bigItem: await ask('api/doctor/person-stats/20001/get') },
    AddListVitalSigns: undefined,
    SettingVitalSigns: plan,
    Pacs: plan,
    Symptoms: plan,
    AddSymptom: plan,
    SettingSymptoms: plan,
    TestReport: plan,
    TestReportDetail: { ...plan, person_test_result_id: 7601, title: 'HbA1c' },
    TestReportDocument: { documentName: 'HbA1c', data: [] },
    HealthIndexReport: {
      ...plan,
      startDate: day,
      endDate: day,
      type: 'BLOOD_SUGAR',
      title: 'Đường huyết',
      unit: 'mmol/L',
      healthProfileArray: [],
    },
    SymptomUpdate: plan,

    ListTopic: undefined,
    TopicCreate: undefined,
    TopicDetail: { topic_id: 8001 },
    TopicDetails: { topicItem: { id: 8001 } },
    CreateTopic: undefined,
    TopicHistory: { topicItem: { ...topic, isMine: false, thisIsTheTopic: true } },
    CreateTopicChoosePatient: { onSet: chosen },
    CreateTopicChooseCarePlan: { onSet: chosen },
    TopicMedia: { TopicId: 8001 },
    PatientTopic: { name: 'Nguyễn Thị Hoa', person_id: 20001 },
    NewTopic: { name: 'Nguyễn Thị Hoa', person_id: 20001 },

    SendBirdChat: undefined,
    ChatScreen: undefined,
    ChannelScreen: { channelId: 'noi-tiet' },
    NewDirectMessagingScreen: undefined,
    NewGroupChannelAddMemberScreen: undefined,
    NewGroupChannelAssignNameScreen: undefined,
    TwilioChatRoom: { channelId: 'CH1', channelName: 'Nội tiết thực hành' },
    OneOnOneChannelDetailScreen: { channelId: 'noi-tiet' },
    GroupChannelDetailsScreen: { channelId: 'noi-tiet' },
    ChannelImagesScreen: { channelId: 'hinh-anh' },
    ChannelFilesScreen: { channelId: 'noi-tiet' },
    ChannelPinnedMessagesScreen: { channelId: 'noi-tiet' },
    SharedGroupsScreen: { userId: '502' },
    ThreadScreen: {
      channelId: 'noi-tiet',
      thread: { id: 'none', type: 'regular', created_at: new Date().toISOString() },
    },

    oneHundredMs: { room_id: 'conference-8601' },
    ConferenceScheduleDetail: { schedule_id: session.id },
    ConferenceList: { conferenceId: 31 },
    ConferenceDetail: { circle_id: 8601, isMember: true },
    ConferenceMembers: { conferenceId: 31 },
    CircleVideoConference: undefined,
    ScanQRConference: { conferenceID: 31 },
    VideoFullScreen: { media: { uri: `${address}/storage/circle-qa/echo.webm` } },
    QRCodeScreen: undefined,
    QRCodeScannerScreen: undefined,
    WelcomeScreen: undefined,

    MdtListScreen: undefined,
    CheckinListingScreen: undefined,
    DisciplinaryScreen: undefined,
    DisciplinaryDetailScreen: { item: { id: 9001 }, is_meeting: false },
    BeforeDisciplinaryScreen: { item: { id: 9001 } },
    DisciplinaryDiseaseList: { mdt_room_id: 9001 },
    DisciplinaryDiseaseDetail: {
      disease: await ask('api/doctor/mdt-room-diseases?mdt_room_id=9001'),
    },
    DisciplinaryRoomDetail: { item: { id: 9001 } },
    DisciplinaryDocument: { is_meeting: true, meeting_id: 9501 },
    TwilioWebRTC: undefined,
    BeforeMeetRoom: { item: { id: 9501 }, is_meeting: true },

    AddCircle: undefined,
    EditCircle: { circle_detail: circle },
    CircleInvitation: undefined,
    CircleWaiting: undefined,
    CircleDetail: { circle_id: 8501, isMember: true },
    AddMemberToCircle: { circle_id: 8501 },
    AddPatientToCircle: { circle_id: 8501 },
    CircleDocument: { circle_id: 8506 },
    AddCircleQRScan: { setCircleCode: chosen },
    CircleChatMigration: { CircleDetails: circle },
    LiveStreamViewer: { circle_id: 8501 },
    LiveStreamSchedule: { circle_id: 8501 },
    ScheduleDetail: { schedule_id: 32101, circle_id: 8501 },
    CreateSchedule: { circle_id: 8501 },

    CircleTopicList: { circle_id: 8501 },
    CircleTopicDetail: { id: 31001 },
    CreateEditCircleTopic: { circle_id: 8501 },
    CircleTopicFilter: {
      circle_id: 8501,
      filterValue: { users: [], tags: [] },
      onSubmitFilter: chosen,
    },

    HealthRecords: plan,
    DetailHealthRecord: {
      item: { ...plan, item: await ask('api/go/health_profiles/health_records?person_id=20001') },
    },
    DoctorViewHealthRecords: undefined,
    EMRDetail: emr,
    ListEMRDocument: emr,
    TabCLS: emr,
    TabImageAnalyst: emr,
    TabTreatment: emr,
    EditTreatment: {
      ...emr,
      data: await ask('api/go/medical_record/treatment/13001'),
    },
    ViewHTML: { data: '<p>HbA1c 7,2 %</p>' },

    RoomBedScreen: undefined,
    ReservationDetail: { reservationId: 18019 },
    BedDetail: { bedInfo: await ask('api/go/beds/statistics?workspace_id=301') },
    SearchPatient: undefined,
    AssignBed: { patient: await ask('api/go/doctor/persons/ws?ws_id=301') },
    RoomBedScanQR: { setQRCode: chosen },

    VoucherList: undefined,
    ScanQRVoucher: undefined,
    MarketDetail: undefined,
    ProductDetail: { slug: 'que-thu-thai-71' },
    SearchDetail: { keyword: 'que thử' },
    SearchProduct: { keyword: 'que thử' },
    MarketCart: undefined,
    Payment: undefined,
    SelectAddress: { setSelectedItem: chosen },
    ListOrder: undefined,
    OderDetail: { orderId: 6001, orderCode: 'DH6001' },
    MarketAccount: undefined,
    MarketAddress: undefined,
    CreateAddress: undefined,
    EditAddress: { addressId: 6501 },
    MarketCredit: undefined,

    UpToDate: undefined,
    UTDSearchResult: { searchKeyword: 'tăng huyết áp' },
    UTDDetail: { slug: 'tang-huyet-ap' },
    UTDDetailCitation: { slug: 'tang-huyet-ap', citation_range: '1' },
    UTDDetailGrade: { gradeId: '1A' },
    UTDDetailGraphic: { listId: ['1'] },
  };
};
