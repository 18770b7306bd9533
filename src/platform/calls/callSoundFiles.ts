export const callSoundFiles = {
  /** Heard while the other phone rings. */
  dialing: require('./sounds/dialing.mp3'),
  ringtone: require('../../../assets/ringtone.mp3'),
  end: require('./sounds/end_call.mp3'),
} as const;
