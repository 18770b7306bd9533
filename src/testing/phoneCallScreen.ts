type Listener = (payload: unknown) => void;

const listeners = new Map<string, Listener>();

/** A phone's own call screen in place of `react-native-callkeep`. On Android it is refused at first. */
export const phoneCallScreen = {
  isAllowed: false,
  /** What happens on the phone. */
  raise: (event: string, payload?: object) => listeners.get(event)?.(payload),
};

export default {
  addEventListener: (event: string, listener: Listener) => void listeners.set(event, listener),
  hasPhoneAccount: async () => phoneCallScreen.isAllowed,
  setup: jest.fn(async () => true),
  registerPhoneAccount: jest.fn(),
  registerAndroidEvents: jest.fn(),
  setAvailable: jest.fn(),
  clearInitialEvents: jest.fn(),
  startCall: jest.fn(),
  displayIncomingCall: jest.fn(),
  updateDisplay: jest.fn(),
  setMutedCall: jest.fn(),
  setCurrentCallActive: jest.fn(),
  reportConnectedOutgoingCallWithUUID: jest.fn(),
  reportEndCallWithUUID: jest.fn(),
  endCall: jest.fn(),
};
