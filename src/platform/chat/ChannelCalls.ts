/*
 * Turns actions on a chat channel into requests through one `ChatRest` and returns the service's
 * answer to the caller. Requests about the channel itself are built on `path`, which comes from
 * `cid`, while those about a reaction or an action are addressed by the message id alone. Uploads
 * use the channel's path, too, but leave through `upload`. The subclass supplies `cid`.
 */
import type { ChatRest } from './ChatRest';
import { Listenable } from './Listenable';
import type { ChannelData, ChatMessage, ChatReaction } from './records';
import { type UploadOptions, upload } from './upload';

/** The requests of a channel that change nothing here: what they do comes back as an event. */
export abstract class ChannelCalls extends Listenable {
  /**
   * `ChatChannel` replaces it once the service has named a new channel, so a path built from it
   * must not be kept.
   */
  abstract cid: string;
  protected readonly rest: ChatRest;

  constructor(rest: ChatRest) {
    super();
    this.rest = rest;
  }

  getMessages(ids: string[]) {
    return this.request<{ messages: ChatMessage[] }>('POST', 'messages/get', { ids });
  }

  sendImage(uri: string, name?: string, type?: string, options?: UploadOptions) {
    return upload(this.rest, `${this.path}/images`, { uri, name, type }, options);
  }

  sendFile(uri: string, name?: string, type?: string, options?: UploadOptions) {
    return upload(this.rest, `${this.path}/files`, { uri, name, type }, options);
  }

  sendReaction(
    messageId: string,
    reaction: { type: string },
    { enforce_unique }: { enforce_unique?: boolean } = {},
  ) {
    return this.rest.request<{ message: ChatMessage; reaction: ChatReaction }>(
      'POST',
      `messages/${encodeURIComponent(messageId)}/reactions`,
      { reaction, enforce_unique },
    );
  }

  deleteReaction(messageId: string, type: string) {
    const path = `messages/${encodeURIComponent(messageId)}/reactions/${encodeURIComponent(type)}`;
    return this.rest.request<{ message: ChatMessage }>('DELETE', path);
  }

  sendAction(messageId: string, form_data: Record<string, string>) {
    const path = `messages/${encodeURIComponent(messageId)}/action`;
    return this.rest.request<{ message?: ChatMessage }>('POST', path, { form_data });
  }

  addMembers(add: string[]) {
    return this.request('POST', 'members', { add });
  }

  removeMembers(remove: string[]) {
    return this.request('POST', 'members', { remove });
  }

  /**
   * Goes to `rest` directly because `request` would add a slash and a sub-path, and here the
   * channel itself is the target.
   */
  update(data: Partial<ChannelData>) {
    return this.rest.request<{ channel: ChannelData }>('PATCH', this.path, { data });
  }

  protected get path() {
    // Escaped because a cid contains a colon: `messaging:ward` becomes `messaging%3Award`.
    return `channels/${encodeURIComponent(this.cid)}`;
  }

  protected request<Reply = unknown>(
    method: 'POST' | 'PUT' | 'DELETE',
    path: string,
    body?: object,
  ) {
    return this.rest.request<Reply>(method, `${this.path}/${path}`, body);
  }
}
