import { combineReducers } from '@reduxjs/toolkit';
import type { EThree } from '../platform/encryption/EThree';
import type { EthreeGroupState } from '../platform/encryption/records';
import { Constant } from '../utils/Constant';
import { settings } from '../utils/settings';
import { contractOnlySlices } from './contractOnly';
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
import { slice } from './slice';

const ENCRYPTION_TOKEN_LIFE = 50 * 60_000;

const { production } = settings;

const APIReducer = slice(
  {
    baseURL: production.baseURL,
    echoURL: production.echoURL,
    AMPKey: production.AMPKey,
    awsURL: production.awsURL,
  },
  {
    SET_BASE_URL: (_, { param }) => ({ baseURL: param }),
    SET_ECHO_URL: (_, { param }) => ({ echoURL: param }),
    SET_AMP_KEY: (_, { param }) => ({ AMPKey: param }),
    SET_AWS_URL: (_, { param }) => ({ awsURL: param }),
  },
);

const authStackReducer = slice(
  {
    auth_stack: null as Session | null,
    aws_token: null as SecondBackEndTokens | null,
    language: Constant.LANGUAGE.VN as string,
    ecom_supplier: null as Supplier | null,
    conferenceListId: [] as number[],
    ethreeToken: null as string | null,
    exp: null as number | null,
    sendBirdToken: null as SendbirdToken['sendBirdToken'] | null,
    sendBirdTokenExpiresAt: null as SendbirdToken['sendBirdTokenExpiresAt'] | null,
  },
  {
    AUTH_STACK: (_, { param }) => ({ auth_stack: param }),
    AWS_TOKEN: (_, { param }) => ({ aws_token: param }),
    SET_LANGUAGE: (_, { param }) => ({ language: param }),
    ECOM_SUPPLIER: (_, { param }) => ({ ecom_supplier: param }),
    SET_CONFERENCE_LIST_ID: (_, { param }) => ({ conferenceListId: param }),
    SET_ETHREE_TOKEN: (_, { param }) =>
      param
        ? { ethreeToken: param, exp: Date.now() + ENCRYPTION_TOKEN_LIFE }
        : { ethreeToken: null, exp: null },
    SET_SENDBIRD_TOKEN: (_, { param }) => ({
      sendBirdToken: param?.sendBirdToken || null,
      sendBirdTokenExpiresAt: param?.sendBirdTokenExpiresAt || null,
    }),
  },
);

const WorkspaceReducer = slice(
  {
    wsID: null as number | null,
    firstLoading: 0 as number | undefined,
    ehc_config: false,
    org_id: null as number | null,
  },
  {
    SET_WSID_URL: (_, { param }) => ({ wsID: param }),
    SET_FIRST_LOADING: (_, { param }) => ({ firstLoading: param }),
    RESET_FIRST_LOADING: () => ({ firstLoading: 0 }),
    SET_WORKSPACE_CONFIG: (_, { param }) => ({ ehc_config: param }),
    SET_WORKSPACE_ORGID: (_, { param }) => ({ org_id: param }),
  },
);

const FCMTokenReducer = slice(
  { fcm_token: null as string | null },
  { FCM_TOKEN: (_, { param }) => ({ fcm_token: param }) },
);

const chatReducer = slice(
  {
    listChat: {} as ChatList,
    statusConnectChat: null as string | null | undefined,
    tokenTwilio: '',
  },
  {
    UPDATE_LIST_CHAT: (state, { payload }) => ({ listChat: { ...state.listChat, ...payload } }),
    UPDATE_CHAT_STATUS_CONNECT: (_, { payload }) => ({ statusConnectChat: payload?.status }),
    UPDATE_TOKEN_TWILIO: (_, { payload }) => ({ tokenTwilio: payload.tokenTwilio }),
  },
);

const voiceReducer = slice(
  { voiceInfo: { callerName: '', status: '', visible: false } as VoiceInfo },
  {
    UPDATE_DATA_VOICE_CALL: (state, { payload }) => ({
      voiceInfo: { ...state.voiceInfo, ...payload },
    }),
  },
);

const meetReducer = slice(
  { meetInfo: { visible: false } as MeetInfo },
  { UPDATE_DATA_MEET: (state, { payload }) => ({ meetInfo: { ...state.meetInfo, ...payload } }) },
);

const DoctorInfoReducer = slice(
  { doctorInfo: {} as DoctorInfo },
  {
    DOCTOR_INFO: (_, { param }) => ({ doctorInfo: param }),
    CLEAR_DOCTOR_INFO: () => ({ doctorInfo: {} }),
  },
);

const EThreeReducer = slice(
  {
    ethree: undefined as EThree | undefined,
    loading: false,
    currentGroup: {} as EthreeGroupState,
  },
  {
    SET_ETHREE: (_, { param }) => ({ ethree: param ?? undefined, loading: param === undefined }),
    SET_ETHREE_CURRENT_GROUP: (_, { param }) => ({ currentGroup: param }),
  },
);

const SettingReducer = slice(
  { loading: false, resetHeaderCustom: false },
  {
    SET_LOADING: (_, { param }) => ({ loading: param }),
    RESET_HEADER_CUSTOM: (state) => ({ resetHeaderCustom: !state.resetHeaderCustom }),
  },
);

export const rootReducer = combineReducers({
  ...contractOnlySlices,
  APIReducer,
  authStackReducer,
  WorkspaceReducer,
  FCMTokenReducer,
  chatReducer,
  voiceReducer,
  meetReducer,
  DoctorInfoReducer,
  EThreeReducer,
  SettingReducer,
});

export type RootState = ReturnType<typeof rootReducer>;
