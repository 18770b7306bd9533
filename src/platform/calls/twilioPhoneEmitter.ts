import { createEmitter } from '../../utils/createEmitter';
import type { VoiceEvent, VoicePayload } from './records';

/** What happens to the voice calls of this device. */
export const twilioPhoneEmitter = createEmitter<Record<VoiceEvent, VoicePayload>>();
