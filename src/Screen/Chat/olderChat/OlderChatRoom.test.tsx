/*
 * Runs the older chat's room against a fake chat client and a connection status set by hand. Where
 * a client is needed it is put in place before the status says connected, and the clock is fake,
 * so waits end only when a test advances it. The cases cover giving up on the service, naming
 * senders, and live events that overtake the first page.
 */
import { act, screen } from '@testing-library/react-native';
import { TwilioService } from '../../../platform/olderChat/TwilioService';
import { updateChatList, updateChatStatusConnect } from '../../../store/actions';
import { store } from '../../../store/store';
import { envelope, openScreen } from '../../../testing/openScreen';
import { createEmitter } from '../../../utils/createEmitter';
import OlderChatRoom from './OlderChatRoom';

jest.mock('../../../Components/pictures/PictureViewer', () => ({ PictureViewer: () => null }));

const messageOf = (index: number) => ({
  sid: `IM${index}`,
  conversationSid: 'CH1',
  index,
  author: '1002',
  body: `Text ${index}`,
  createdAt: new Date(2024, 0, 12, 8, index),
  remove: async () => true,
});

/**
 * Moving the clock the async way also lets promises settle between timers, and act applies the
 * state changes they cause.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time));
const setStatus = (status: string) => store.dispatch(updateChatStatusConnect({ status }));
const texts = () => screen.queryAllByText(/^Text/).map(({ props }) => props.children);

const open = () =>
  openScreen(
    OlderChatRoom,
    { getAllMsgs: async () => ({ code: 200, data: { direct: [], group: [] } }) } as never,
    { channelId: 'CH1' },
  );

// The store outlives a single test, so the status left by the one before is cleared.
beforeEach(() => {
  jest.useFakeTimers();
  setStatus('');
});

test('a room whose service stays away closes after a while', async () => {
  const { openRoute } = await open();
  // The room's patience is 21,000 ms: after 20,000 it is still open, and at 21,500 it has gone
  // back.
  await pass(20_000);
  expect(openRoute()).toBe('Screen');
  await pass(1500);
  expect(openRoute()).toBe('Before');
});

test('what somebody has said stays his word when he has left the group', async () => {
  const conversation = {
    on: () => ({ remove: () => {} }),
    // 1002 is among the members but BS1008 isn't, so his name has to come from getUserName, which
    // knows him as 1008.
    getMessages: async () => ({ items: [{ ...messageOf(0), author: 'BS1008' }, messageOf(1)] }),
    setAllMessagesRead: async () => true,
  };
  TwilioService.chatClient = { getConversationBySid: async () => conversation } as never;
  setStatus('TWILIOCHAT_CONNECTION_CONNECTED');
  store.dispatch(updateChatList({ group: [{ twilio_conv_id: 'CH1' }] } as never));
  const names: Record<string, string> = { 1008: 'Trần Anh Đức' };
  const requests = {
    getChannelsMembers: async () => envelope([{ user_id: 1002, user: { name: 'Ngọc Lan' } }]),
    getUserName: async (id: string) => ({ status: 200, data: { Name: names[id], Type: 0 } }),
  };
  await openScreen(OlderChatRoom, requests as never, { channelId: 'CH1' });
  await pass(500);
  screen.getByText('Ngọc Lan');
  screen.getByText('Trần Anh Đức');
});

test('each message is there once and in order, whatever comes before the page does', async () => {
  const { emit, addListener } = createEmitter<Record<string, unknown>>();
  // Holds the resolver of the page, so that events can be sent while the page is still on its way.
  let answer = (_: object) => {};
  const conversation = {
    on: addListener,
    getMessages: () => new Promise((resolve) => (answer = resolve)),
    setAllMessagesRead: async () => true,
  };
  TwilioService.chatClient = { getConversationBySid: async () => conversation } as never;
  setStatus('TWILIOCHAT_CONNECTION_CONNECTED');
  await open();
  await pass(100);
  emit('messageAdded', messageOf(3));
  emit('messageRemoved', messageOf(1));
  await pass(100);
  // The late page still holds message 1, removed meanwhile, and repeats message 3, which came
  // live: 1 must stay away and 3 must appear once.
  answer({ items: [messageOf(0), messageOf(1), messageOf(2), messageOf(3)] });
  await pass(100);
  expect(texts()).toEqual(['Text 0', 'Text 2', 'Text 3']);
  emit('messageAdded', messageOf(4));
  await pass(100);
  expect(texts().at(-1)).toBe('Text 4');
});
