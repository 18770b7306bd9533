import { createStore } from 'zustand/vanilla';
import { avatarUrl } from '../../utils/avatarUrl';
import { Constant } from '../../utils/Constant';
import { logFailure } from '../../utils/logFailure';
import { pushClient } from '../push/pushClient';
import type { ChatClient } from './ChatClient';
import { chatHost } from './chatHost';
import { isUsable, rememberedLogin, rememberLogin } from './chatLogin';
import { getChatClient } from './getChatClient';
import type { ChatDoctor, ChatLoginConfig } from './records';

const ANSWER_TIME = 6000;

/** The chat service's name for how its pushes go out */
const PUSH_PROVIDER = 'zeva-notification';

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

/** For the steps of a sign-in: they stop if a sign-out or another sign-in has come meanwhile. */
const ifCurrentFor =
  (mine: number) =>
  async <Value>(step: Promise<Value>) => {
    const value = await step;
    if (mine !== lastSignIn) throw new Error('Given up for a later sign-in or sign-out');
    return value;
  };
type IfCurrent = ReturnType<typeof ifCurrentFor>;

const startSignIn = () => {
  lastSignIn += 1;
  return ifCurrentFor(lastSignIn);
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

/**
 * The client is shown to the screens only with its store, so that nothing is written that can't be
 * kept.
 */
const openClient = async (ifCurrent: IfCurrent) => {
  const [opened] = await ifCurrent(
    Promise.all([
      getChatClient(projectKey(), { timeout: ANSWER_TIME }),
      chatHost.loadStore().catch(() => {}),
    ]),
  );
  client = opened;
  return client;
};

/** A doctor who was signed in here before can read his stored chats without a connection. */
const recognise = async ({ userID }: ChatDoctor, ifCurrent: IfCurrent) => {
  const login = await ifCurrent(rememberedLogin());
  if (login?.userId !== String(userID)) return undefined;
  const chatClient = await openClient(ifCurrent);
  chatClient.configure({ keepUserOnConnectFailure: true });
  chatClient.signIn(userOf(login), login.userToken);
  state.setState({ chatClient });
  return login;
};

const logIn = async (login: ChatLoginConfig, ifCurrent: IfCurrent) => {
  const client = await openClient(ifCurrent);
  if (chatHost.isDevelopment()) state.setState({ chatClient: client });

  const { userId, userToken } = login;
  const { me } = await ifCurrent(client.connect(userOf(login), userToken));
  state.setState({ unreadCount: me.total_unread_count });
  // The token may have been renewed while connecting. Without room to remember it he is connected, too.
  const isRemembered = rememberLogin({ ...login, userToken: client.rest.token });
  await ifCurrent(isRemembered.catch((failure) => logFailure('Chat login', failure)));
  const pushToken = await ifCurrent(pushClient.getToken());
  await ifCurrent(client.registerDevice(pushToken, 'firebase', userId, PUSH_PROVIDER));
  state.setState({ chatClient: client });
};

const logInSession = async (doctor: ChatDoctor, ifCurrent: IfCurrent) => {
  const remembered = await recognise(doctor, ifCurrent);
  const isGood = remembered && isUsable(remembered, doctor);
  await logIn(isGood ? remembered : await ifCurrent(newLogin(doctor)), ifCurrent);
};

/** Signs the doctor in to the chat and out again, for screens and for code outside of them. */
export const chatConnection = {
  ...state,

  loginUser: (login: ChatLoginConfig) => logIn(login, startSignIn()),

  /**
   * Opens the stored chats at the start of the app, without a network if necessary. `switchUser`
   * makes the connection.
   */
  async openStored(doctor: ChatDoctor) {
    await recognise(doctor, ifCurrentFor(lastSignIn)).catch(() => {});
  },

  /**
   * Connects the doctor. Never rejects: resolves with whether it has worked. Call it again when the
   * network is back.
   */
  async switchUser(doctor: ChatDoctor) {
    state.setState({ isConnecting: true });
    const isSignedIn = await logInSession(doctor, startSignIn()).then(
      () => true,
      (failure: Error) => {
        logFailure('Chat sign-in', failure);
        return false;
      },
    );
    state.setState({ isConnecting: false });
    return isSignedIn;
  },

  /** The phone is known by another token from now on. */
  async renewPushes(pushToken: string) {
    const { chatClient } = state.getState();
    const userId = chatClient?.user?.id;
    if (userId) await chatClient.registerDevice(pushToken, 'firebase', userId, PUSH_PROVIDER);
  },

  async logout() {
    lastSignIn += 1;
    state.setState({ chatClient: null, unreadCount: undefined });
    client?.disconnect();
    await rememberLogin();
  },
};
