/*
 * Runs `messageActions` over a table of situations; each row names a case, its changes to a common
 * message, the ownership, the capabilities and the expected actions. The names are joined with
 * spaces, so their order is checked as well.
 */
import type { ChatMessage } from '../../platform/chat/records';
import { messageActions } from './messageActions';

const EVERYBODY = [
  'delete-own-message',
  'quote-message',
  'send-reaction',
  'send-reply',
  'update-own-message',
];
const LEADER = [...EVERYBODY, 'ban-channel-members', 'delete-any-message', 'pin-message'];

/**
 * A received, regular message that each row alters. Its text is also passed on its own, because
 * copying is judged by `text` and not by `message.text`.
 */
const message: ChatMessage = {
  id: 'm1',
  type: 'regular',
  status: 'received',
  text: 'cipher',
  created_at: new Date(),
};

const answers = 'quotedReply threadReply';

// `isInThread` is false in all rows, so in the thread row it is `parent_id` alone that takes
// `threadReply` away.
it.each([
  ['his own message', {}, true, EVERYBODY, `${answers} editMessage copyMessage deleteMessage`],
  ["a colleague's message", {}, false, EVERYBODY, `${answers} copyMessage`],
  [
    "a colleague's message in his group",
    {},
    false,
    LEADER,
    `${answers} copyMessage pinMessage blockUser deleteMessage`,
  ],
  ['a pinned picture', { pinned: true, text: '' }, false, ['pin-message'], 'unpinMessage'],
  ['an answer in a thread', { parent_id: 'm0' }, false, EVERYBODY, 'quotedReply copyMessage'],
  ['what could not be sent', { status: 'failed' }, true, EVERYBODY, 'retry deleteMessage'],
  ['what is being sent', { status: 'sending' }, true, EVERYBODY, 'copyMessage deleteMessage'],
  ['a deleted message', { type: 'deleted', text: '' }, true, LEADER, ''],
] as const)('offers for %s what can be done with it', (_, changes, isOwn, may, names) => {
  const opened = { ...message, ...changes };
  const offered = messageActions({
    message: opened,
    text: opened.text,
    isOwn,
    isInThread: false,
    capabilities: [...may],
  });
  expect(offered.join(' ')).toBe(names);
});
