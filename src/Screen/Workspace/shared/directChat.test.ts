import { Alert, type AlertButton } from 'react-native';
import type { AuthRequest } from '../../../api/AuthRequest';
import { changeLanguage } from '../../../i18n/i18n';
import { createGroup } from '../../../platform/encryption/groupOperations';
import { tell } from '../../../utils/tell';
import { openDirectChat } from './directChat';

jest.mock('../../../platform/encryption/groupOperations', () => ({
  createGroup: jest.fn(),
  deleteGroup: jest.fn(),
}));
jest.mock('../../../session/encryption/startEncryption', () => ({
  startEncryption: async () => ({}),
}));
jest.mock('../../../utils/tell', () => ({ tell: jest.fn() }));
const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
jest.spyOn(console, 'warn').mockImplementation(() => {});

const done: unknown[][] = [];
const isBusy: boolean[] = [];
const noted =
  <Answer>(name: string, answer?: Answer) =>
  async (...values: unknown[]) => {
    done.push([name, ...values]);
    if (answer instanceof Error) throw answer;
    return answer;
  };

const envelope = (data: unknown) => ({ code: 200, status: 'success', data });
const reply = (data: unknown) => ({ status: 200, headers: {}, data });
const moved = {
  migrate_channel_get_streams: { created_by: 1001, cid: 'messaging:ab', channel_id: 'ab' },
  user_migrated: [{ id: 1001 }, { id: 1007 }],
  user_not_migrate: [],
};

/** The back end's answers, and the encryption service's. */
const answer = (answers: { [Name in keyof AuthRequest]?: unknown }, noGroup?: Error) => {
  const requests = {
    createDirectMsg: envelope({ twilio_conv_id: 'CH7' }),
    getChatChannel: envelope({}),
    postChatCreateChannel: reply(moved),
    postChatDeleteChannel: envelope(null),
    ...answers,
  };
  const endpoints = Object.entries(requests).map(([name, value]) => [name, noted(name, value)]);
  globalThis.$rf = { getRequest: () => Object.fromEntries(endpoints) } as never;
  jest.mocked(createGroup).mockImplementation(noted('createGroup', (noGroup ?? {}) as never));
};

let isInFront = true;
const navigateToChannel = jest.fn();
const openChat = () =>
  openDirectChat(1007, 'Lan', {
    setBusy: (busy) => isBusy.push(busy),
    isInFront: () => isInFront,
    navigateToChannel,
  });

/** Taps the chat button and then what is offered first. */
const upgrade = async () => {
  await openChat();
  const buttons = alert.mock.calls[0]?.[2] as AlertButton[];
  expect(buttons.map(({ text }) => text)).toEqual(['Upgrade Chat 2.0', 'Close']);
  done.length = 0;
  alert.mockClear();
  await buttons[0]?.onPress?.();
};

beforeEach(() => {
  done.length = 0;
  isBusy.length = 0;
  isInFront = true;
  return changeLanguage('en');
});

afterEach(() => expect(isBusy.at(-1)).toBe(false));

it('opens the channel of a conversation that has been moved', async () => {
  answer({ getChatChannel: envelope({ channel_id: 'ab' }) });
  await openChat();
  expect(navigateToChannel).toHaveBeenCalledWith('ab');
  expect(alert).not.toHaveBeenCalled();
});

it('does not pull a doctor into a chat who has left meanwhile', async () => {
  isInFront = false;
  answer({ getChatChannel: envelope({ channel_id: 'ab' }) });
  await openChat();
  answer({ createDirectMsg: new Error('refused') });
  await openChat();
  expect(alert).not.toHaveBeenCalled();
  isInFront = true;
  answer({});
  jest.mocked(createGroup).mockImplementation(async () => {
    isInFront = false;
    return {} as never;
  });
  await upgrade();
  expect(navigateToChannel).not.toHaveBeenCalled();
});

it('names the colleague when his chat cannot be reached', async () => {
  answer({ createDirectMsg: new Error('refused') });
  await openChat();
  expect(alert.mock.calls[0]?.[1]).toMatch('the conversation with Lan, please contact');
});

it('moves the conversation, makes its group and opens the channel', async () => {
  answer({});
  await upgrade();
  expect(done).toEqual([
    ['getChatChannel', 'CH7'],
    ['postChatCreateChannel', { twillio_channel_id: 'CH7', next_migrate: false }],
    ['createGroup', 'group_messaging:ab', ['1001', '1007'], '1001'],
  ]);
  expect(tell).toHaveBeenCalledWith('The transition was successful');
  expect(navigateToChannel).toHaveBeenCalledWith('ab');
});

const failed = 'The transition has failed.';

it.each<[string, unknown, Error | undefined, { toast?: string; alert?: string }]>([
  ['has too few members', reply({ code: 200032 }), undefined, {}],
  [
    'has a member who is away',
    reply({ ...moved, user_not_migrate: [{ id: 1007 }] }),
    undefined,
    { toast: 'Cannot convert because Lan has been inactive for a long time.' },
  ],
  ['gets no channel', reply({ migrate_channel_get_streams: {} }), undefined, { alert: failed }],
  ['is refused', envelope(null), undefined, { alert: failed }],
  ['loses the network', new Error('Network Error'), undefined, { alert: failed }],
  ['gets no encryption', reply(moved), new Error('no keys'), { alert: failed }],
])('removes the half-made channel when the conversation %s', async (_, result, group, told) => {
  answer({ postChatCreateChannel: result }, group);
  await upgrade();
  expect(done.at(-1)).toEqual(['postChatDeleteChannel', { twillio_channel_id: 'CH7' }]);
  expect(navigateToChannel).not.toHaveBeenCalled();
  expect(jest.mocked(tell).mock.calls[0]?.[0]).toBe(told.toast);
  expect(alert.mock.calls[0]?.[0]).toBe(told.alert);
});
