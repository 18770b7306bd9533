/*
 * Plays pages and events in turn against a message window and checks which messages it holds and
 * whether it reaches the newest. The steps start from the empty window, and each gets the window
 * that the one before returned. Messages are known by their minute, so a gap in the numbers is a
 * gap in the chat. The last two tests look at the newest message behind an older part, and at
 * edits.
 */
import { formatMessage } from './formatMessage';
import {
  arrive,
  emptyWindow,
  lastOf,
  loseLine,
  type MessageWindow,
  remove,
  renew,
} from './messageWindow';
import type { ChatMessage, MessagePaging } from './records';
import { type PageUse, takePage } from './takePage';

/** Messages by their minute */
const list = (...minutes: number[]) =>
  minutes.map((minute) =>
    formatMessage({ id: `${minute}`, type: 'regular', created_at: new Date(minute * 60_000) }),
  );

const minutes = (messages: ChatMessage[]) => messages.map(({ id }) => Number(id));

/**
 * One object serves takePage twice, as what was asked of the service and as how the page is to be
 * used.
 */
const page = (paging: MessagePaging & PageUse, ...ids: number[]) => [paging, list(...ids)] as const;
type Step = ReturnType<typeof page> | ((window: MessageWindow) => MessageWindow);

/**
 * The list holds one message, so reduce calls arrive once, with the window and that message.
 */
const hears = (minute: number) => (window: MessageWindow) => list(minute).reduce(arrive, window);

const play = (steps: Step[]) =>
  steps.reduce<MessageWindow>(
    (window, step) =>
      typeof step === 'function' ? step(window) : takePage(window, step[1], step[0], step[0]),
    emptyWindow,
  );

const newest = page({ limit: 3 }, 7, 8, 9);

// What counts is overlap and limit. After a lost line, the page 9 to 12 shares 9 with the held 7
// to 9 and joins them, while 28 to 30 shares nothing and replaces them unless staysInPlace is set.
// The page 9, 10, 11 is short for a limit of 4, so the end is reached and the 12 heard meanwhile
// follows; for a limit of 3 it is full, more may come, and the 30 is left out.
it.each<[what: string, steps: Step[], messages: number[], isUpToDate: boolean]>([
  ['the newest page, and what arrives', [newest, hears(10)], [7, 8, 9, 10], true],
  ['what arrives before the page does', [hears(10), newest], [7, 8, 9, 10], true],
  ['older pages', [newest, page({ limit: 3, id_lt: '7' }, 4, 5, 6)], [4, 5, 6, 7, 8, 9], true],
  [
    'an older page for a part that is no longer there',
    [newest, page({ limit: 3, id_around: '2' }, 1, 2, 3), page({ limit: 3, id_lt: '7' }, 4, 5, 6)],
    [1, 2, 3],
    false,
  ],
  [
    'a jump back, where arrivals wait for the newest page',
    [newest, page({ limit: 4, id_around: '3' }, 1, 2, 3, 4), hears(10)],
    [1, 2, 3, 4],
    false,
  ],
  [
    'the way forward from there',
    [
      newest,
      page({ limit: 4, id_around: '3' }, 1, 2, 3, 4),
      hears(10),
      page({ limit: 4, id_gte: '4' }, 4, 5, 6, 7),
      page({ limit: 4, id_gte: '7' }, 7, 8, 9),
    ],
    [1, 2, 3, 4, 5, 6, 7, 8, 9, 10],
    true,
  ],
  [
    'nothing of an older page that comes after the channel has been emptied',
    [
      newest,
      (window) => remove(window, () => true),
      page({ limit: 3, id_lt: '7' }, 4, 5, 6),
      hears(10),
    ],
    [10],
    true,
  ],
  [
    'a short gap',
    [newest, loseLine, hears(12), page({ limit: 4 }, 9, 10, 11, 12)],
    [7, 8, 9, 10, 11, 12],
    true,
  ],
  [
    'a long gap, which one that came after it does not bridge',
    [newest, loseLine, hears(30), page({ limit: 3 }, 28, 29, 30)],
    [28, 29, 30],
    true,
  ],
  [
    'what somebody reads through a long gap, and then the way on',
    [
      newest,
      loseLine,
      hears(30),
      page({ limit: 3, staysInPlace: true }, 28, 29, 30),
      page({ limit: 3, id_gte: '9' }, 9, 10, 11),
    ],
    [7, 8, 9, 10, 11],
    false,
  ],
  [
    'the beginning of a long gap, but not what came behind it',
    [newest, loseLine, hears(30), page({ limit: 3, id_gte: '9' }, 9, 10, 11)],
    [7, 8, 9, 10, 11],
    false,
  ],
  [
    'all that was missed, and what came since',
    [newest, loseLine, hears(12), page({ limit: 4, id_gte: '9' }, 9, 10, 11)],
    [7, 8, 9, 10, 11, 12],
    true,
  ],
])('holds %s', (_, steps, messages, isUpToDate) => {
  const window = play(steps);
  expect(minutes(window.messages)).toEqual(messages);
  expect(window.reachesNewest).toBe(isUpToDate);
});

it('knows the newest message while an older part is loaded', () => {
  const back = play([newest, page({ limit: 4, id_around: '3' }, 1, 2, 3, 4)]);
  // The window shows 1 to 4, yet 9 from the page before stays known, and then 10 takes its place
  // without being shown.
  expect(lastOf(back)?.id).toBe('9');
  expect(lastOf(hears(10)(back))?.id).toBe('10');
});

it('takes an edit from an event rather than from an older page, also where it is quoted', () => {
  const [first, second] = list(1, 2) as [ChatMessage, ChatMessage];
  // The second message carries a copy of the first as its quote, so an edit has to reach two
  // places.
  const held = play([[{}, [first, { ...second, quoted_message: first }]]]);
  const edited = renew(held, { ...first, text: 'new', updated_at: new Date(5) });
  // The page brings the first message as it was before the edit, without a text. It mustn't undo
  // the edit in either place.
  const [one, two] = takePage(edited, [first]).messages;
  expect([one?.text, two?.quoted_message?.text]).toEqual(['new', 'new']);
  // A message that isn't held changes nothing and must leave the very same array, not an equal
  // copy.
  expect(renew(edited, list(7)[0] as ChatMessage).messages).toBe(edited.messages);
});
