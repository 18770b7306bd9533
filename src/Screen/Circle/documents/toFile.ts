import type { FilePart } from '../../../utils/files/filePart';
import type { PickedAttachment } from '../../../utils/files/pickAttachments';

const withoutEnding = (name: string) => name.replace(/\.[^.]*$/, '');

/** A picked file as it is uploaded. Photos were converted to JPEG, but keep their name. */
export const toFile = (picked: PickedAttachment): FilePart => {
  if (picked.category === 'document') return picked;
  const name = picked.title ? `${withoutEnding(picked.title)}.jpg` : picked.name;
  return { name, uri: picked.path, type: 'image/jpeg' };
};
