import { AFTER_FIRST_UNLOCK, getItemAsync, setItemAsync } from 'expo-secure-store';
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

const KEY_NAME = 'sealing-key';

let pendingKey: Promise<Uint8Array> | undefined;

const loadKey = async () => {
  await ready;
  const stored = await getItemAsync(KEY_NAME);
  if (stored) return from_base64(stored);
  const key = randombytes_buf(crypto_secretbox_KEYBYTES);
  // Also for an app that runs while the phone is locked, or it would find nobody signed in.
  await setItemAsync(KEY_NAME, to_base64(key), { keychainAccessible: AFTER_FIRST_UNLOCK });
  return key;
};

const sealingKey = () => {
  pendingKey ??= loadKey().catch((failure) => {
    pendingKey = undefined;
    throw failure;
  });
  return pendingKey;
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
