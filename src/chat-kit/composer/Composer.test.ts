import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { asEdited } from '../../platform/encryption/editedText';
import { fileAttachment } from './attachments';
import { Composer, type ComposerHost } from './Composer';

jest.mock('../../utils/newUUID', () => ({ newUUID: () => crypto.randomUUID() }));

type Answer = { resolve(value: { file: string }): void; reject(failure: Error): void };

type KeepFile = NonNullable<ComposerHost['keepFile']>;

/** A service that answers an upload when it is told to. */
const openComposer = () => {
  const answers: Answer[] = [];
  const upload = jest.fn(
    (_uri: string, _name: string, _type: string, { signal }: { signal: AbortSignal }) =>
      new Promise((resolve, reject) => {
        answers.push({ resolve, reject });
        signal.onabort = () => reject(new Error('canceled'));
      }),
  );
  const channel = {
    id: 'noi-tiet',
    sendImage: upload,
    sendFile: upload,
    getConfig: () => ({ max_message_length: 100 }),
  } as unknown as ChatChannel;
  const composer = new Composer(channel);
  const host = {
    encrypt: jest.fn(async (text: string): Promise<string | undefined> => `sealed(${text})`),
    sendMessage: jest.fn<Promise<unknown>, Parameters<ComposerHost['sendMessage']>>(),
    editMessage: jest.fn<Promise<unknown>, Parameters<ComposerHost['editMessage']>>(),
  };
  /** With a phone that keeps files */
  const keeping = {
    ...host,
    keepFile: jest.fn(async (..._: Parameters<KeepFile>) => ({
      copy: 'copy',
      address: 'blob:copy',
    })),
  };
  const type = (text: string) => composer.store.setState({ text });
  const now = composer.store.getState;
  return { composer, host, keeping, answers, type, now, upload };
};

const photo = { uri: 'file:///a.jpg', name: 'a.jpg', mimeType: 'image/jpeg', height: 3, width: 4 };
const settled = () => new Promise((resolve) => setTimeout(resolve));

test('a double tap sends once, and what is typed meanwhile stays', async () => {
  const { composer, host, type, now } = openComposer();
  type('Chào anh');
  host.sendMessage.mockImplementation(async () => type('Chào anh Sơn'));
  await Promise.all([composer.send(host), composer.send(host)]);
  expect(host.sendMessage.mock.calls).toMatchObject([[{ text: 'sealed(Chào anh)' }]]);
  expect(now()).toMatchObject({ text: ' Sơn', sending: false, failure: undefined });
});

test.each([['a text that can not be encrypted', 'encrypt', 'Channel.cannotStart']] as const)(
  '%s stays in the box, with a word',
  async (_, step, failure) => {
    const { composer, keeping: host, type, now } = openComposer();
    composer.uploads.uploadNewImage(photo);
    type('HbA1c 7,1 %');
    host[step].mockRejectedValueOnce(new Error('No'));
    await composer.send(host);
    expect(now()).toMatchObject({ text: 'HbA1c 7,1 %', failure, sending: false });
    await composer.send(host);
    expect(now()).toMatchObject({ text: '', failure: undefined });
    expect(host.sendMessage.mock.lastCall?.[0].text).toBe('sealed(HbA1c 7,1 %)');
  },
);

test('a text waits for the keys of the conversation', async () => {
  const { composer, host, type, now } = openComposer();
  type('Em chào cả nhà');
  host.encrypt.mockResolvedValueOnce(undefined);
  await composer.send(host);
  expect(now()).toMatchObject({ text: 'Em chào cả nhà', failure: 'Channel.awaitsKeys' });
  expect(host.sendMessage).not.toHaveBeenCalled();
});

test('a picture on its way goes with its message, and the next text needs no patience', async () => {
  const { composer, keeping, answers, type, now } = openComposer();
  composer.uploads.uploadNewImage(photo);
  await composer.send(keeping);
  expect(now()).toMatchObject({ uploads: [], sending: false });
  answers[0]?.resolve({ file: 'https://chat/a' });
  const [, begun] = keeping.keepFile.mock.lastCall ?? [];
  expect(await begun?.attachment).toMatchObject({ image_url: 'https://chat/a' });
  type('Gấp');
  await composer.send(keeping);
  expect(keeping.sendMessage.mock.calls).toMatchObject([
    [
      {
        attachments: [{ image_url: 'blob:copy', originalFile: { copy: 'copy', isPicture: true } }],
      },
    ],
    [{ text: 'sealed(Gấp)', attachments: [] }],
  ]);
});

test('a picture that the phone has no room for stays with its text until it has gone up', async () => {
  const { composer, keeping, answers, type, now } = openComposer();
  keeping.keepFile.mockRejectedValue(new Error('The quota is exceeded'));
  composer.uploads.uploadNewImage(photo);
  type('Phim đây');
  const isSent = composer.send(keeping);
  await settled();
  expect(now()).toMatchObject({ text: 'Phim đây', sending: true });
  answers[0]?.resolve({ file: 'https://chat/a' });
  await isSent;
  expect(now()).toMatchObject({ text: '', uploads: [] });
  expect(keeping.sendMessage.mock.lastCall?.[0].attachments).toMatchObject([
    { image_url: 'https://chat/a' },
  ]);
});

test('a picture that has gone up while the text was being encrypted is not kept for another try', async () => {
  const { composer, keeping, answers, type } = openComposer();
  composer.uploads.uploadNewImage(photo);
  await settled();
  type('Phim đây');
  keeping.encrypt.mockImplementationOnce(async (text) => {
    answers[0]?.resolve({ file: 'https://chat/a' });
    await settled();
    return text;
  });
  await composer.send(keeping);
  expect(keeping.keepFile).not.toHaveBeenCalled();
  expect(keeping.sendMessage.mock.lastCall?.[0].attachments).toMatchObject([
    { image_url: 'https://chat/a' },
  ]);
});

test('a text that the service would refuse once encrypted is not sent', async () => {
  const { composer, host, type, now } = openComposer();
  type('a'.repeat(95));
  await composer.send(host);
  expect(host.sendMessage).not.toHaveBeenCalled();
  expect(now().failure).toBe('Channel.textTooLong');
});

test('on a phone that keeps no files the message waits for its pictures, and carries only whole ones', async () => {
  const { composer, host, answers, type, now } = openComposer();
  composer.uploads.uploadNewImage(photo);
  composer.uploads.uploadNewFile({ ...photo, name: 'b.pdf', mimeType: 'application/pdf', size: 9 });
  await settled();
  type('Kết quả');
  const sending = composer.send(host);
  answers[0]?.resolve({ file: 'https://chat/a' });
  answers[1]?.reject(new Error('Network Error'));
  await sending;
  expect(host.sendMessage).not.toHaveBeenCalled();
  expect(now()).toMatchObject({ text: 'Kết quả', uploads: [{}, { state: 'UPLOAD_FAILED' }] });

  const [, failed] = now().uploads;
  if (failed) composer.uploads.upload(failed);
  await settled();
  answers[2]?.resolve({ file: 'https://chat/b' });
  await composer.send(host);
  expect(host.sendMessage.mock.lastCall?.[0].attachments).toMatchObject([
    { type: 'image', image_url: 'https://chat/a', original_height: 3 },
    { type: 'file', asset_url: 'https://chat/b', file_size: 9, title: 'b.pdf' },
  ]);
  expect(now()).toMatchObject({ text: '', uploads: [] });
});

test.each([
  ['image/heic', 'file'],
  ['image/tiff', 'file'],
  ['image/svg+xml', 'file'],
  ['image/vnd.djvu', 'file'],
  ['image/jpeg', 'image'],
  ['audio/amr', 'file'],
  ['audio/x-ms-wma', 'file'],
  ['audio/x-m4a', 'audio'],
  ['video/x-msvideo', 'video'],
])('of type %s, a file goes as one that everybody can open: %s', (mimeType, type) => {
  const file = { uri: 'file:///a', name: 'a', mimeType };
  expect(fileAttachment(file, { file: 'https://chat/a' }).type).toBe(type);
});

test('a picture that is taken away is not sent any further', async () => {
  const { composer, host, type, now, upload } = openComposer();
  composer.uploads.uploadNewImage(photo);
  await settled();
  type('Không cần ảnh');
  const sending = composer.send(host);
  composer.uploads.remove(now().uploads[0]?.id ?? '');
  await sending;
  expect(upload.mock.lastCall?.[3].signal.aborted).toBe(true);
  expect(host.sendMessage.mock.lastCall?.[0].attachments).toEqual([]);
});

test('a picture that is taken out while the text is being encrypted does not go', async () => {
  const { composer, keeping, now } = openComposer();
  composer.uploads.uploadNewImage(photo);
  composer.uploads.uploadNewImage({ ...photo, name: 'b.jpg' });
  keeping.encrypt.mockImplementation(async (text) => {
    composer.uploads.remove(now().uploads[0]?.id ?? '');
    return text;
  });
  await composer.send(keeping);
  expect(keeping.sendMessage.mock.lastCall?.[0].attachments).toMatchObject([{ fallback: 'b.jpg' }]);

  composer.uploads.uploadNewImage(photo);
  await composer.send(keeping);
  expect(keeping.sendMessage).toHaveBeenCalledTimes(1);
});

test('types that the service refuses are marked and hold back the message', async () => {
  const { composer, host, answers, upload, now } = openComposer();
  const rules = { blocked_file_extensions: ['.exe'], blocked_mime_types: [] };
  const settings = { app: { file_upload_config: rules, image_upload_config: rules } };
  composer.uploads.uploadNewFile({ uri: 'file:///a', name: 'a.EXE' }, settings);
  expect(upload).not.toHaveBeenCalled();
  composer.uploads.uploadNewFile({ uri: 'file:///b', name: 'b.xyz' }, settings);
  await settled();
  answers[0]?.reject(new Error('File extension .xyz is not supported'));
  await settled();
  expect(now().uploads.map(({ state }) => state)).toEqual(['NOT_SUPPORTED', 'NOT_SUPPORTED']);
  await composer.send(host);
  expect(host.sendMessage).not.toHaveBeenCalled();
});

const message: ChatMessage = {
  id: 'm1',
  type: 'regular',
  created_at: '',
  text: 'sealed(Giường 11)',
  attachments: [{ type: 'image', image_url: 'https://chat/x' }],
  mentioned_users: [{ id: '7', name: 'Lan' }],
};

test('a change goes to the service, and what was being written comes back', async () => {
  const { composer, host, type, now } = openComposer();
  type('Mai em');
  composer.quote({ ...message, id: 'm0' });
  composer.edit(message, 'Giường 11');
  expect(now()).toMatchObject({ text: 'Giường 11', quotedMessage: undefined });
  composer.stopEditing();
  expect(now()).toMatchObject({ text: 'Mai em', quotedMessage: { id: 'm0' } });

  composer.edit(message, 'Giường 11');
  type('Giường 12 @Lan');
  host.editMessage.mockRejectedValueOnce(new Error('Network Error'));
  await composer.send(host);
  expect(now()).toMatchObject({ text: 'Giường 12 @Lan', editing: { message: { id: 'm1' } } });
  await composer.send(host);
  expect(host.editMessage.mock.lastCall?.[0]).toMatchObject({
    id: 'm1',
    text: `sealed(${asEdited('Giường 12 @Lan')})`,
    mentioned_users: ['7'],
    attachments: message.attachments,
  });
  expect(now()).toMatchObject({ text: 'Mai em', editing: undefined });
  expect(host.sendMessage).not.toHaveBeenCalled();
});

test('a correction that is given up while its new picture goes up is not sent', async () => {
  const { composer, host } = openComposer();
  composer.edit(message, 'Giường 11');
  composer.uploads.uploadNewImage(photo);
  await settled();
  const sending = composer.send(host);
  composer.stopEditing();
  await sending;
  expect(host.editMessage).not.toHaveBeenCalled();
});

test('a correction does not wait for a film of the message that was set aside', async () => {
  const { composer, host, type, now, answers } = openComposer();
  composer.uploads.uploadNewFile({ ...photo, name: 'a.mp4', mimeType: 'video/mp4' });
  await settled();
  composer.edit(message, 'Giường 11');
  type('Giường 12');
  await composer.send(host);
  expect(host.editMessage.mock.lastCall?.[0].text).toBe(`sealed(${asEdited('Giường 12')})`);
  answers[0]?.resolve({ file: 'https://chat/a' });
  await settled();
  expect(now().uploads).toMatchObject([{ state: 'UPLOADED' }]);
});

test('what is changed while a correction is on its way is not lost', async () => {
  const { composer, host, type, now } = openComposer();
  composer.edit(message, 'Giường 11');
  type('Giường 12');
  host.editMessage.mockImplementationOnce(async () => type('Giường 12, tầng 3'));
  await composer.send(host);
  expect(now()).toMatchObject({ text: 'Giường 12, tầng 3', editing: { text: 'Giường 12' } });
  await composer.send(host);
  expect(host.editMessage.mock.lastCall?.[0].text).toBe(`sealed(${asEdited('Giường 12, tầng 3')})`);
  expect(now().editing).toBeUndefined();
});

test('a correction that is begun anew while it is on its way ends with it', async () => {
  const { composer, host, type, now } = openComposer();
  type('Mai em');
  composer.edit(message, 'Giường 12');
  host.editMessage.mockImplementationOnce(async () => composer.edit(message, 'Giường 12'));
  await composer.send(host);
  expect(now()).toMatchObject({ text: 'Mai em', editing: undefined });
});

test('only people who are still named are told, each once', async () => {
  const { composer, host, type } = openComposer();
  const [lan, son] = [
    { id: '7', name: 'Lan' },
    { id: '8', name: 'Sơn' },
  ];
  composer.store.setState({ mentionedUsers: [lan, son, lan] });
  type('@Lan xem giúp, @Lan nhé');
  await composer.send(host);
  expect(host.sendMessage.mock.lastCall?.[0].mentioned_users).toEqual(['7']);

  const lananh = { id: '9', name: 'Lan Anh' };
  composer.store.setState({ mentionedUsers: [lan, lananh, { id: '10', name: 'La' }] });
  type('@Lan Anh trực giúp');
  await composer.send(host);
  expect(host.sendMessage.mock.lastCall?.[0].mentioned_users).toEqual(['9']);

  composer.store.setState({ mentionedUsers: [{ id: '11', name: 'Mai ' }] });
  type('Nhờ @Mai, giường 12');
  await composer.send(host);
  expect(host.sendMessage.mock.lastCall?.[0].mentioned_users).toEqual(['11']);
});
