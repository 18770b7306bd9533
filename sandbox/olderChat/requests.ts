import { randomBytes } from 'node:crypto';
import { addControl } from '../controls.ts';
import { accounts, knownAccount } from '../doctors/accounts.ts';
import { envelope, type Requests, refusal } from '../router.ts';
import { directConversation } from './conversations.ts';
import { conversationTokenOf, deliver } from './service.ts';

addControl({
  name: 'conversation-message',
  title: 'Somebody writes to a doctor in the older chat',
  fields: { email: 'doctor@zeva.test', author: '1002', title: 'Khoa Tim mạch', body: 'Chào anh!' },
  run: ({ email, author, title, body }) => {
    const sid = `IM${randomBytes(16).toString('hex')}`;
    deliver(knownAccount(email), { sid, conversationSid: 'CH1', author, body }, title);
  },
});

export const olderChatRequests: Requests = {
  'POST api/core/v1/twilio-conversation/token': ({ account }) => ({
    data: conversationTokenOf(account),
  }),
  'POST api/auth/direct-conversations': ({ account, body }) => {
    const partner = accounts.find(({ id }) => id === Number(body.partner_user_id));
    if (!partner || partner === account) throw refusal(422, { message: 'No such partner' });
    return envelope({ twilio_conv_id: directConversation(account.id, partner.id).sid });
  },
};
