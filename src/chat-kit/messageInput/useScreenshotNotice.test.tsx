/*
 * Checks that a screenshot in a thread sends one encrypted notice, and none while a full-screen
 * meeting lies above. Real hooks run here; the screenshot listener, the navigation focus and the
 * encryption are replaced. Both hooks are rendered side by side, so what they share has to be
 * state outside their trees.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useCardGuard } from '../../meeting/useCardGuard';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { useScreenshotNotice } from './useScreenshotNotice';

/**
 * Holds the listeners that are registered at the moment. The prefix "mock" is needed: Jest lifts
 * jest.mock above the other code and lets its factory use outer variables of such names.
 */
const mockListeners = new Set<() => void>();
jest.mock('./onScreenshot', () => ({
  onScreenshot(listener: () => void) {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

/**
 * Marks the text instead of encrypting it, so the expectation below can tell that it went through
 * the group.
 */
const group = { encrypt: async (text: string) => `encrypted ${text}` };
const value = { client: {}, decryptedTexts: { groupOf: async () => group } };
const wrapper = ({ children }: { children: ReactNode }) => (
  <ChatContext value={value as unknown as ChatContextValue}>{children}</ChatContext>
);

test('the members learn of a picture of their chat, not of one of a meeting above it', async () => {
  const channel = { id: 'ward', data: {}, state: { members: {} } } as unknown as ChatChannel;
  const sent = jest.fn();
  await renderHook(() => useScreenshotNotice({ channel, threadId: 'm1' }, sent), { wrapper });
  // The async act also waits for the encryption, which ends after the listener has returned.
  const takePicture = () => act(async () => mockListeners.forEach((tell) => void tell()));

  const meeting = await renderHook(
    ({ isFullScreen }: { isFullScreen: boolean }) => useCardGuard(isFullScreen, () => {}),
    { initialProps: { isFullScreen: true } },
  );
  await takePicture();
  expect(sent).not.toHaveBeenCalled();

  // The guard stays mounted and merely leaves full screen; that must be enough for the notices to
  // resume.
  await meeting.rerender({ isFullScreen: false });
  await takePicture();
  expect(sent).toHaveBeenCalledTimes(1);
  // An answer in a thread carries its parent and is shown in the channel too.
  expect(sent).toHaveBeenCalledWith({
    text: 'encrypted _Tôi vừa chụp ảnh màn hình_',
    attachments: [],
    mentioned_users: [],
    parent_id: 'm1',
    show_in_channel: true,
  });
});
