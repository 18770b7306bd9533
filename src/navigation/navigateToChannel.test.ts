/*
 * Checks, with a mocked navigation service, whether a chat is opened on top, in the place of the
 * front screen or not at all. Each row gives the route in front and the expected numbers of calls.
 */
import { navigateToChannel } from './navigateToChannel';
import { navigate, navigationRef, replace } from './navigationService';

jest.mock('./navigationService', () => ({
  navigate: jest.fn(),
  navigationRef: { getCurrentRoute: jest.fn() },
  replace: jest.fn(),
}));

test.each([
  ['above a thread', 'ThreadScreen', { channelId: 'ward' }, [1, 0]],
  ['in the place of another chat', 'ChannelScreen', { channel: { id: 'night' } }, [0, 1]],
  ['not again when it is in front', 'ChannelScreen', { channelId: 'ward' }, [0, 0]],
])('a chat opens %s', (_, name, params, calls) => {
  jest.mocked(navigationRef.getCurrentRoute).mockReturnValue({ key: '1', name, params } as never);
  navigateToChannel('ward');
  // The counts are of `navigate`, then `replace`. They hold only with mocks cleared between rows:
  // the second expects 0 calls of `navigate` after the first made 1.
  expect([navigate, replace].map((open) => jest.mocked(open).mock.calls.length)).toEqual(calls);
});
