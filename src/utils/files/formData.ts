import { type FilePart, filePart } from './filePart';

/** Goes with every form: the requests are sent as JSON otherwise. */
export const FORM_HEADERS = { 'Content-Type': 'multipart/form-data' };

/** What a phone sends for a field; only files have a name of their own. */
type Part = { fieldName: string; name?: string; headers: Record<string, string> };

/**
 * React Native writes a file's name as in an address, "K%E1%BA%BFt.pdf", and servers keep and show
 * it like that. Browsers encode only what would end the name. Of "25/12.pdf", as a cloud may call
 * it, servers would keep "12.pdf".
 */
const withPlainName = (part: Part): Part => {
  const { fieldName, name, headers } = part;
  if (!name) return part;
  const plain = name.replaceAll('/', '-').replace(/["\r\n]/g, encodeURIComponent);
  const file = `filename="${plain}"`;
  const place = { 'content-disposition': `form-data; name="${fieldName}"; ${file}` };
  return { ...part, headers: { ...headers, ...place } };
};

/** A form for uploads, its parts in the given order. */
export const formDataOf = async (parts: [name: string, value: string | FilePart][]) => {
  const form: FormData & { getParts?: () => Part[] } = new FormData();
  for (const [name, value] of parts) {
    form.append(name, typeof value === 'string' ? value : await filePart(value));
  }
  const sent = form.getParts?.().map(withPlainName);
  if (sent) form.getParts = () => sent;
  return form;
};
