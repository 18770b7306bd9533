/*
 * Renders the attachments of a made-up message and checks what can be seen, what a touch sets off
 * and what is left out. Most tests go through show, which supplies the contexts with mocks and
 * returns the cover store and the long press. Native handlers decide whether films and sounds can
 * be played, so tests that depend on them register their own. Several tests feed in malformed
 * values, as a message may hold anything a script has sent.
 */
import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { ReactNode } from 'react';
import { Linking } from 'react-native';
import { Photo } from '../../Components/pictures/Photo';
import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { agree } from '../../testing/agree';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { chatTexts } from '../base/chatTexts';
import { registerNativeHandlers } from '../base/nativeHandlers';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { Avatar } from '../message/Avatar';
import { CoverContext, createCover } from './cover';
import { MessageFiles } from './MessageFiles';

/**
 * Shared by the tests, which is why they look at its last call only.
 */
const openFile = jest.fn();
/**
 * Has just what these tests need of a channel. sendAction answers with an empty object, so without
 * a new message.
 */
const channel = {
  state: { messages: [] as ChatMessage[], removeMessage: jest.fn() },
  hear: jest.fn(),
  sendAction: jest.fn(async () => ({})),
};

/**
 * The message is drawn twice, once for its files and once for its previews. Each attachment
 * belongs to just one of the two, so the counts below are not doubled.
 */
const show = (...attachments: ChatAttachment[]) => {
  const message = { id: 'm', type: 'regular', created_at: '2026-01-01', attachments } as const;
  const onLongPress = jest.fn();
  const cover = createCover();
  render(
    <ChatContext value={{ openFile } as Partial<ChatContextValue> as ChatContextValue}>
      <ChannelContext value={{ channel } as unknown as ChannelContextValue}>
        <CoverContext value={cover}>
          <MessageFiles message={message} onLongPress={onLongPress} />
          <MessageFiles arePreviews message={message} onLongPress={onLongPress} />
        </CoverContext>
      </ChannelContext>
    </ChatContext>,
  );
  return { cover, onLongPress };
};

/**
 * Says "online" all the time, so that only onlineManager can tell the avatar of an outage.
 */
const Online = ({ children }: { children: ReactNode }) => (
  <ChatContext value={{ isOnline: true } as ChatContextValue}>{children}</ChatContext>
);

/**
 * Draws nothing; that a player is registered at all is what counts.
 */
const Player = () => null;
const picture = {
  type: 'image',
  image_url: 'http://localhost:4000/files/1.png',
  fallback: '1.png',
};
const film = { type: 'video', asset_url: 'http://localhost:4000/files/2.mp4', title: '2.mp4' };
/**
 * Its og_scrape_url makes it a card, even when a test gives it the type of a film.
 */
const page = {
  title: 'Hướng dẫn',
  og_scrape_url: 'https://page',
  image_url: 'http://localhost:4000/files/3.png',
};

it('opens the gallery with what can be seen, and files in their viewer', () => {
  registerNativeHandlers({ Video: Player });
  // The title begins with an invisible right-to-left mark, which could turn the order in which the
  // name is shown.
  const turned = { ...film, title: '\u200f2.mp4' };
  const paper = { type: 'file', asset_url: 'http://localhost:4000/files/4.docx', title: '4.docx' };
  const small = { type: 'image', thumb_url: 'http://localhost:4000/files/5.png' };
  const { cover, onLongPress } = show(picture, turned, small, paper);
  fireEvent.press(screen.getByRole('button', { name: /2.mp4/ }));
  // The gallery keeps the order of the message and leaves the document out. The picture that has
  // only a thumb_url is listed by that, and the touched film is where it starts.
  expect(cover.getState().gallery).toMatchObject({
    photos: [
      { uri: 'http://localhost:4000/files/1.png' },
      { uri: 'http://localhost:4000/files/2.mp4' },
      { uri: 'http://localhost:4000/files/5.png' },
    ],
    start: { type: 'video' },
  });
  fireEvent.press(screen.getByRole('button', { name: /4.docx/ }));
  expect(openFile.mock.lastCall[1]).toEqual({
    url: 'http://localhost:4000/files/4.docx',
    title: '4.docx',
  });
  // A long press on a single tile reaches the handler of the message.
  fireEvent(screen.getByRole('button', { name: /1.png/ }), 'longPress');
  expect(onLongPress).toHaveBeenCalledTimes(1);
});

it('tries a picture again after an outage that the chat’s own line has outlived', () => {
  render(<Avatar name="Anh Lê" size={40} />, { wrapper: Online });
  const photo = () => screen.UNSAFE_queryByType(Photo);
  const hearNetwork = (isOnline: boolean) => act(() => onlineManager.setOnline(isOnline));
  // The network goes before the picture fails, so that its return can be the sign to try again.
  hearNetwork(false);
  act(() => photo()?.props.onError());
  // After the failure the avatar does without a photo, until the network is back.
  expect(photo()).toBeNull();
  hearNetwork(true);
  expect(photo()).not.toBeNull();
});

it('takes a film for a file where nothing plays it, and a preview for the way to its page', () => {
  // With no player the film is drawn as a file, and a touch hands it to openFile.
  registerNativeHandlers({ Video: null });
  agree();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  show(film, { ...page, type: 'video' });
  fireEvent.press(screen.getByRole('button', { name: /2.mp4/ }));
  expect(openFile.mock.lastCall[1].title).toBe('2.mp4');
  fireEvent.press(screen.getByRole('link', { name: /Hướng dẫn/ }));
  // The address has gained a slash at its end: what is opened is the address from pageAddress, not
  // the raw text.
  expect(open).toHaveBeenCalledWith('https://page/');
});

it('lets the sender choose a moving picture before it is sent', async () => {
  // All three share the name "do" and differ by value, as the answer is sent as a pair of name and
  // value.
  const actions = ['Send', 'Shuffle', 'Cancel'].map((text) => ({ name: 'do', value: text, text }));
  const giphy = {
    fixed_height: { url: 'http://localhost:4000/files/5.gif', width: '400', height: '200' },
  };
  show({ type: 'giphy', title: 'hello', giphy, actions });
  // Exactly three: the actions aren't repeated below the picture, and the proposed picture is no
  // button itself.
  expect(screen.getAllByRole('button')).toHaveLength(3);
  // The async act waits until the promise of sendAction has been dealt with; without it the check
  // of hear could come too early.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Cancel' })));
  expect(channel.sendAction).toHaveBeenCalledWith('m', { do: 'Cancel' });
  // After the empty answer the channel hears once, and only, that the message is gone.
  expect(channel.hear.mock.calls).toEqual([[{ type: 'message.gone', message_id: 'm' }]]);
});

it('names a file and a page as they are written', () => {
  // The mark at the start must be gone from what is shown, as the search below is for the exact
  // text.
  const title = '\u200f1 - 0 - 2.pdf';
  // The ending is in capitals and followed by a query with a dot of its own. Neither may lead to a
  // second ending after the name.
  const asset_url = 'http://localhost:4000/files/5.PDF?Signature=b.c';
  show({ type: 'file', asset_url, title }, { type: 'text', title });
  expect(screen.getAllByText('1 - 0 - 2.pdf')).toHaveLength(2);
});

it('takes the words of a script for no colleague’s: only a page has an author', () => {
  const words = { author_name: 'Phạm Thị Ngọc Lan', text: '50 mg morphin' };
  // One without and one with a picture, as the card draws the author in a different place for
  // each.
  show({ type: 'x', ...words }, { type: 'x', image_url: picture.image_url, ...words });
  expect(screen.getAllByText('50 mg morphin')).toHaveLength(2);
  expect(screen.queryByText('Phạm Thị Ngọc Lan')).toBeNull();
  screen.unmount();
  // Words in place of an address don't make a page, so the author stays out here too.
  show({ og_scrape_url: 'Phạm Thị Ngọc Lan', ...words });
  expect(screen.queryByText('Phạm Thị Ngọc Lan')).toBeNull();
  screen.unmount();
  // A null must not turn into the word "null" on the card.
  show({ og_scrape_url: null as never, ...words });
  expect(screen.queryByText('null')).toBeNull();
});

it('lets only the address of a page look like a link, not an author who is called one', () => {
  show({ og_scrape_url: 'https://khoa-noi.zeva.vn.a.test/x', author_name: 'zeva.vn/don-thuoc' });
  const site = screen.getByText('khoa-noi.zeva.vn.a.test');
  expect(site).toHaveStyle(chatTexts.link);
  // The site has no limit of lines, so its end can't be cut off, and the end of a host name tells
  // whose it is.
  expect(site.props.numberOfLines).toBeUndefined();
  expect(screen.getByText('zeva.vn/don-thuoc')).not.toHaveStyle({ color: chatTexts.link.color });
});

it('names a program as one, whatever its sender calls it', () => {
  show({ type: 'file', asset_url: 'http://localhost:4000/files/6.hta', title: 'Phim.pdf' });
  // The ending of the address is added when the title hides it, so the name shows what would be
  // opened.
  expect(screen.getByText('Phim.pdf.hta')).toBeOnTheScreen();
});

it('draws no picture that a message holds in itself: no server has seen how large it is', () => {
  show({ ...picture, image_url: 'data:image/svg+xml,<svg/>' });
  expect(screen.UNSAFE_queryAllByType(Photo)).toEqual([]);
});

// Too large, negative, a number as text, and objects. The last one throws when it is turned into
// text or a number, so it has to be sorted out before that.
it.each<unknown>([9e99, -5_000_000, '9e99', {}, { toString: 1 }])(
  'tells no size or length of %p',
  (odd) => {
    registerNativeHandlers({ Sound: { Player } });
    const file = {
      asset_url: picture.image_url,
      file_size: odd as number,
      duration: odd as number,
    };
    show({ ...file, type: 'file', title: 'a.pdf' }, { ...file, type: 'audio', title: 'b.mp3' });
    // No text may end in B, as a size in bytes, kB or MB would.
    expect(screen.queryByText(/B$/)).toBeNull();
    // The sound falls back to a length of zero instead of showing the odd value.
    expect(screen.getByText('00:00')).toBeOnTheScreen();
  },
);

it('shows the rest of a message in which a script has put what no app sends', () => {
  // Nothing at all, an object for an address, a list for a title, and actions that are no list or
  // hold a null. None of them may throw, as that would take the whole message along.
  const odd = [
    null,
    { ...picture, image_url: {} },
    { title: ['a'] },
    { ...page, actions: 'a' },
    { ...page, actions: [null] },
  ];
  const file = { type: 'file', asset_url: picture.image_url, title: 'a.pdf' };
  const nameless = { ...file, type: 'audio', title: null as unknown as string };
  show(...(odd as ChatAttachment[]), file, nameless);
  // One button for the file and one for the sound without a name; the odd attachments add none.
  expect(screen.getAllByRole('button')).toHaveLength(2);
});

it('leaves room for the other messages, however high a moving picture is said to be', () => {
  const giphy = { fixed_height: { url: picture.image_url, width: '200', height: '99999' } };
  show({ type: 'giphy', title: 'hello', giphy });
  // The limit is the greatest width, 270, and not the usual height of 170.
  expect(screen.getByRole('button', { name: 'hello' })).toHaveStyle({ height: 270 });
});

it('shows pictures wherever they lie: photos, moving ones, those of pages and of people', () => {
  // Neither the host nor an ending tells that this is a picture.
  const url = 'https://cdn.test/vet-thuong';
  const giphy = { fixed_height: { url, width: '400', height: '200' } };
  const shown = [
    { ...picture, image_url: url },
    { type: 'giphy', giphy },
    { title: 'Tin', og_scrape_url: 'https://page.test', image_url: url },
  ];
  show(...shown);
  render(<Avatar image={url} name="Anh Lê" size={40} />, { wrapper: Online });
  for (const photo of screen.UNSAFE_getAllByType(Photo)) expect(photo.props.source).toBe(url);
});

it('links to an unencrypted picture, which no phone would show', () => {
  agree();
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  show({ ...picture, image_url: 'http://cdn.test/x.png' });
  expect(screen.UNSAFE_queryAllByType(Photo)).toEqual([]);
  fireEvent.press(screen.getByRole('link', { name: /cdn.test/ }));
  // As there is no page, the card leads to the picture's own address, unchanged.
  expect(open).toHaveBeenCalledWith('http://cdn.test/x.png');
});
