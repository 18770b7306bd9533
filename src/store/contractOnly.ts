import { settings } from '../utils/settings';
import { slice } from './slice';

const { production } = settings;

const TabReducer = slice(
  { tab_stack: '', exspand: 0 },
  {
    TAB_STACK: (_, { param }) => ({ tab_stack: param }),
    IS_EXSPAND_VIEW: (_, { param }) => ({ exspand: param }),
  },
);

const WebUrlReducer = slice(
  { webURL: production.webURL },
  { SET_WEB_URL: (_, { param }) => ({ webURL: param }) },
);

const CCConfigReducer = slice(
  { CCconfig: production.CCconfig },
  { SET_CC_CONFIG: (_, { param }) => ({ CCconfig: param }) },
);

const IsOpenReducer = slice(
  { isOpen: false },
  { SET_IS_OPEN: (_, { param }) => ({ isOpen: param }) },
);

const ShowNewDebugReducer = slice(
  { showingNewDebug: false },
  { SHOW_NEW_DEBUG: (_, { param }) => ({ showingNewDebug: param }) },
);

const InfoReducer = slice(
  { dataInfo: {} as Record<string, unknown>, emrInfo: {} as Record<string, unknown> },
  {
    DATA_INFO: (_, { param }) => ({ dataInfo: param }),
    UPDATE_PATIENT_INFO: (_, { param }) => ({ emrInfo: param }),
  },
);

const ConversationReducer = slice(
  { conversationCache: [] as unknown },
  { CHAT_CONVERSATION: (_, { param }) => ({ conversationCache: JSON.parse(param) }) },
);

const ChatModeReducer = slice({ mode: 2 }, { CHAT_MODE: (_, { param }) => ({ mode: param }) });

/** For the contract alone: nothing in the app reads these slices. */
export const contractOnlySlices = {
  TabReducer,
  WebUrlReducer,
  CCConfigReducer,
  IsOpenReducer,
  ShowNewDebugReducer,
  InfoReducer,
  ConversationReducer,
  ChatModeReducer,
};
