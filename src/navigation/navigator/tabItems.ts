/*
 * Describes how tabs look and what else happens when they are pressed, looked up by route name.
 * Pictures and texts are given as keys, so that a misspelt one fails in the type check. A route
 * without an entry gives undefined, which the type makes the reader handle.
 */
import type { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { AddEventAmplitude, logChatOpened } from '../../session/analyticsEvents';

type ImageKey = keyof typeof Images;

type TabItem = {
  type: string;
  icon: ImageKey;
  /**
   * Required also where a tab has one picture only: account and conference name the same key
   * twice.
   */
  iconActive: ImageKey;
  text: TextKey;
  onPress?: () => void;
};

/** The look of each tab by its route; the navigator decides which tabs there are. */
export const tabItems: Record<string, TabItem | undefined> = {
  WorkspaceStack: {
    type: 'workspace',
    icon: 'WORKSPACE',
    iconActive: 'WORKSPACE_ACTIVE',
    text: 'CustomTabbar.workspace',
  },
  MedicalReportStack: {
    type: 'emr',
    icon: 'EMR',
    iconActive: 'EMR_ACTIVE',
    text: 'CustomTabbar.medicalreport',
    // Wrapped in a function, so that the event is sent on the press and not when the module loads.
    onPress: () => AddEventAmplitude('Open EMR screen', 'Tabbar'),
  },
  ChatStack: {
    type: 'chat',
    icon: 'CHAT',
    iconActive: 'CHAT_ACTIVE',
    text: 'CustomTabbar.chat',
    onPress: logChatOpened,
  },
  CareplanHomeStack: {
    type: 'careplan',
    icon: 'CAREPLAN',
    iconActive: 'CAREPLAN_ACTIVE',
    text: 'CustomTabbar.careplan',
  },
  CircleStack: {
    type: 'circle',
    icon: 'CIRCLE',
    iconActive: 'CIRCLE_ACTIVE',
    text: 'CustomTabbar.circle',
  },
  AccountScreen: {
    type: 'account',
    icon: 'ACCOUNT_TAB',
    iconActive: 'ACCOUNT_TAB',
    text: 'CustomTabbar.account',
  },
  ConferenceStack: {
    type: 'conference',
    icon: 'CONFERENCE_TAB',
    iconActive: 'CONFERENCE_TAB',
    text: 'CustomTabbar.conference',
  },
};
