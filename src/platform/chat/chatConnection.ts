import { createStore } from 'zustand/vanilla';
import { avatarUrl } from '../../utils/avatarUrl';
import { Constant } from '../../utils/Constant';
import { openedStore } from '../chatStore/openedStore';
import { pushClient } from '../push/pushClient';
import type { ChatClient } from './ChatClient';
import { chatHost } from './chatHost';
import { isUsable, rememberedLogin, rememberLogin } from './chatLogin';
import { getChatClient } from './getChatClient';
import type { ChatDoctor, ChatLoginConfig } from './records';

const ANSWER_TIME = 6000;

type State = {
  chatClient: ChatClient | null;
  isConnecting: boolean;
  /** As of the last connection; the client's events tell later changes. */
  unreadCount?: number;
};

const state = createStore<State>(() => ({ chatClient: null, isConnecting: true }));

/** The client in use, which the screens may not have yet. */
let client: ChatClient | undefined;
let lastSignIn = 0;

/** Lets a sign-in go on only while no sign-out and no other sign-in has come after it. */
const inTurnOf =
  (mine: number) =>
  async <Value>(step: Promise<Value>) => {
    const value = await step;
    if (mine !== lastSignIn) throw new Error('Given up for a later sign-in or sign-out');
    return value;
  };
type InTurn = ReturnType<typeof inTurnOf>;

const startSignIn = () => {
  lastSignIn += 1;
  return inTurnOf(lastSignIn);
};

const projectKey = () =>
  chatHost.isDevelopment()
    ? Constant.CHAT_SERVICE_PROJECT_KEY_DEV
    : Constant.CHAT_SERVICE_PROJECT_KEY;

const newLogin = async ({ userID, name, avatar }: ChatDoctor): Promise<ChatLoginConfig> => ({
  apiKey: projectKey(),
  userId: String(userID),
  userImage: avatar ? avatarUrl(avatar).uri : undefined,
  userName: name,
  userToken: await chatHost.fetchToken(),
});

const userOf = ({ userId, userImage, userName }: ChatLoginConfig) => ({
  id: userId,
  image: userImage,
  name: userName,
});

/** Nobody can write before the phone's store is there to keep it. */
const openClient = async (inTurn: InTurn) => {
  await inTurn(openedStore.load().catch(() => {}));
  client = await inTurn(getChatClient(projectKey(), { timeout: ANSWER_TIME }));
  return client;
};

/** Whoever was signed in here before reads what the phone has stored, connected or not. */
const recognise = async ({ userID }: ChatDoctor, inTurn: InTurn) => {
  const login = await inTurn(rememberedLogin());
  if (login?.userId !== String(userID)) return undefined;
  const chatClient = await openClient(inTurn);
  chatClient.configure({ keepUserOnConnectFailure: true });
  chatClient.signIn(userOf(login), login.userToken);
  state.setState({ chatClient });
  return login;
};

const logIn = async (login: ChatLoginConfig, inTurn: InTurn) => {
  const client = await openClient(inTurn);
  if (chatHost.isDevelopment()) state.setState({ chatClient: client });

  const { userId, userToken } = login;
  const { me } = await inTurn(client.connect(userOf(login), userToken));
  state.setState({ unreadCount: me.total_unread_count });
  // The service may have wanted another token than this one.
  await inTurn(rememberLogin({ ...login, userToken: client.rest.token }));
  const pushToken = await inTurn(pushClient.getToken());
  await inTurn(client.registerDevice(pushToken, 'firebase', userId, 'zeva-notification'));
  state.setState({ chatClient: client });
};

const logInSession = async (doctor: ChatDoctor, inTurn: InTurn) => {
  const remembered = await recognise(doctor, inTurn);
  const isGood = remembered && isUsable(remembered, doctor);
  await logIn(isGood ? remembered : await inTurn(newLogin(doctor)), inTurn);
};

/** Signs the doctor in to the chat and out again, for screens and for code outside of them. */
export const chatConnection = {
  ...state,

  loginUser: (login: ChatLoginConfig) => logIn(login, startSignIn()),

  /** At each start of the app, also without a network; the connection is `switchUser`'s business. */
  async openStored(doctor: ChatDoctor) {
    await recognise(doctor, inTurnOf(lastSignIn)).catch(() => {});
  },

  /** Never fails, but tells whether it has worked. Repeat it whenever the network is back. */
  async switchUser(doctor: ChatDoctor) {
    state.setState({ isConnecting: true });
    const isSignedIn = await logInSession(doctor, startSignIn()).then(
      () => true,
      (failure: Error) => {
        console.warn('Chat sign-in:', failure.message);
        return false;
      },
    );
    state.setState({ isConnecting: false });
    return isSignedIn;
  },

  async logout() {
    lastSignIn += 1;
    state.setState({ chatClient: null, unreadCount: undefined });
    client?.disconnect();
    await rememberLogin();
  },
};
