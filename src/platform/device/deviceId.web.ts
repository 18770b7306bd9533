import AsyncStorage from '@react-native-async-storage/async-storage';

const KEY = 'deviceId';

/** A browser has no id of its own, so it is given one. */
export const getDeviceId = async () => {
  const stored = await AsyncStorage.getItem(KEY);
  if (stored) return stored;
  const id = crypto.getRandomValues(new Uint32Array(4)).join('-');
  await AsyncStorage.setItem(KEY, id);
  return id;
};
