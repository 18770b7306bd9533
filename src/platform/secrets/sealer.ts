import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItemAsync, setItemAsync } from 'expo-secure-store';
import {
  crypto_secretbox_easy,
  crypto_secretbox_KEYBYTES,
  crypto_secretbox_NONCEBYTES,
  crypto_secretbox_open_easy,
  from_base64,
  randombytes_buf,
  ready,
  to_base64,
  to_string,
} from 'react-native-libsodium';
import { loadOnce } from '../../utils/loadOnce';

const KEY_NAME = 'sealing-key';
/** libsodium's `crypto_secretbox_MACBYTES`, which the package only has in browsers */
const MAC_BYTES = 16;

const loadKey = async () => {
  await ready;
  const stored = await getItemAsync(KEY_NAME);
  if (stored) return from_base64(stored);
  const key = randombytes_buf(crypto_secretbox_KEYBYTES);
  // It is there also for an app that runs while the phone is locked, or that would find nobody signed
  // in. No backup takes it to another phone.
  const keychainAccessible = AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY;
  await setItemAsync(KEY_NAME, to_base64(key), { keychainAccessible });
  return key;
};

const sealingKey = loadOnce(loadKey);

/** For the parts of a file */
export const openSealer = async () => {
  const key = await sealingKey();
  const sealLength = crypto_secretbox_NONCEBYTES + MAC_BYTES;
  return {
    /** So much longer sealed bytes are. */
    sealLength,
    seal(bytes: Uint8Array) {
      const nonce = randombytes_buf(crypto_secretbox_NONCEBYTES);
      const sealed = new Uint8Array(bytes.length + sealLength);
      sealed.set(nonce);
      sealed.set(crypto_secretbox_easy(bytes, nonce, key), nonce.length);
      return sealed;
    },
    unseal(sealed: Uint8Array) {
      const nonce = sealed.slice(0, crypto_secretbox_NONCEBYTES);
      return crypto_secretbox_open_easy(sealed.slice(nonce.length), nonce, key);
    },
  };
};

export const seal = async (text: string) => {
  const key = await sealingKey();
  const nonce = randombytes_buf(crypto_secretbox_NONCEBYTES);
  return `${to_base64(nonce)}.${to_base64(crypto_secretbox_easy(text, nonce, key))}`;
};

export const unseal = async (sealed: string) => {
  const key = await sealingKey();
  const [nonce = '', box = ''] = sealed.split('.');
  return to_string(crypto_secretbox_open_easy(from_base64(box), from_base64(nonce), key));
};
