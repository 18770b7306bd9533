import { DeviceEventEmitter, Settings } from 'react-native';
import VoipPushes from 'react-native-voip-push-notification';
import type { PushData } from '../push/records';
import type { voipPush as elsewhere } from './voipPush';

let token: string | undefined;

/** `plugins/iphoneCalls` asks the phone for them at its start, and shows the call of each. */
export const voipPush: typeof elsewhere = {
  listen({ onPush, onToken }) {
    VoipPushes.addEventListener('register', (newToken) => {
      token = newToken;
      onToken();
    });
    VoipPushes.addEventListener('notification', (push) => {
      const { aps: _, ...data } = push as PushData & { aps?: unknown };
      onPush(data);
    });
    VoipPushes.addEventListener('didLoadWithEvents', (events) => {
      for (const { name, data } of events) DeviceEventEmitter.emit(name, data);
    });
  },
  // `plugins/ios/CallPushes.m` reads it.
  allow: (mayRing) => Settings.set({ refusesCalls: !mayRing }),
  token: () => token,
};
