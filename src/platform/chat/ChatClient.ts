import axios from 'axios';
import { ChatLine } from './ChatLine';
import { Listenable } from './Listenable';
import type { ChatEvent, ChatUser, OwnUser } from './records';

/** The app's side of the chat service. */
export class ChatClient extends Listenable {
  user?: OwnUser;
  projectKey = '';
  /** Milliseconds that the service has to answer. */
  timeout = 10_000;

  private token = '';
  private line?: ChatLine;
  private readonly address: () => string;

  constructor(address: () => string) {
    super();
    this.address = address;
  }

  /** Repeated for the same user it opens no second connection. */
  async connect(user: ChatUser, token: string): Promise<{ me: OwnUser }> {
    this.signIn(user, token);
    this.line ??= this.createLine();
    const { line } = this;
    try {
      await line.open(this.timeout);
    } catch (failure) {
      if (line === this.line && !line.wasOpen) this.disconnect();
      throw failure;
    }
    return { me: this.user ?? user };
  }

  /** Loads the user's record without a lasting connection. */
  async setUser(user: ChatUser, token: string) {
    this.signIn(user, token);
    const me = await this.request<OwnUser>('GET', 'me');
    if (this.user?.id === me.id) this.user = me;
  }

  disconnect() {
    this.line?.close();
    this.line = undefined;
    this.user = undefined;
    this.token = '';
  }

  registerDevice(id: string, push_provider: 'firebase', user_id: string, name: string) {
    const device = { id, push_provider, user_id, push_provider_name: name };
    return this.request<void>('POST', 'devices', device);
  }

  private signIn(user: ChatUser, token: string) {
    if (this.user?.id !== user.id) this.disconnect();
    this.user ??= user;
    this.token = token;
  }

  private createLine() {
    const credentials = () => ({ token: this.token, project_key: this.projectKey });
    return new ChatLine(`${this.address()}/chat`, credentials, {
      onOpen: (me) => {
        this.user = me;
        // Messages may have come while the line was lost.
        const { total_unread_count } = me;
        this.dispatch({ type: 'connection.changed', online: true, total_unread_count });
      },
      onLost: () => this.dispatch({ type: 'connection.changed', online: false }),
      onEvent: (event) => this.dispatch(event),
    });
  }

  /** First into the client's own records, then to the listeners. */
  private dispatch(event: ChatEvent) {
    const { total_unread_count } = event;
    if (this.user && total_unread_count !== undefined)
      this.user = { ...this.user, total_unread_count };
    this.tell(event);
  }

  /** Failures carry the `response` of the service, if there was one. */
  private async request<Reply>(method: string, path: string, data?: object) {
    const reply = await axios.request<Reply>({
      method,
      url: `${this.address()}/api/chat/${path}`,
      data,
      params: { project_key: this.projectKey },
      headers: { Authorization: `Bearer ${this.token}` },
      timeout: this.timeout,
    });
    return reply.data;
  }
}
