import { LANGUAGE } from '../i18n/languageCodes';
import { settings } from './settings';

export const URL_API_TAMU02_PROD = settings.production.awsURL;
export const URL_API_TAMU02_DEV = settings.development.awsURL;

export const API = {
  imageUrl: 'storage/',
  PostDevice: 'api/auth/devices',
} as const;

export const Constant = {
  CALLKEEP_OPTION: {
    ios: { appName: 'ZEVA Pro', supportsVideo: false },
    android: {
      alertTitle: '',
      alertDescription:
        'ZEVA cần bạn cấp quyền để thực hiện cuộc gọi. Nếu bạn không cấp quyền, bạn không thể thực hiện cuộc gọi đi từ ZEVA.',
      cancelButton: 'Từ chối',
      okButton: 'Kiểm tra lại quyền',
      additionalPermissions: [] as string[],
      foregroundService: {
        channelId: 'com.zeva.doctor',
        channelName: 'ZEVA Pro Service',
        notificationTitle: 'ZEVA Pro Service123',
      },
    },
  },
  TWILIOCHAT_CONNECTION: {
    CONNECTING: 'TWILIOCHAT_CONNECTION_CONNECTING',
    CONNECTED: 'TWILIOCHAT_CONNECTION_CONNECTED',
    DISCONNECTING: 'TWILIOCHAT_CONNECTION_DISCONNECTING',
    DISCONNECTED: 'TWILIOCHAT_CONNECTION_DISCONNECTED',
    DENIED: 'TWILIOCHAT_CONNECTION_DENIED',
  },
  CHAT_CONVERSATION: { PAGE_SIZE: 15 },
  LANGUAGE,
  /** Repeat units in the words of the back end. */
  CALENDAR: { DAY: 'ngày', WEEK: 'tuần', MONTH: 'tháng', YEAR: 'năm' },
  AUTH_STACK: 'AUTH_STACK',
  VIDEO_CONFERENCE_ROOM: 'VIDEO_CONFERENCE_ROOM',
  UPTODATE_RECENTSEARCH: 'UPTODATE_RECENTSEARCH',
  MARKETPLACE_RECENTSEARCH: 'MARKETPLACE_RECENTSEARCH',
  MARKETPLACE_CART: 'MARKETPLACE_CART',
  CHOSEN_CONSULTING_ROOMS: 'selectedItemsCR',
  FILTER_STORAGE: { DATE: 'DATE', STATUES: 'STATUES', LOCATIONS: 'LOCATIONS' },
  RESERVATION_STATUS: {
    RECEIVED: 2,
    CANCEL: 3,
    DISCHARGED: 4,
    NOTE: 5,
    SWITCH_BED: 6,
    NEXT_BED: 7,
  },
  CHAT_SERVICE_PROJECT_KEY: settings.production.chatProjectKey,
  CHAT_SERVICE_PROJECT_KEY_DEV: settings.development.chatProjectKey,
  /**
   * Raise it when the stored state of earlier versions can no longer be read: doctors then have to
   * sign in again.
   */
  DATA_VERSION: 1,
  URL_API_TAMU02_PROD,
  URL_API_TAMU02_DEV,
} as const;
