const DATABASE = 'zeva-keys';
const STORE = 'keys';
const KEY_NAME = 'sealing-key';
const NONCE_BYTES = 12;

const settled = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let pendingKey: Promise<CryptoKey> | undefined;

/** The key can be used but not read by scripts, so a copied browser profile alone opens nothing. */
const loadKey = async () => {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  const database = await settled(opening);
  try {
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    // One transaction, so that two tabs that start together agree on the key.
    const keys = database.transaction(STORE, 'readwrite').objectStore(STORE);
    const stored = (await settled(keys.get(KEY_NAME))) as CryptoKey | undefined;
    if (stored) return stored;
    await settled(keys.put(fresh, KEY_NAME));
    return fresh;
  } finally {
    database.close();
  }
};

const sealingKey = () => {
  pendingKey ??= loadKey().catch((failure) => {
    pendingKey = undefined;
    throw failure;
  });
  return pendingKey;
};

const toBase64 = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

export const seal = async (text: string) => {
  const key = await sealingKey();
  const iv = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
  const box = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv },
    key,
    new TextEncoder().encode(text),
  );
  return `${toBase64(iv)}.${toBase64(new Uint8Array(box))}`;
};

export const unseal = async (sealed: string) => {
  const key = await sealingKey();
  const [nonce = '', box = ''] = sealed.split('.');
  const opened = await crypto.subtle.decrypt(
    { name: 'AES-GCM', iv: fromBase64(nonce) },
    key,
    fromBase64(box),
  );
  return new TextDecoder().decode(opened);
};
