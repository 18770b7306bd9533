/*
 * Describes how each tab looks and what is logged when it is pressed. Pictures and labels are held
 * as keys, to be looked up by whoever draws the tab. The table is typed by route name, so a new
 * name in TabParams doesn't compile until it has an entry here.
 */
import type { Images } from '../Image/Images';
import type { TextKey } from '../i18n/textKey';
import type { TabParams } from '../navigation/navigationService';
import { AddEventAmplitude, logChatOpened } from '../session/analyticsEvents';

/**
 * AccountScreen is added by hand because it is also a route that opens above the tabs.
 */
export type TabName = keyof TabParams | 'AccountScreen';

type ImageKey = keyof typeof Images;

type TabItem = {
  icon: ImageKey;
  iconActive: ImageKey;
  text: TextKey;
  /**
   * Only true is allowed, so other tabs leave the key out.
   */
  isNew?: true;
  onPress?: () => void;
};

/** The look of each tab by its route; the navigator decides which tabs there are. */
export const tabItems: Record<TabName, TabItem> = {
  WorkspaceStack: {
    icon: 'WORKSPACE',
    iconActive: 'WORKSPACE_ACTIVE',
    text: 'CustomTabbar.workspace',
  },
  MedicalReportStack: {
    icon: 'EMR',
    iconActive: 'EMR_ACTIVE',
    text: 'CustomTabbar.medicalreport',
    // Wrapped in a function so that the event is logged at the press, not when the table is built.
    onPress: () => AddEventAmplitude('Open EMR screen', 'Tabbar'),
  },
  ChatStack: {
    icon: 'CHAT',
    iconActive: 'CHAT_ACTIVE',
    text: 'CustomTabbar.chat',
    onPress: logChatOpened,
  },
  CareplanHomeStack: {
    icon: 'CAREPLAN',
    iconActive: 'CAREPLAN_ACTIVE',
    text: 'CustomTabbar.careplan',
  },
  CircleStack: {
    icon: 'CIRCLE',
    iconActive: 'CIRCLE_ACTIVE',
    text: 'CustomTabbar.circle',
  },
  AccountScreen: {
    icon: 'ACCOUNT_TAB',
    iconActive: 'ACCOUNT_TAB',
    text: 'CustomTabbar.account',
  },
  ConferenceStack: {
    icon: 'CONFERENCE_TAB',
    iconActive: 'CONFERENCE_TAB',
    text: 'CustomTabbar.conference',
    isNew: true,
  },
};
