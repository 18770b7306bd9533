import type { FilePart } from '../../../utils/files/filePart';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';

const withoutEnding = (name: string) => name.replace(/\.[^.]*$/, '');

/** Photos have been written anew as JPEG and keep the name that they have on the phone. */
export const toFile = (picked: PickedAttachment): FilePart => {
  if (picked.category === 'document') return picked;
  const name = picked.title ? `${withoutEnding(picked.title)}.jpg` : picked.name;
  return { name, uri: picked.path, type: 'image/jpeg' };
};
