/*
 * Adds the chat requests to a given request class, each a thin call to the inherited `get` or
 * `post` with a typed reply. Conversations and channels are named by string ids, partners by
 * numeric user ids. An older conversation's id can be looked up to find its channel, and a channel
 * can be created or deleted by the id in the body.
 */
import type { RequestClass } from '../BaseRequest';
import type {
  ChannelMigrationResult,
  ChatListSummary,
  ChatUserPage,
  Member,
} from '../records/chatLookups';
import type { Answer, HttpReply, Params } from '../records/reply';
import { path } from './path';

/** What the back end knows of chats and their members. */
export const chatLookupEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getAllMsgs(params?: Params) {
      return this.get<Answer<ChatListSummary>>('api/auth/chat/list', params);
    }

    createDirectMsg(partnerUserId: number) {
      // Turns the argument into the key the request carries: 42 is sent as `{ partner_user_id: 42
      // }`.
      return this.post<Answer<{ twilio_conv_id?: string }>>('api/auth/direct-conversations', {
        partner_user_id: partnerUserId,
      });
    }

    getChannelsMembers(conversationId: string) {
      return this.get<Answer<Member[]>>(path`api/auth/chat/participants/${conversationId}`);
    }

    getChatUsers(params: { page_size: number; page_num: number; keyword?: string }) {
      return this.get<HttpReply<ChatUserPage>>('api/go/getStream/users', params);
    }

    /** The chat channel that replaced an older conversation. */
    getChatChannel(conversationId: string) {
      // The answer may hold null, and both ids are optional, so check before opening a channel.
      return this.get<Answer<{ channel_id?: string; cid?: string } | null>>(
        path`api/go/getStream/channel/${conversationId}`,
      );
    }

    /**
     * `twillio_channel_id` has a double l here, unlike `twilio_conv_id` in `createDirectMsg`. The
     * spelling is part of the request.
     */
    postChatCreateChannel(body: { twillio_channel_id: string; next_migrate: boolean }) {
      return this.post<HttpReply<ChannelMigrationResult>>('api/go/getStream/createChannel', body);
    }

    postChatDeleteChannel(body: { twillio_channel_id: string }) {
      return this.post<Answer<unknown>>('api/go/getStream/deleteChannel', body);
    }
  };
