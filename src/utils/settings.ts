import { defaultServer } from './serverAddress';

/** The addresses and keys of one set of servers. */
export type ServerSet = {
  baseURL: string;
  echoURL: string;
  awsURL: string;
  webURL: string;
  conversationURL: string;
  AMPKey: string;
  chatProjectKey: string;
  /** Kept in its old form for stored states; nothing reads the credentials, so none are shipped. */
  CCconfig: [{ appId: number; authKey: string; authSecret: string }, { debug: { mode: 0 } }];
};

const noCallService: ServerSet['CCconfig'] = [
  { appId: 0, authKey: '', authSecret: '' },
  { debug: { mode: 0 } },
];

const knownServer = process.env.EXPO_PUBLIC_SERVER || defaultServer();
const server = knownServer ?? 'http://localhost:4000';

/** Parts of the app tell the development servers by the "dev" in their REST root. */
const production: ServerSet = {
  baseURL: process.env.EXPO_PUBLIC_API_ROOT || `${server}/`,
  echoURL: process.env.EXPO_PUBLIC_SOCKET_ROOT || server,
  awsURL: process.env.EXPO_PUBLIC_SECOND_ROOT || `${server}/second`,
  webURL: process.env.EXPO_PUBLIC_WEB_ROOT || `${server}/web/`,
  conversationURL: process.env.EXPO_PUBLIC_CONVERSATION_ROOT || `${server}/`,
  AMPKey: process.env.EXPO_PUBLIC_ANALYTICS_KEY || '0'.repeat(32),
  chatProjectKey: process.env.EXPO_PUBLIC_CHAT_KEY || 'zevasandbox1',
  CCconfig: noCallService,
};

const development: ServerSet = {
  baseURL: process.env.EXPO_PUBLIC_DEV_API_ROOT || `${server}/dev/`,
  echoURL: process.env.EXPO_PUBLIC_DEV_SOCKET_ROOT || server,
  awsURL: process.env.EXPO_PUBLIC_DEV_SECOND_ROOT || `${server}/second`,
  webURL: process.env.EXPO_PUBLIC_DEV_WEB_ROOT || `${server}/web/`,
  conversationURL: process.env.EXPO_PUBLIC_DEV_CONVERSATION_ROOT || `${server}/dev/`,
  AMPKey: process.env.EXPO_PUBLIC_DEV_ANALYTICS_KEY || 'd'.repeat(32),
  chatProjectKey: process.env.EXPO_PUBLIC_DEV_CHAT_KEY || 'zevasandbox2',
  CCconfig: noCallService,
};

export const settings = {
  /** Not so in a release build for phones that names none */
  hasServer: !!(knownServer || process.env.EXPO_PUBLIC_API_ROOT),
  production,
  development,
  /** Takes the events that `$amp` logs */
  analyticsURL:
    process.env.EXPO_PUBLIC_ANALYTICS_URL || `${production.echoURL}/api/analytics/events`,
  /** The web chat that two partner hospitals run: its pages, and the service that has its users */
  hospitalChat: {
    pagesRoot: process.env.EXPO_PUBLIC_WEB_CHAT_ROOT || `${production.echoURL}/web/chat`,
    serviceRoot:
      process.env.EXPO_PUBLIC_HOSPITAL_CHAT_ROOT || `${production.echoURL}/api/hospital-chat`,
    /** The service's own. Without one, a gateway before it gets the doctor's token. */
    serviceKey: process.env.EXPO_PUBLIC_HOSPITAL_CHAT_KEY,
  },
  hotline: process.env.EXPO_PUBLIC_HOTLINE || '19000000',
  /** Asks for links to the files of circles and conferences. */
  downloadKey: process.env.EXPO_PUBLIC_DOWNLOAD_KEY || '0'.repeat(32),
  /** The object store that takes the circles' files, and who gives phones the keys for it */
  objectStore: {
    region: 'ap-southeast-1',
    root: process.env.EXPO_PUBLIC_OBJECT_STORE_ROOT || `${server}/storage/buckets`,
    bucket: process.env.EXPO_PUBLIC_CIRCLE_BUCKET || 'zeva-resource',
    identityRoot: process.env.EXPO_PUBLIC_IDENTITY_ROOT || `${server}/storage/identity`,
    identityPoolId:
      process.env.EXPO_PUBLIC_IDENTITY_POOL ||
      'ap-southeast-1:00000000-0000-4000-8000-000000000000',
    /** The name under which the pool takes the doctors' tokens, if it asks for any */
    identityProvider: process.env.EXPO_PUBLIC_IDENTITY_PROVIDER,
  },
  /**
   * Hosts of uploaded files beside the servers above, parted by blanks: they make small copies of chat
   * photos, and their pages don't pass for the platform's own
   */
  fileRoots: process.env.EXPO_PUBLIC_FILE_ROOTS?.split(' ').filter(Boolean) ?? [],
  /** Opens the doctors' key backups, the same on every phone. Without it there is no encrypted chat. */
  BACKUP_PRIVATE_KEY: process.env.EXPO_PUBLIC_BACKUP_PRIVATE_KEY ?? '',
  /** Orders are paid on pages of this address only. */
  paymentOrigin: process.env.EXPO_PUBLIC_PAYMENT_ORIGIN || server,
  /** The platform's public web site, where doctors keep imaging studies. */
  siteURL: process.env.EXPO_PUBLIC_SITE_ROOT || `${server}/web/`,
  /** Has the pictures of the clinical reference. */
  referenceURL: process.env.EXPO_PUBLIC_REFERENCE_ROOT || `${server}/web/reference`,
  /** Where people without the app enter a meeting */
  meetingURL: process.env.EXPO_PUBLIC_MEETING_ROOT || `${server}/web`,
  devMeetingURL: process.env.EXPO_PUBLIC_DEV_MEETING_ROOT || `${server}/web`,
  /** Links to a conference's video room lead there; the one to this room stands in the field at first. */
  joinURL: process.env.EXPO_PUBLIC_JOIN_ROOT || server,
  sampleRoomCode: process.env.EXPO_PUBLIC_SAMPLE_ROOM || 'abc-def-ghi',
  termsURL: process.env.EXPO_PUBLIC_TERMS_URL || `${server}/web/#/dieu-khoan`,
  privacyURL: process.env.EXPO_PUBLIC_PRIVACY_URL || `${server}/web/#/chinh-sach`,
};
