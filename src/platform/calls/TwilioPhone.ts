import { loadOnce } from '../../utils/loadOnce';
import type { CallParams } from './records';

type VoiceClient = import('./VoiceClient').VoiceClient;
type AudioRoute = typeof import('../media/audioRoute').audioRoute;

/** Loaded with the first operation, so that it doesn't weigh on the start of the app. */
const loadClient = loadOnce(async () => {
  const { VoiceClient } = await import('./VoiceClient');
  return new VoiceClient();
});

/**
 * If the client's code can't be loaded there is no call either, so the operation can be ignored.
 */
const tell = (operation: (client: VoiceClient) => void) =>
  void loadClient().then(operation, () => {});

const routeAudio = async (change: (route: AudioRoute) => unknown) => {
  const { audioRoute } = await import('../media/audioRoute');
  await change(audioRoute);
};

/** The voice calls of this device. What becomes of them comes as events of `twilioPhoneEmitter`. */
export const TwilioPhone = {
  /** Rejects without an access token or a connection, and while another call is open. */
  async startCall(accessToken: string | undefined, params: CallParams) {
    await (await loadClient()).startCall(accessToken, params);
  },
  /** Tells whether the device rings from now on. */
  register: async (accessToken: string | undefined, deviceToken: string) =>
    (await loadClient()).register(accessToken, deviceToken),
  /** The device token alone is enough: an access token can't be had after the session has ended. */
  unregister: (_accessToken: string | undefined, deviceToken: string) =>
    tell((client) => client.unregister(deviceToken)),
  /** Takes the data of every push message and acts on those of voice calls. */
  handleMessage: (pushData: Record<string, string>) =>
    tell((client) => client.handleMessage(pushData)),
  acceptCallInvite: (callSid: string) => tell((client) => client.acceptCallInvite(callSid)),
  /** Also declines an invite. Without a sid it is the placed call that doesn't ring yet. */
  endCall: (callSid?: string) => tell((client) => client.endCall(callSid)),
  /** Without a sid it is the call that runs. */
  toggleMuteCall: (callSid: string | undefined, muted: boolean) =>
    tell((client) => client.toggleMuteCall(callSid, muted)),
  toggleHoldCall: (callSid: string, hold: boolean) =>
    tell((client) => client.toggleHoldCall(callSid, hold)),
  sendDigits: (callSid: string, digits: string) =>
    tell((client) => client.sendDigits(callSid, digits)),
  activateAudio: () => routeAudio((route) => route.activate()),
  deactivateAudio: () => routeAudio((route) => route.deactivate()),
  toggleSpeaker: async (on: boolean) => (await import('../media/openSound')).setLoud(on),
};
