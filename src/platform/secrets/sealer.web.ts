import { loadOnce } from '../../utils/loadOnce';
import { settled, withKeys } from './keyDatabase.web';

const KEY_NAME = 'sealing-key';
const NONCE_BYTES = 12;

/** The key can be used but not read by scripts, so a copied browser profile alone opens nothing. */
const agreeOnKey = async () => {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // One transaction, so that two tabs starting at the same time use the same key.
  return withKeys(async (keys) => {
    const stored = (await settled(keys.get(KEY_NAME))) as CryptoKey | undefined;
    if (!stored) await settled(keys.put(fresh, KEY_NAME));
    return stored ?? fresh;
  });
};

/**
 * The app can't start without this key. It has a copy outside the database of the chats' keys: a
 * tab that was put to sleep while writing to that would block all others.
 */
const loadKey = async (): Promise<CryptoKey> => {
  const place = 'zeva-sealing-key';
  const held = await withKeys((keys) => settled(keys.get(KEY_NAME)), 'readonly', place);
  if (held) return held;
  const key = await agreeOnKey();
  await withKeys((keys) => settled(keys.put(key, KEY_NAME)), 'readwrite', place);
  return key;
};

const sealingKey = loadOnce(loadKey);

const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

const encrypt = async (content: BufferSource) => {
  const key = await sealingKey();
  const iv = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
  return { iv, box: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, content) };
};

const decrypt = async (iv: BufferSource, box: BufferSource) =>
  crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await sealingKey(), box);

export const seal = async (text: string) => {
  const { iv, box } = await encrypt(new TextEncoder().encode(text));
  return `${toBase64(iv)}.${toBase64(new Uint8Array(box))}`;
};

export const unseal = async (sealed: string) => {
  const [nonce = '', box = ''] = sealed.split('.');
  return new TextDecoder().decode(await decrypt(fromBase64(nonce), fromBase64(box)));
};

export const sealFile = async (file: Blob) => {
  const { iv, box } = await encrypt(await file.arrayBuffer());
  return new Blob([iv, box], { type: file.type });
};

export const unsealFile = async (sealed: Blob) => {
  const [iv, box] = [sealed.slice(0, NONCE_BYTES), sealed.slice(NONCE_BYTES)];
  const content = await decrypt(await iv.arrayBuffer(), await box.arrayBuffer());
  return new Blob([content], { type: sealed.type });
};
