/*
 * Checks what happens when a notice is tapped: which screen opens with which texts, and that data
 * already on the screen is read again. `navigate` is faked and only records its calls, and
 * `whenAppIsOpen` runs its callback at once, so no navigator has to be mounted and the results can
 * be read right after the call.
 */
import { focusManager } from '@tanstack/react-query';
import { navigate } from '../navigation/navigationService';
import type { OpenedNotice } from '../platform/push/records';
import { textOf, titleOf } from '../Screen/Notification/records';
import { routeNotification } from './routeNotification';

jest.mock('../navigation/navigationService', () => ({ navigate: jest.fn() }));
jest.mock('../navigation/whenAppIsOpen', () => ({ whenAppIsOpen: (run: () => void) => run() }));

const texts = { title: 'Tuần lễ tim mạch', body: 'Khám miễn phí' };
const data = { class: 'App\\Notifications\\CampaignNotify' };

// The same two texts come in three shapes, and the last one calls the body `message`. All have to
// end as an item from which `titleOf` and `textOf` read the same.
test.each<[string, OpenedNotice]>([
  ['beside its data', { data, notification: texts }],
  ['in its data', { data: { ...data, ...texts } }],
  ['in the notice that the app has made of it', { data, title: texts.title, message: texts.body }],
])('a campaign is read, whose texts stand %s', (_, notice) => {
  routeNotification('', 'default', notice);
  // The last call belongs to the row that is running, whatever earlier rows have left in the mock.
  const [name, params] = jest.mocked(navigate).mock.lastCall ?? [];
  const { item } = params as unknown as { item: Parameters<typeof titleOf>[0] };
  expect([name, titleOf(item), textOf(item)]).toEqual([
    'NotificationDetail',
    texts.title,
    texts.body,
  ]);
});

test('what is on the screen already is read anew: the notice may be about it', () => {
  const read = jest.fn();
  // Listens where the query client does: `true` is the signal of a regained focus, on which shown
  // queries are read again.
  const unsubscribe = focusManager.subscribe(read);
  const notice = { class: 'CarePlanHasNewDocumentNotify', person_diseases_id: '7001' };
  routeNotification('', 'default', { data: notice });
  expect(read).toHaveBeenCalledWith(true);
  unsubscribe();
});
