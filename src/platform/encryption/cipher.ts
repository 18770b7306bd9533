import { sodium } from './sodium';

// Keys, signatures and encrypted texts are all URL-safe Base64 without padding.

const KEY_BYTES = 32;
const NONCE_BYTES = 24;
const SALT_BYTES = 16;
const FINGERPRINT_BYTES = 16;
/** OWASP's advice for Argon2id. A phone can do nothing else meanwhile, so not more than that. */
const PASSWORD_WORK = { rounds: 2, memory: 19 * 1024 * 1024 };
export const ID_LENGTH = 16;

const lengthOf = (bytes: number) => Math.ceil((bytes * 4) / 3);
const random = (bytes: number) => sodium.to_base64(sodium.randombytes_buf(bytes));

export const newId = () => random((ID_LENGTH * 3) / 4);
export const newKey = () => random(KEY_BYTES);

/** Tells a key from any other without giving it away */
export const fingerprintOf = (key: string) =>
  sodium.to_base64(sodium.crypto_generichash(FINGERPRINT_BYTES, key, null));

export const encrypt = (text: string, key: string) => {
  const nonce = sodium.randombytes_buf(NONCE_BYTES);
  const box = sodium.crypto_aead_xchacha20poly1305_ietf_encrypt(
    text,
    '',
    null,
    nonce,
    sodium.from_base64(key),
  );
  return sodium.to_base64(nonce) + sodium.to_base64(box);
};

export const decrypt = (encrypted: string, key: string) => {
  const start = lengthOf(NONCE_BYTES);
  const text = sodium.crypto_aead_xchacha20poly1305_ietf_decrypt(
    null,
    sodium.from_base64(encrypted.slice(start)),
    '',
    sodium.from_base64(encrypted.slice(0, start)),
    sodium.from_base64(key),
  );
  return sodium.to_string(text);
};

const passwordKey = (password: string, salt: string) =>
  sodium.to_base64(
    sodium.crypto_pwhash(
      KEY_BYTES,
      password,
      sodium.from_base64(salt),
      PASSWORD_WORK.rounds,
      PASSWORD_WORK.memory,
      sodium.crypto_pwhash_ALG_ARGON2ID13,
    ),
  );

export const encryptWithPassword = (text: string, password: string) => {
  const salt = random(SALT_BYTES);
  return salt + encrypt(text, passwordKey(password, salt));
};

export const decryptWithPassword = (encrypted: string, password: string) => {
  const start = lengthOf(SALT_BYTES);
  return decrypt(encrypted.slice(start), passwordKey(password, encrypted.slice(0, start)));
};

// A person has one private key, the seed of a pair that signs. The same pair in its other form opens
// what is sealed for him, so that his card holds a single public key.

const signingPair = (privateKey: string) =>
  sodium.crypto_sign_seed_keypair(sodium.from_base64(privateKey));

export const publicKeyOf = (privateKey: string) =>
  sodium.to_base64(signingPair(privateKey).publicKey);

/** The parts are signed in their order, each with its bounds. */
export const sign = (parts: string[], privateKey: string) => {
  const signature = sodium.crypto_sign_detached(
    JSON.stringify(parts),
    signingPair(privateKey).privateKey,
  );
  return sodium.to_base64(signature);
};

export const isSigned = (parts: string[], signature: string, publicKey: string) =>
  sodium.crypto_sign_verify_detached(
    sodium.from_base64(signature),
    JSON.stringify(parts),
    sodium.from_base64(publicKey),
  );

export const seal = (text: string, publicKey: string) => {
  const openingKey = sodium.crypto_sign_ed25519_pk_to_curve25519(sodium.from_base64(publicKey));
  return sodium.to_base64(sodium.crypto_box_seal(text, openingKey as Uint8Array));
};

export const unseal = (sealed: string, privateKey: string) => {
  const pair = sodium.crypto_box_seed_keypair(sodium.from_base64(privateKey));
  const text = sodium.crypto_box_seal_open(
    sodium.from_base64(sealed),
    pair.publicKey,
    pair.privateKey,
  );
  return sodium.to_string(text);
};

/** A text together with its writer's signature, which also covers these parts. */
export const encryptSigned = (text: string, parts: string[], privateKey: string, key: string) =>
  encrypt(JSON.stringify([text, sign([...parts, text], privateKey)]), key);

/** Fails unless the holder of one of these public keys has written it. */
export const decryptSigned = (
  encrypted: string,
  parts: string[],
  publicKeys: readonly string[],
  key: string,
) => {
  const [text, signature] = JSON.parse(decrypt(encrypted, key)) as [unknown, string];
  if (
    typeof text !== 'string' ||
    !publicKeys.some((publicKey) => isSigned([...parts, text], signature, publicKey))
  )
    throw new Error('The text is not signed by its sender');
  return text;
};
