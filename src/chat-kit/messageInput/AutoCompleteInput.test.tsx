/*
 * Checks that Enter right after a typed mention completes the mention instead of sending. The
 * input is drawn around a real composer, whose store the test fills directly, so no suggestions
 * have to be shown first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { Composer } from '../composer/Composer';
import { AutoCompleteInput } from './AutoCompleteInput';
import { MessageInputContext, type MessageInputContextValue } from './MessageInputContext';

jest.mock('../../utils/newUUID');
// Any key counts as the one that sends, so the event below needs no key of its own.
jest.mock('../../utils/isSendKey', () => ({ isSendKey: () => true }));
jest.mock('./textBox');

/**
 * All three colleagues share one name; only the id tells who was meant.
 */
const lan = (id: string) => ({ id, name: 'Nguyễn Thị Lan' });

it('names the colleague who was chosen last, however fast Enter follows', () => {
  // Id 1 is the doctor himself, so 3 is the one left to be found. Id 2 stands in the draft as
  // mentioned before and must give way to 3.
  const state = { members: {}, watchers: { own: lan('1'), other: lan('3') } };
  const channel = { state, ownId: '1' } as unknown as ChatChannel;
  const composer = new Composer(channel);
  const sendMessage = jest.fn();
  const value = { channel, composer, inputBox: { current: null }, sendMessage };
  render(
    <MessageInputContext value={value as unknown as MessageInputContextValue}>
      <AutoCompleteInput cooldownActive={false} />
    </MessageInputContext>,
  );
  const text = 'Nhờ @lan';
  act(() => composer.store.setState({ text, caret: text.length, mentionedUsers: [lan('2')] }));
  fireEvent(screen.getByLabelText('Gửi tin nhắn'), 'keyPress', { preventDefault() {} });
  expect(sendMessage).not.toHaveBeenCalled();
  const { text: written, mentionedUsers } = composer.store.getState();
  expect([written, mentionedUsers]).toEqual(['Nhờ @Nguyễn Thị Lan ', [lan('3')]]);
});
