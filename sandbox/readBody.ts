import type { IncomingMessage } from 'node:http';
import { refusal } from './router.ts';

const readBytes = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  return Buffer.concat(chunks);
};

const parse = async (bytes: Buffer<ArrayBuffer>, type: string) => {
  const none = { files: {}, uploads: [] };
  if (bytes.length === 0) return { body: {}, ...none };
  if (!type.startsWith('multipart/form-data'))
    return { body: type.includes('json') ? JSON.parse(bytes.toString()) : bytes, ...none };
  const form = await new Response(bytes, { headers: { 'Content-Type': type } }).formData();
  const entries = [...(form as unknown as Iterable<[string, string | File]>)];
  const files = entries.filter((entry): entry is [string, File] => entry[1] instanceof File);
  return {
    body: Object.fromEntries(entries.filter(([, value]) => typeof value === 'string')),
    files: Object.fromEntries(files),
    uploads: files.map(([, file]) => file),
  };
};

/** What a request brings */
export const readBody = async (request: IncomingMessage) => {
  const bytes = await readBytes(request);
  return parse(bytes, request.headers['content-type'] ?? '').catch(() => {
    throw refusal(400, { message: 'The body can’t be read' });
  });
};
