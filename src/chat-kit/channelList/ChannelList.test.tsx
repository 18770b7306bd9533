/*
 * Draws the list with a bare store in place of the paged channels and a row that shows nothing,
 * and counts how often `taps.move` is called.
 */
import { act, render } from '@testing-library/react-native';
import { createStore } from 'zustand/vanilla';
import { taps } from '../../utils/taps';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelList } from './ChannelList';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with `mock`. It is read at each call, so a test can change it.
 */
let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));
jest.mock('./ChannelPreview', () => ({ ChannelPreview: () => null }));

test('a chat that comes up takes no tap that was meant for another, and disturbs none elsewhere', () => {
  const move = jest.spyOn(taps, 'move');
  const [ward, surgery] = [{ cid: 'ward' }, { cid: 'surgery' }];
  const state = createStore<object>(() => ({ channels: [ward, surgery], unsent: [] }));
  const list = () => (
    <ChatContext value={{ paged: { state } } as unknown as ChatContextValue}>
      <ChannelList />
    </ChatContext>
  );
  const { rerender } = render(list());
  expect(move).not.toHaveBeenCalled();
  act(() => state.setState({ channels: [surgery, ward] }));
  expect(move).toHaveBeenCalledTimes(1);

  // The order changes back while the list is out of focus. Neither that change nor the return may
  // count as a move, so the total stays at 1.
  mockIsFocused = false;
  rerender(list());
  act(() => state.setState({ channels: [ward, surgery] }));
  mockIsFocused = true;
  rerender(list());
  expect(move).toHaveBeenCalledTimes(1);
});
