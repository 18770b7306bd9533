/*
 * Starts, keeps and ends the one connection of the older chat, and reports its status, tokens and
 * new messages through olderChatHost. A start fetches a token, makes a client and, if the session
 * is still wanted, hands it to takeOver, which attaches the listeners. Two static fields guard the
 * steps that wait: startingFor tells a start whether it is still wanted, and chatClient tells a
 * listener or timer whether its client is still the current one. A sign-out clears both before it
 * waits for anything. The parse methods only reshape records and touch none of this state.
 */
import { Constant } from '../../utils/Constant';
import { isIOS } from '../../utils/platform';
import { tameText } from '../../utils/tameText';
import { FileLogger } from '../logFile/FileLogger';
import type { Conversation } from './Conversation';
import type { ConversationsClient } from './ConversationsClient';
import { createConversationsClient } from './createConversationsClient';
import { isAuthor } from './isAuthor';
import { olderChatHost } from './olderChatHost';
import type {
  ConnectionState,
  ConversationDoctor,
  ConversationMessage,
  TwilioChatMessage,
} from './records';

const UNREAD_DELAY = 1500;

/** Before another try to renew the token, without which the line stays closed */
const RENEWAL_PAUSE = 30_000;

const { TWILIOCHAT_CONNECTION } = Constant;

/**
 * Typed as a Record, so a state added to ConnectionState won't compile until it has a status here.
 */
const statusOf: Record<ConnectionState, string> = {
  connecting: TWILIOCHAT_CONNECTION.CONNECTING,
  connected: TWILIOCHAT_CONNECTION.CONNECTED,
  disconnecting: TWILIOCHAT_CONNECTION.DISCONNECTING,
  disconnected: TWILIOCHAT_CONNECTION.DISCONNECTED,
  denied: TWILIOCHAT_CONNECTION.DENIED,
};

const logFailure = (failure: unknown) =>
  FileLogger.log('Conversations:', (failure as Error | undefined)?.message);

/**
 * A missing token is logged and returned as it is, while a rejection passes through to the caller,
 * so both begin and renew have to handle the two cases.
 */
const fetchToken = async () => {
  const token = await olderChatHost.fetchToken();
  if (!token) FileLogger.log('EXCEPTION: NEED RECALL API');
  return token;
};

const pushChannel = () => (isIOS() ? 'apn' : 'fcm');

/** Owns the client of the older chat, which belongs to the signed-in doctor. */
export class TwilioService {
  static chatClient: ConversationsClient | null = null;
  /**
   * Set from outside and kept after a sign-out. If it comes when the line is already up, it is
   * registered at the next connect or by calling setupPushToken.
   */
  static fcmToken?: string;
  private static serviceInstance?: TwilioService;
  /** The session for which a client is being made. */
  private static startingFor?: string;
  private static running?: Promise<void>;

  static getInstance() {
    TwilioService.serviceInstance ??= new TwilioService();
    return TwilioService.serviceInstance;
  }

  /** Never fails; called again when the network is back, it tries again. */
  async initializeChatClient(doctor: ConversationDoctor) {
    // A second call for the same session joins the running start. Once that start has ended,
    // startingFor is empty again, so a later call begins anew.
    if (TwilioService.startingFor !== doctor.jwtToken) TwilioService.running = this.begin(doctor);
    await TwilioService.running;
  }

  /** Tells whether there is a new one. */
  static async refreshToken() {
    const token = await fetchToken();
    if (!token) return false;
    olderChatHost.onToken(token);
    await TwilioService.chatClient?.updateToken(token);
    return true;
  }

  static async setupPushToken() {
    const { chatClient, fcmToken } = TwilioService;
    if (fcmToken) await chatClient?.registerPush(pushChannel(), fcmToken);
  }

  /** Never fails: the sign-out must go on. */
  static async clientShutdown() {
    const { chatClient, fcmToken } = TwilioService;
    // Both fields are cleared before the first await: a start still under way then shuts its own
    // client down, and pending renewals and unread timers find that their client is no longer
    // current.
    TwilioService.startingFor = undefined;
    TwilioService.chatClient = null;
    if (!isIOS() && fcmToken)
      await chatClient?.removePush(pushChannel(), fcmToken).catch(logFailure);
    // Comes last, because removing the push token needs the connection. A failed removal is only
    // logged, so this line is still reached.
    chatClient?.shutdown();
  }

  static getSubscribedChannel() {
    return TwilioService.chatClient?.getSubscribedConversations();
  }

  static async createChannel(name: string) {
    const names = { friendlyName: name, uniqueName: name };
    const conversation = await TwilioService.chatClient?.createConversation(names);
    await conversation?.join();
  }

  parseMessage({ sid, body, medias, createdAt, author }: ConversationMessage): TwilioChatMessage {
    return {
      _id: sid,
      text: tameText(body ?? ''),
      medias: medias ?? [],
      createdAt: createdAt.getTime(),
      user: { _id: author, name: author, avatar: '' },
      received: true,
    };
  }

  /** Of an oldest-first page; the newest comes first then. */
  parseMessages(messages: ConversationMessage[]) {
    // The method is passed without its object, so parseMessage must not use "this". As map makes a
    // new array, reverse leaves the caller's page in its order.
    return messages.map(this.parseMessage).reverse();
  }

  /**
   * The time falls back from the last message to the last update and then to the creation, so an
   * empty conversation has one to sort by too.
   */
  parseChannel({ sid, friendlyName, createdAt, updatedAt, lastMessage }: Conversation) {
    return {
      id: sid,
      name: friendlyName,
      createdAt,
      updatedAt,
      lastMessageTime: lastMessage?.createdAt ?? updatedAt ?? createdAt,
    };
  }

  parseChannels(conversations: Conversation[]) {
    return conversations.map(this.parseChannel);
  }

  private async begin(doctor: ConversationDoctor) {
    const { jwtToken } = doctor;
    // Set before the first await, so that a second call made right after the first already sees
    // it.
    TwilioService.startingFor = jwtToken;
    try {
      const token = await fetchToken();
      if (!token) return;
      const client = await createConversationsClient(olderChatHost.address(), token);
      // The session may have ended or changed during the two awaits above. A client made for it
      // must then be closed here, as nobody else holds it.
      if (TwilioService.startingFor === jwtToken) this.takeOver(client, token, doctor);
      else client.shutdown();
    } catch (failure) {
      logFailure(failure);
    } finally {
      // Runs after a missing token and a failure too, which is what allows another try. The check
      // keeps an outdated start from wiping the mark of a newer one.
      if (TwilioService.startingFor === jwtToken) TwilioService.startingFor = undefined;
    }
  }

  /**
   * Has no await, so all listeners are attached before the client's first event can come.
   */
  private takeOver(client: ConversationsClient, token: string, doctor: ConversationDoctor) {
    TwilioService.chatClient = client;
    olderChatHost.onToken(token);
    const { userID, name, avatar } = doctor;
    client.user.updateAttributes({ user_id: userID, name, avatar }).catch(logFailure);

    client.on('connectionStateChanged', (state) => {
      olderChatHost.onStatus(statusOf[state]);
      // Runs at every connect, thus after a lost line as well.
      if (state === 'connected') TwilioService.setupPushToken().catch(logFailure);
    });
    const renew = async () => {
      if (TwilioService.chatClient !== client) return;
      // The service announces an expiry once per token, so a failed renewal has to schedule the
      // next try itself. The next timer is set only after the try has ended, so tries don't
      // overlap.
      if (!(await TwilioService.refreshToken().catch(logFailure))) setTimeout(renew, RENEWAL_PAUSE);
    };
    client.on('tokenExpired', renew);
    client.on('messageAdded', ({ author }) => {
      if (isAuthor(author, client.user.identity)) return;
      // Every message has its own timer, so three quick ones give three calls. After a sign-out
      // within the delay the call is dropped.
      setTimeout(() => {
        if (TwilioService.chatClient === client) olderChatHost.onMessage();
      }, UNREAD_DELAY);
    });
  }
}
