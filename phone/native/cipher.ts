/*
 * Offers libsodium's functions under `jsi_` names, each wrapped so that buffers become byte arrays
 * on the way in and buffers again on the way out.
 */
import sodium from 'libsodium-wrappers-sumo';

// The library's functions work only after this, and the table below is built as soon as the module
// loads.
await sodium.ready;

type Values = (ArrayBuffer | string | number)[];
type Pair = { publicKey: Uint8Array; privateKey: Uint8Array };

const toBytes = (value: Values[number]) =>
  value instanceof ArrayBuffer ? new Uint8Array(value) : value;

/** Byte arrays go in and out as plain buffers. */
const toBuffer = (answer: unknown) => {
  // `slice` copies first, because `buffer` alone could hold more than the bytes of this array.
  if (answer instanceof Uint8Array) return answer.slice().buffer;
  const { publicKey, privateKey } = (answer ?? {}) as Partial<Pair>;
  return publicKey && privateKey
    ? { publicKey: publicKey.slice().buffer, secretKey: privateKey.slice().buffer }
    : answer;
};

/**
 * Constants pass through unwrapped.
 */
const native = (run: unknown) =>
  typeof run === 'function' ? (...values: Values) => toBuffer(run(...values.map(toBytes))) : run;

const {
  crypto_aead_xchacha20poly1305_ietf_encrypt: encrypt,
  crypto_aead_xchacha20poly1305_ietf_decrypt: decrypt,
} = sodium;
type Box = [text: Uint8Array, added: string, nonce: Uint8Array, key: Uint8Array];

/** What `react-native-libsodium` puts into the engine; its own JavaScript makes the package of it. */
export const cipher = Object.fromEntries(
  Object.entries({
    ...sodium,
    from_base64_to_arraybuffer: sodium.from_base64,
    // These two take fewer arguments than the library, whose unused secret nonce is filled with
    // `null`.
    crypto_aead_xchacha20poly1305_ietf_encrypt: (...[text, added, nonce, key]: Box) =>
      encrypt(text, added, null, nonce, key),
    crypto_aead_xchacha20poly1305_ietf_decrypt: (...[box, added, nonce, key]: Box) =>
      decrypt(null, box, added, nonce, key),
  }).map(([name, value]) => [`jsi_${name}`, native(value)]),
);
