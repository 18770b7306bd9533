import { renderHook } from '@testing-library/react-native';
import { changeLanguage } from '../../i18n/i18n';
import type { ChatMessage } from '../../platform/chat/records';
import { givenNameOf } from '../channel/channelMembers';
import { useIsGroup } from '../channel/useIsGroup';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { getChannelPreviewDisplayName } from './displayName';
import { lastSaidIn, lineOf, readStatusOf } from './latestMessagePreview';

const lan = { id: '7', name: 'Lan' };
const written = { id: 'm', type: 'regular', created_at: new Date(2026, 0, 5, 9), user: lan };

beforeAll(async () => {
  await changeLanguage('en');
});

const own = { user: { id: '1', name: 'Anh' } };
const tuan = [
  { id: '8', name: 'Tuấn' },
  { id: '9', name: 'Tuấn (ICU)' },
];

test.each<[string, string, Partial<ChatMessage>?, boolean?]>([
  ['two people need no names', 'Chào em', {}],
  ['in a group it says who', '*@Lan: *Chào em', {}, true],
  ['her own', 'You: Chào em', own, true],
  [
    'a mention stands out',
    '*@Lan: *Nhờ *@Tuấn (ICU)* xem',
    { text: 'Nhờ @Tuấn (ICU) xem', mentioned_users: tuan },
    true,
  ],
  [
    'a mention within emphasis',
    '*@Tuấn* xem ngay',
    { text: '**@Tuấn xem** ngay', mentioned_users: tuan },
  ],
  ['lines and marks', 'Kali: 3,4', { text: '**Kali**:\n 3,4' }],
  ['a marked value below a heading', '*Máu: Kali 6,8*', { text: '*Máu:\nKali 6,8*' }],
  ['a struck-out dose', '~5 ml~ 10 ml', { text: '~~5 ml~~ 10 ml' }],
  ['emphasis that goes on behind the line', 'a'.repeat(100), { text: `**${'a'.repeat(150)}**` }],
  ['a screenshot', 'I just took a screenshot', { text: SCREENSHOT_TEXT }],
  ['a picture', 'You: 🏙 Attachment...', { ...own, text: '', attachments: [{}] }],
  ['a deleted one', 'Message deleted', { ...own, type: 'deleted', text: '' }, true],
])('%s', (_, line, changes, isGroup = false) => {
  const message = { ...written, text: 'Chào em', ...changes } as ChatMessage;
  const segments = lineOf(message, message.text ?? '', isGroup, message.user?.id === '1');
  const marked = segments.map(({ bold, text, isStruck }) => {
    const sign = bold ? '*' : isStruck ? '~' : '';
    return `${sign}${text}${sign}`;
  });
  expect(marked.join('')).toBe(line);
});

test('her own message is read once anybody else has read so far', () => {
  const message = { ...written, ...own, updated_at: new Date(2026, 0, 5, 12) } as ChatMessage;
  const readAt = (hour: number, read_events = true, isEdited = false) => {
    const channel = {
      data: { config: { read_events } },
      state: {
        // Who has just joined hasn't read what was there.
        members: { '8': { created_at: new Date(2026, 0, 5, 14) } },
        read: {
          '8': { last_read: new Date(2026, 0, 5, 14) },
          '1': { last_read: new Date(2026, 0, 5, 13) },
          '7': { last_read: new Date(2026, 0, 5, hour).toISOString() },
        },
      },
      ownId: '1',
      isOwn: () => true,
    } as never;
    return readStatusOf(message, channel, isEdited);
  };
  expect([readAt(8), readAt(10), readAt(10, false)]).toEqual([1, 2, 0]);
  // What he has corrected since is another text.
  expect([readAt(10, true, true), readAt(13, true, true)]).toEqual([1, 2]);
});

test.each([
  [['Nguyễn Thị Thu Hương ở khoa Da liễu, cơ sở 2'], 30, 'Nguyễn Thị Thu Hương ở khoa...'],
  [['An', 'Bình'], 30, 'An, Bình'],
  [['Abc', 'Def', 'Ghi Jkl Mno Pqr'], 20, 'Abc, Def, Ghi Jkl M...'],
  [['Abc', 'Def', 'Ghi Jkl Mno Pqr', 'Xyz'], 20, 'Abc, Def, Ghi Jkl M,...+2'],
  [['Abcdefghijklmnopqrstuvwxy', 'B', 'C'], 20, 'Abcdefghijklmnopq,...+3'],
  [[''], 20, 'Unknown User'],
  [[], 20, ''],
])('%j as the name of a channel', (names, characterLimit, expected) => {
  const people = ['Anh', ...names].map((name, index) => [
    index,
    { user_id: String(index), user: name ? { id: String(index), name } : undefined },
  ]);
  const members = Object.fromEntries(people);
  const naming = { characterLimit, currentUserId: '0', members };
  expect(getChannelPreviewDisplayName(naming)).toBe(expected);
  expect(getChannelPreviewDisplayName({ ...naming, channelName: 'Khoa' })).toBe('Khoa');
});

test.each([
  ['!members-a', ['1', '2'], false],
  ['!members-a', ['1'], false],
  ['!members-a', ['1', '2', '3'], true],
  ['ward', ['1', '2'], true],
  ['ward!members-a', ['1', '2'], true],
  // Its maker has written there, and left.
  ['!members-a', ['2', '3'], true],
])('%s of %j: where a given name shows, each message says whose it is', (id, ids, isNamed) => {
  const members = Object.fromEntries(ids.map((one) => [one, {}]));
  const data = { name: 'TS. Lan', created_by: { id: '1' } };
  const channel = { cid: `messaging:${id}`, data, state: { members }, on: () => {} } as never;
  expect(givenNameOf(channel)).toBe(isNamed ? 'TS. Lan' : undefined);
  expect(renderHook(() => useIsGroup(channel)).result.current).toBe(isNamed);
});

test('the service’s own word hides no order', () => {
  const system = { ...written, id: 's', type: 'system', user: undefined };
  const messages = [written, system] as ChatMessage[];
  const channel = { isUpToDate: true, lastMessage: () => messages.at(-1), state: { messages } };
  expect(lastSaidIn(channel as never)?.id).toBe('m');
  // An older part of the conversation is on the screen.
  expect(lastSaidIn({ ...channel, isUpToDate: false } as never)?.id).toBe('s');
});
