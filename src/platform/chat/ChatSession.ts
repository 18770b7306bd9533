import { ChatLine } from './ChatLine';
import { ChatRest } from './ChatRest';
import { Listenable } from './Listenable';
import type { ChatEvent, ChatUser, OwnUser } from './records';

const NONE: never[] = [];

/** Who is signed in to the chat service, and his connection. */
export class ChatSession extends Listenable {
  /** Kept current from events; each change gives another object. */
  user?: OwnUser;
  /** Absent before the first `connect`. */
  connection?: ChatLine;
  rest: ChatRest;
  private keepsUser = false;

  constructor(address: () => string, fetchToken?: () => Promise<string>) {
    super();
    this.rest = new ChatRest(address, fetchToken);
  }

  get userID() {
    return this.user?.id;
  }

  get mutedUsers() {
    return this.user?.mutes ?? NONE;
  }

  get mutedChannels() {
    return this.user?.channel_mutes ?? NONE;
  }

  /**
   * With `keepUserOnConnectFailure`, the user stays signed in when connecting fails, so that he can
   * read what the phone has stored.
   */
  configure({ keepUserOnConnectFailure }: { keepUserOnConnectFailure?: boolean }) {
    if (keepUserOnConnectFailure !== undefined) this.keepsUser = keepUserOnConnectFailure;
  }

  /** Sets the user and token without a request. */
  signIn(user: ChatUser, token: string) {
    if (this.user?.id !== user.id) this.disconnect();
    this.user ??= user;
    this.rest.token = token;
  }

  /** Repeated for the same user it opens no second connection. */
  async connect(user: ChatUser, token: string): Promise<{ me: OwnUser }> {
    this.signIn(user, token);
    this.connection ??= this.createLine();
    const { connection } = this;
    try {
      await connection.open(this.rest.timeout);
    } catch (failure) {
      if (connection === this.connection && !this.keepsUser) this.disconnect();
      throw failure;
    }
    return { me: this.user ?? user };
  }

  /** Loads the user's record without a lasting connection. */
  async setUser(user: ChatUser, token: string) {
    this.signIn(user, token);
    const me = await this.rest.request<OwnUser>('GET', 'me');
    if (this.user?.id === me.id) this.user = me;
  }

  async disconnect() {
    this.connection?.close();
    this.connection = undefined;
    this.user = undefined;
    this.rest = this.rest.signOut();
  }

  /**
   * Closes the connection while the app is in the background. The user and the loaded channels
   * stay.
   */
  async closeConnection() {
    this.connection?.close();
    this.onLineLost();
    this.tell({ type: 'connection.closed' });
  }

  async openConnection() {
    await this.connection?.open(this.rest.timeout);
  }

  /** Takes over what an answer says about the user. */
  learn(me?: Partial<OwnUser>) {
    if (this.user && me) this.user = { ...this.user, ...me };
  }

  /** Updates the client's own data first, then calls the listeners. */
  dispatch(event: ChatEvent) {
    const { type, me, user, total_unread_count } = event;
    this.learn(me);
    if (total_unread_count !== undefined) this.learn({ total_unread_count });
    if (type === 'user.updated' && user?.id === this.userID) this.learn(user);
    this.tell(event);
  }

  /** From now on events are missed. */
  protected onLineLost() {}

  private createLine() {
    const { rest } = this;
    return new ChatLine(`${rest.address()}/chat`, () => rest.credentials, {
      onOpen: (me, isBack) => {
        this.user = me;
        // Messages may have come while the line was lost.
        const { total_unread_count } = me;
        this.dispatch({ type: 'connection.changed', online: true, total_unread_count });
        if (isBack) this.dispatch({ type: 'connection.recovered' });
      },
      onLost: () => {
        this.onLineLost();
        this.dispatch({ type: 'connection.changed', online: false });
      },
      onEvent: (event) => this.dispatch(event),
      onRefused: () => rest.renewToken(),
    });
  }
}
