import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { registerNativeHandlers } from '../base/nativeHandlers';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { CoverContext, createCover } from '../overlay/cover';
import { MessageFiles } from './MessageFiles';

const openFile = jest.fn();
const channel = {
  state: { messages: [] as ChatMessage[], removeMessage: jest.fn() },
  hear: jest.fn(),
  sendAction: jest.fn(async () => ({})),
};

const show = (...attachments: ChatAttachment[]) => {
  const message = { id: 'm', type: 'regular', created_at: '2026-01-01', attachments } as const;
  const onLongPress = jest.fn();
  const cover = createCover();
  render(
    <ChatContext value={{ openFile } as Partial<ChatContextValue> as ChatContextValue}>
      <ChannelContext value={{ channel } as unknown as ChannelContextValue}>
        <CoverContext value={cover}>
          <MessageFiles message={message} onLongPress={onLongPress} />
        </CoverContext>
      </ChannelContext>
    </ChatContext>,
  );
  return { cover, onLongPress };
};

const Player = () => null;
const picture = { type: 'image', image_url: 'https://a/1.png', fallback: '1.png' };
const film = { type: 'video', asset_url: 'https://a/2.mp4', title: '2.mp4' };
const page = { title: 'Hướng dẫn', og_scrape_url: 'https://page', image_url: 'https://a/3.png' };

it('opens the gallery with what can be seen, and files in their viewer', () => {
  registerNativeHandlers({ Video: Player });
  const { cover, onLongPress } = show(picture, film, { ...film, type: 'file', title: '4.docx' });
  fireEvent.press(screen.getByRole('button', { name: /2.mp4/ }));
  expect(cover.getState().gallery).toMatchObject({
    photos: [{ uri: 'https://a/1.png' }, { uri: 'https://a/2.mp4' }],
    start: { type: 'video' },
  });
  fireEvent.press(screen.getByRole('button', { name: /4.docx/ }));
  expect(openFile.mock.lastCall[0]).toEqual({ url: 'https://a/2.mp4', title: '4.docx' });
  fireEvent(screen.getByRole('button', { name: /1.png/ }), 'longPress');
  expect(onLongPress).toHaveBeenCalledTimes(1);
});

it('takes a film for a file where nothing plays it, and a preview for the way to its page', () => {
  registerNativeHandlers({ Video: null });
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  show(film, { ...page, type: 'video' });
  fireEvent.press(screen.getByRole('button', { name: /2.mp4/ }));
  expect(openFile.mock.lastCall[0].title).toBe('2.mp4');
  fireEvent.press(screen.getByRole('link', { name: /Hướng dẫn/ }));
  expect(open).toHaveBeenCalledWith('https://page');
});

it('lets the sender choose a moving picture before it is sent', async () => {
  const actions = ['Send', 'Shuffle', 'Cancel'].map((text) => ({ name: 'do', value: text, text }));
  const giphy = { fixed_height: { url: 'https://a/5.gif', width: '400', height: '200' } };
  show({ type: 'giphy', title: 'hello', giphy, actions });
  expect(screen.getAllByRole('button')).toHaveLength(3);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Cancel' })));
  expect(channel.sendAction).toHaveBeenCalledWith('m', { do: 'Cancel' });
  expect(channel.hear.mock.calls).toEqual([[{ type: 'message.gone', message_id: 'm' }]]);
});
