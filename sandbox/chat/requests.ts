import { addControl } from '../controls.ts';
import { knownAccount } from '../doctors/accounts.ts';
import { type Call, open, type Requests, refusal } from '../router.ts';
import { channelRequests } from './channels.ts';
import { changeUnreadCount, dropLines } from './service.ts';
import { chatTokenOf, meOf, registerChatDevice, userOfToken } from './users.ts';

addControl({
  name: 'chat-unread',
  title: 'A doctor has so many unread chat messages',
  fields: { email: 'doctor@zeva.test', count: '3' },
  run: ({ email, count }) => changeUnreadCount(knownAccount(email), Number(count)),
});

addControl({
  name: 'chat-drop',
  title: 'The chat connections of a doctor break',
  fields: { email: 'doctor@zeva.test' },
  run: ({ email }) => dropLines(knownAccount(email)),
});

/** The chat service knows its own tokens, not the session's. */
const userOf = ({ request }: Call) => {
  const user = userOfToken(request.headers.authorization?.replace(/^Bearer /, ''));
  if (!user) throw refusal(401, { code: 40, message: 'The token is not valid' });
  return user;
};

export const chatRequests: Requests = {
  ...channelRequests,
  'GET api/go/getStream/generateToken': ({ account }) => ({ token: chatTokenOf(account) }),
  'GET api/chat/me': open((call) => meOf(userOf(call), call.request)),
  'POST api/chat/devices': open((call) => {
    registerChatDevice(userOf(call), call.body.id);
    return {};
  }),
};
