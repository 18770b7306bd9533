import Constants from 'expo-constants';

/** A phone finds the server on the machine that serves its code, on the usual port. */
export const defaultServer = () => {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:4000`;
};
