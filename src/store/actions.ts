import type { EThree } from '../platform/encryption/EThree';
import type { EthreeGroupState } from '../platform/encryption/records';
import type { ServerSet } from '../utils/settings';
import { ActionTypes } from './ActionTypes';
import type {
  ChatList,
  DoctorInfo,
  MeetInfo,
  SecondBackEndTokens,
  SendbirdToken,
  Session,
  Supplier,
  VoiceInfo,
} from './records';
import { withoutCycles } from './withoutCycles';

// The session
export const setAuthStack = (param: Session | null) => ({ type: ActionTypes.AUTH_STACK, param });
export const setAwsToken = (param: SecondBackEndTokens | null) => ({
  type: ActionTypes.AWS_TOKEN,
  param,
});
export const setEcomSupplier = (param: Supplier | null) => ({
  type: ActionTypes.ECOM_SUPPLIER,
  param,
});
export const setConferenceListId = (param: number[]) => ({
  type: ActionTypes.SET_CONFERENCE_LIST_ID,
  param,
});
export const setSendBirdToken = (param?: SendbirdToken) => ({
  type: ActionTypes.SET_SENDBIRD_TOKEN,
  param,
});
export const getSendBirdToken = (callBack?: () => void) => ({
  type: ActionTypes.GET_SENDBIRD_TOKEN,
  callBack,
});
export const logoutApp = () => ({ type: ActionTypes.LOGOUT });
export const SetDoctorInfoReducer = (param: DoctorInfo) => ({
  type: ActionTypes.DOCTOR_INFO,
  param,
});
export const clearDoctorInfoReducer = () => ({ type: ActionTypes.CLEAR_DOCTOR_INFO });
export const setFCMToken = (param: string) => ({ type: ActionTypes.FCM_TOKEN, param });

// Servers and keys
export const SetBaseURLAction = (param: string) => ({ type: ActionTypes.SET_BASE_URL, param });
export const SetEchoAction = (param: string) => ({ type: ActionTypes.SET_ECHO_URL, param });
export const SetAMPKeyAction = (param: string) => ({ type: ActionTypes.SET_AMP_KEY, param });
export const SetAwsAction = (param: string) => ({ type: ActionTypes.SET_AWS_URL, param });
export const SetWebUrlAction = (param: string) => ({ type: ActionTypes.SET_WEB_URL, param });
export const SetCCConfigAction = (param: ServerSet['CCconfig']) => ({
  type: ActionTypes.SET_CC_CONFIG,
  param,
});

// The workspace
export const SetWorkspaceAction = (param: number | null) => ({
  type: ActionTypes.SET_WSID_URL,
  param,
});
export const setWorkspaceOrgId = (param: number | null) => ({
  type: ActionTypes.SET_WORKSPACE_ORGID,
  param,
});
export const setWorkspaceConfig = (param: boolean) => ({
  type: ActionTypes.SET_WORKSPACE_CONFIG,
  param,
});

// What is on the screen
export const setLoading = (param: boolean) => ({ type: ActionTypes.SET_LOADING, param });
export const setResetHeaderCustom = () => ({ type: ActionTypes.RESET_HEADER_CUSTOM });
export const setTabStack = (param: string) => ({ type: ActionTypes.TAB_STACK, param });

// Chat, calls and meetings
export const SetConversationCache = (value: unknown) => ({
  type: ActionTypes.CHAT_CONVERSATION,
  param: JSON.stringify(withoutCycles(value)),
});
export const setChatMode = (param: number) => ({ type: ActionTypes.CHAT_MODE, param });
export const getChatList = (payload: {
  onSuccess?: (list?: ChatList) => void;
  onError?: (failure: unknown) => void;
}) => ({ type: ActionTypes.GET_LIST_CHAT, payload });
export const updateChatList = (payload: ChatList) => ({
  type: ActionTypes.UPDATE_LIST_CHAT,
  payload,
});
export const updateChatStatusConnect = (payload?: { status?: string }) => ({
  type: ActionTypes.UPDATE_CHAT_STATUS_CONNECT,
  payload,
});
export const updateTokenTwilio = (payload: { tokenTwilio: string }) => ({
  type: ActionTypes.UPDATE_TOKEN_TWILIO,
  payload,
});
export const updateDataVoiceCall = (payload: Partial<VoiceInfo>) => ({
  type: ActionTypes.UPDATE_DATA_VOICE_CALL,
  payload,
});
export const updateDataMeet = (payload: Partial<MeetInfo>) => ({
  type: ActionTypes.UPDATE_DATA_MEET,
  payload,
});

// Encryption
/** Without a value the client is being started, with null there is none. */
export const setEthreeAction = (param?: EThree | null) => ({
  type: ActionTypes.SET_ETHREE,
  param,
});
export const setEthreeTokenAction = (param?: string | null) => ({
  type: ActionTypes.SET_ETHREE_TOKEN,
  param,
});
export const setEthreeCurrentGroupAction = (param: EthreeGroupState) => ({
  type: ActionTypes.SET_ETHREE_CURRENT_GROUP,
  param,
});
export const setEMRInfo = (param: Record<string, unknown>) => ({
  type: ActionTypes.UPDATE_PATIENT_INFO,
  param,
});

// For the contract alone: nothing in the app dispatches these
export const setLanguage = (param: string) => ({ type: ActionTypes.SET_LANGUAGE, param });
export const setFirstLoading = (param?: number) => ({
  type: ActionTypes.SET_FIRST_LOADING,
  param,
});
export const resetFirstLoading = () => ({ type: ActionTypes.RESET_FIRST_LOADING });
export const setExspandView = (param: number) => ({ type: ActionTypes.IS_EXSPAND_VIEW, param });
export const SetCurrentTab = (param: string) => ({ type: ActionTypes.SET_CURRENT_TAB, param });
export const setDataInfo = (param: Record<string, unknown>) => ({
  type: ActionTypes.DATA_INFO,
  param,
});
