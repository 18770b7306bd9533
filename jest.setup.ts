// No test inherits the clock of the one before.
beforeEach(() => jest.useRealTimers());

// Where a test waits for what must come, a second isn't enough: a busy machine is slow, and the first
// screen of a file still loads its modules.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);

// The phone's secure store, as far as one process needs it.
jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => values.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void values.set(key, value),
    deleteItemAsync: async (key: string) => void values.delete(key),
  };
});

// The database that holds the keys of the chats
jest.mock('./src/platform/secrets/largeStorage', () => {
  const values = new Map<string, string>();
  return {
    largeStorage: {
      getItem: async (key: string) => values.get(key) ?? null,
      setItem: async (key: string, value: string) => void values.set(key, value),
      removeItem: async (key: string) => void values.delete(key),
      async removeAll(beginning: string) {
        for (const key of values.keys()) if (key.startsWith(beginning)) values.delete(key);
      },
      getAll: async (beginning: string) =>
        [...values].flatMap(([key, value]) => (key.startsWith(beginning) ? value : [])),
    },
  };
});

// Jest's phone runs Expo's own app, where this package warns at every start.
jest.mock('expo-notifications/build/warnOfExpoGoPushUsage', () => ({
  warnOfExpoGoPushUsage() {},
}));

// Jest's phone closes a sheet at once, but doesn't say so.
jest.mock('react-native/Libraries/Modal/Modal', () => {
  const { default: Modal } = jest.requireActual('@react-native/jest-preset/jest/mocks/Modal');
  return {
    __esModule: true,
    default: class extends Modal {
      componentDidUpdate(former: { visible?: boolean }) {
        if (former.visible !== false && this.props.visible === false) this.props.onDismiss?.();
      }
    },
  };
});

jest.mock('react-native-callkeep', () => ({
  __esModule: true,
  ...require('./src/testing/phoneCallScreen'),
}));
jest.mock('react-native-voip-push-notification', () => ({
  __esModule: true,
  default: { addEventListener() {} },
}));

// Expo's own mocks lack this package's players.
jest.mock('expo-audio', () => {
  const granted = async () => ({ granted: true });
  return { getRecordingPermissionsAsync: granted, requestRecordingPermissionsAsync: granted };
});

// The list measures its rows, which nothing does here.
jest.mock('@legendapp/list/react-native', () => ({
  LegendList: require('react-native').FlatList,
}));
