import { translate } from '../i18n/i18n';
import type { TrackKind } from '../platform/videoRooms/records';
import { tell } from '../utils/tell';

const names: Record<TrackKind, string> = { audio: 'Microphone', video: 'Camera' };

/** Why the camera or the microphone stays off. */
export const tellOfRefusal = (type: TrackKind) =>
  tell(`${names[type]} ${translate('utils.alertDevice').trim()}`, { at: 'bottom' });
