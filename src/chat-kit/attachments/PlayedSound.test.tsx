/*
 * Checks what silences a playing sound from outside its own controls: deleting its message clears
 * it, while answering a call pauses it. Both tests begin with `open` and read the shared `sound`
 * store.
 */
import { act, render } from '@testing-library/react-native';
import { callButtons, callsOnScreen } from '../../platform/calls/callsOnScreen';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { nativeHandlers } from '../base/nativeHandlers';
import { PlayedSound } from './PlayedSound';
import { playSound, sound } from './sound';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

const open = () => {
  nativeHandlers.Sound = { Player: () => null } as never;
  const channel = new ChatChannel({ userID: '1' } as never, 'messaging', 'ward');
  const message = { id: '7', type: 'regular' as const, created_at: new Date(7) };
  const attachments = [{ type: 'audio', asset_url: 'a.mp3' }];
  // The channel must hold the message before rendering, since the player looks up the one with
  // `a.mp3` when it mounts.
  channel.hear({ type: 'message.new', message: { ...message, attachments } });
  render(<PlayedSound channel={channel} />);
  act(() => playSound('a.mp3'));
  return { channel, message };
};

it('falls silent when the message is deleted', () => {
  const { channel, message } = open();
  // These updates carry no attachments, so only the id can match: 8 leaves the sound playing, 7
  // ends it.
  const tell = (more: object) =>
    act(() => channel.hear({ type: 'message.updated', message: { ...message, ...more } }));
  tell({ id: '8', type: 'deleted' });
  expect(sound.getState().isPaused).toBe(false);
  tell({ type: 'deleted' });
  expect(sound.getState().uri).toBeUndefined();
});

it('falls silent when the doctor answers a call', () => {
  open();
  act(() => callsOnScreen.add({ uuid: '1', handle: '', name: 'Lan', isIncoming: true }));
  expect(sound.getState().isPaused).toBe(false);
  act(() => callButtons.answer('1'));
  expect(sound.getState().isPaused).toBe(true);
});
