import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatAppSettings } from '../../platform/chat/records';
import type { BegunUpload } from '../../platform/chatStore/KeptFiles';
import { newUUID } from '../../utils/newUUID';
import { rememberOwnPhoto } from '../attachments/ownPhotos';
import type { PickedFile, PickedPicture } from '../base/nativeHandlers';
import { fileAttachment, pictureAttachment } from './attachments';
import type { ComposerStore } from './composerState';
import { sayTooLarge } from './fileLimits';
import { FileTooLarge, fileToSend } from './fileToSend';
import type { FileUpload, ImageUpload } from './uploadRecords';

/** The service doesn't accept this type of file, so trying again is useless. */
const REFUSED = /File (extension \.\w{2,4}|type \S+) is not supported/;

type Rules = ChatAppSettings['app'][keyof ChatAppSettings['app']];
type Picked = Pick<ImageUpload, 'kind' | 'file'> | Pick<FileUpload, 'kind' | 'file'>;

type Running = BegunUpload & { end: Promise<unknown> };

const isBlocked = ({ name, mimeType = '' }: PickedFile, rules?: Partial<Rules>) =>
  !!rules?.blocked_file_extensions?.some((ending) => name.toLowerCase().endsWith(ending)) ||
  !!rules?.blocked_mime_types?.includes(mimeType);

/** The pictures and files of one composer. Each goes to the service as soon as it is added. */
export class Uploads {
  private readonly store: ComposerStore;
  private readonly channel: ChatChannel;
  private readonly running = new Map<string, Running>();

  constructor(store: ComposerStore, channel: ChatChannel) {
    this.store = store;
    this.channel = channel;
  }

  uploadNewImage(file: PickedPicture, settings?: ChatAppSettings | null) {
    this.add({ kind: 'image', file }, settings?.app?.image_upload_config);
  }

  uploadNewFile(file: PickedFile, settings?: ChatAppSettings | null) {
    this.add({ kind: 'file', file }, settings?.app?.file_upload_config);
  }

  /** Also tries again what has failed. */
  upload(upload: ImageUpload | FileUpload) {
    const { id } = upload;
    if (this.running.has(id)) return;
    if (!this.channel.id) return this.change(id, { state: 'CHOSEN' });
    const controller = new AbortController();
    const fail = (failure: Error) => {
      if (failure instanceof FileTooLarge) {
        sayTooLarge();
        this.remove(id);
      }
      const isRefused = REFUSED.test(failure.message);
      this.change(id, { state: isRefused ? 'NOT_SUPPORTED' : 'UPLOAD_FAILED' });
    };

    this.change(id, { state: 'UPLOADING', progress: 0 });
    const attachment = this.send(upload, controller.signal);
    const end = attachment
      .then((sent) => this.change(id, { attachment: sent, state: 'UPLOADED' }), fail)
      .finally(() => this.running.delete(id));
    this.running.set(id, { abort: () => controller.abort(), attachment, end });
  }

  underWay(id: string): BegunUpload | undefined {
    return this.running.get(id);
  }

  /** Leaves an upload to its message, which continues it. */
  handOver(id: string) {
    this.running.delete(id);
  }

  /** Starts the uploads that had to wait, or were interrupted when the draft was set aside. */
  resume() {
    for (const upload of this.store.getState().uploads)
      if (['CHOSEN', 'UPLOADING'].includes(upload.state)) this.upload(upload);
  }

  remove(id: string) {
    this.running.get(id)?.abort();
    this.store.setState(({ uploads }) => ({ uploads: uploads.filter((held) => held.id !== id) }));
  }

  /**
   * Resolves when no upload of the message is under way. A correction doesn't wait for those of the
   * draft that was set aside.
   */
  async settle() {
    const underWay = () =>
      this.store.getState().uploads.flatMap(({ id }) => this.running.get(id)?.end ?? []);
    while (underWay().length > 0) await Promise.all(underWay());
  }

  private add(picked: Picked, rules?: Rules) {
    const state = isBlocked(picked.file, rules) ? 'NOT_SUPPORTED' : 'UPLOADING';
    const added = { ...picked, id: newUUID(), state, progress: 0 } as const;
    this.store.setState(({ uploads }) => ({ uploads: [...uploads, added], isTouched: true }));
    if (state === 'UPLOADING') this.upload(added);
  }

  private async send(upload: ImageUpload | FileUpload, signal: AbortSignal) {
    const { id, kind } = upload;
    const file = await fileToSend(upload);
    if (signal.aborted) throw new Error('The file has been taken away');
    const { uri, name, mimeType } = file;
    const options = { signal, onProgress: (progress: number) => this.change(id, { progress }) };
    if (kind === 'file')
      return fileAttachment(file, await this.channel.sendFile(uri, name, mimeType, options));
    const stored = await this.channel.sendImage(uri, name, mimeType, options);
    rememberOwnPhoto(stored.file, uri);
    return pictureAttachment(file, stored);
  }

  /** Ignores an upload that has been removed. */
  private change(id: string, changes: Partial<Omit<FileUpload, 'kind' | 'file'>>) {
    this.store.setState(({ uploads }) => ({
      uploads: uploads.map((held) => (held.id === id ? { ...held, ...changes } : held)),
    }));
  }
}
