import { type FilePart, filePart } from './filePart';

/** Goes with every form: the requests are sent as JSON otherwise. */
export const FORM_HEADERS = { 'Content-Type': 'multipart/form-data' };

/** A form for uploads, its parts in the given order. */
export const formDataOf = async (parts: [name: string, value: string | FilePart][]) => {
  const form = new FormData();
  for (const [name, value] of parts) {
    form.append(name, typeof value === 'string' ? value : await filePart(value));
  }
  return form;
};
