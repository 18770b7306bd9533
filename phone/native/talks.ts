import type { NativeHost } from './records.ts';

/** What calls and rooms need of the phone: `react-native-incall-manager`, and Android's lasting notice */
export const talks = ({ startTask }: NativeHost) => {
  let types: string[] | undefined;
  let isRinging = false;
  return {
    InCallManager: {
      start() {},
      stop() {},
      setForceSpeakerphoneOn() {},
      setAudioMode() {},
      setMusicMode() {},
      startRingtoneWithVibration() {
        isRinging = true;
      },
      stopRingtone() {
        isRinging = false;
      },
      isRinging: () => isRinging,
    },
    RNBackgroundActions: {
      async start(notice: { taskName: string; foregroundServiceType: string[] }) {
        types = notice.foregroundServiceType;
        startTask(notice.taskName);
      },
      async stop() {
        types = undefined;
      },
      /** What the app may go on with while another one is in front */
      allowed: () => types,
    },
    HeadlessJsTaskSupport: { async notifyTaskFinished() {} },
  };
};
