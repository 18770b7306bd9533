/*
 * Renders the real `TabBar` with the real store and looks at it as a screen reader would, by roles
 * and labels. `open` signs a doctor in, gives him a profile and renders; the tests then press tabs
 * or let the chat client speak. The store is shared and isn't reset in between, so each test sets
 * what it depends on or compares with the value before.
 */
import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppContext } from '../navigation/AppContext';
import type { ChatClient } from '../platform/chat/ChatClient';
import { findWorkspace } from '../session/services/workspace';
import { SetDoctorInfoReducer, SetWorkspaceAction, setAuthStack } from '../store/actions';
import type { DoctorInfo, Session } from '../store/records';
import { store } from '../store/store';
import { queryClient } from '../utils/queryClient';
import { TabBar } from './TabBar';

jest.mock('../session/services/workspace', () => ({ findWorkspace: jest.fn(async () => {}) }));
// The tabs' screens belong to their areas.
jest.mock('./screenOf', () => ({ tabOf: () => () => null }));
// The default home is drawn by nothing here, so its module needn't be loaded for a test of the
// tabs.
jest.mock('../Screen/Home/DefaultHome', () => null);

globalThis.$amp = { logEvent() {} } as never;

afterAll(() => queryClient.clear());

/**
 * The id may be a number or a string, as the cases below use both: '4' must count as the same
 * hospital as 4.
 */
const member = (org_id: number | string) => ({ org_id, is_default: 0 as const });

/**
 * The session and the profile go into the store before rendering, because the tabs are chosen from
 * the profile and only a loading overlay shows without one.
 */
const open = (profile: DoctorInfo, chatClient: ChatClient | null = null) => {
  store.dispatch(setAuthStack({ doctorID: 501 } as Session));
  store.dispatch(SetDoctorInfoReducer({ id: 501, ...profile }));
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <AppContext value={{ chatClient }}>
          <NavigationContainer>
            <TabBar />
          </NavigationContainer>
        </AppContext>
      </QueryClientProvider>
    </Provider>,
  );
};

const labels = () => screen.getAllByRole('tab').map((tab) => tab.props.accessibilityLabel);

// The order of the labels is checked as well. The last doctor belongs to the hospital too, yet
// gets the conference tabs: the flag goes before the membership.
test.each<[string, DoctorInfo, string[]]>([
  ['most', { org_member: [] }, ['Home', 'Chat', 'HSSK', 'Circle', 'Conference']],
  [
    'members of the hospital',
    { org_member: [member(201), member('4')] },
    ['Home', 'BAĐT', 'Chat', 'HSSK', 'Circle'],
  ],
  [
    'those who only attend conferences',
    { is_conf_newuser: true, org_member: [member(4)] },
    ['Home', 'Chat', 'Circle', 'Conference', 'Tài khoản'],
  ],
])('the tabs of %s', (_, profile, expected) => {
  open(profile);
  expect(labels()).toEqual(expected);
});

test('a search is closed on the way to the care plans, not by a second tap', () => {
  open({});
  const signal = () => store.getState().SettingReducer.resetHeaderCustom;
  // The signal flips with each reset, so its value means nothing by itself. It also shows a reset
  // too many: if the second tap on HSSK sent another, the signal would be back at `before`.
  const before = signal();
  fireEvent.press(screen.getByRole('tab', { name: 'Circle' }));
  expect(signal()).toBe(before);
  fireEvent.press(screen.getByRole('tab', { name: 'HSSK' }));
  fireEvent.press(screen.getByRole('tab', { name: 'HSSK' }));
  expect(signal()).toBe(!before);
  expect(screen.getByRole('tab', { selected: true }).props.accessibilityLabel).toBe('HSSK');
});

test('unread chats show on their tab as the chat service counts them', () => {
  // Takes the place of the listener that the tab bar registers, so the test can send events as the
  // chat service would.
  let tell: (event: { total_unread_count?: number }) => void = () => {};
  const on = (listener: typeof tell) => {
    tell = listener;
    return { unsubscribe() {} };
  };
  open({}, { user: { total_unread_count: 0 }, on } as unknown as ChatClient);
  // Chat is second in the common set, which an empty profile gets.
  const chatTab = () => labels()[1];
  expect(chatTab()).toBe('Chat');
  act(() => tell({ total_unread_count: 3 }));
  expect(chatTab()).toBe('Chat, Chưa đọc');
  // An event without a count must not clear the dot; the 0 that follows must.
  act(() => tell({}));
  expect(chatTab()).toBe('Chat, Chưa đọc');
  act(() => tell({ total_unread_count: 0 }));
  expect(chatTab()).toBe('Chat');
});

test('a doctor without a workspace goes on with the first that lets him in, whatever tab is open', async () => {
  jest.useFakeTimers();
  store.dispatch(SetWorkspaceAction(null));
  open({});
  fireEvent.press(screen.getByRole('tab', { name: 'HSSK' }));
  // Calls made while the tabs were being opened are forgotten, so only those of the minute that
  // follows are counted.
  const find = jest.mocked(findWorkspace).mockClear();
  // The search ends by putting a workspace into the store. After that a minute of faked time must
  // bring no second search.
  find.mockImplementation(async () => void store.dispatch(SetWorkspaceAction(301)));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(find).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
