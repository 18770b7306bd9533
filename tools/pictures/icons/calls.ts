/*
 * Pictures for calls, meetings and the ways an appointment is held. The round switches come from
 * `callSwitch`, which draws a white icon on a see-through disc or a dark icon on a white one, both
 * at 216 pixels, so a switch keeps its size when its state changes. Other entries keep the 96
 * pixels of an icon unless `sized` sets another width, which changes the file's resolution and not
 * the drawing.
 */
import { blue, gray, green, ink, orange, red, sky, slate, white } from '../colors.ts';
import { type Pictures, sized } from '../drawing.ts';
import { duo, line, onDisc, solid } from '../icon.ts';

/** A switch on the dark screen of a call: see-through while on, white while off. */
const callSwitch = (on: boolean, name: string) =>
  sized(
    216,
    on
      ? onDisc('rgba(255,255,255,.22)', solid(name, white), 0.46)
      : onDisc(white, solid(name, ink), 0.46),
  );

/** Switched off in a meeting. It is shown on a white button and alone on a dark stage. */
const off = '#EA4335';

/**
 * The flag for `callSwitch` and the icon's name are chosen apart, so keep them in step: MIC_ACTIVE
 * pairs true with 'microphone', MIC_DEACTIVE false with 'microphone-slash'. Of the volume pair it
 * is HIGH_VOLUME that gets the white disc. MIC_ACTIVE and ACTIVEMIC look the same, but both are
 * drawings rather than texts that name another key, so a change to one leaves the other as it was.
 */
export const calls: Pictures = {
  PHONE: line('phone', slate),
  CALL: line('phone', blue),
  VOICE_CALL: solid('phone', blue),
  ICON_CALL_RQ: line('phone-call', blue),
  START_CALL: sized(144, solid('phone', white)),
  END_CALL: sized(144, solid('phone-disconnect', white)),
  ENDCALL: sized(216, onDisc(off, solid('phone-disconnect', white))),
  STOP_CALL: sized(216, onDisc(off, solid('phone-x', white))),

  HIGH_VOLUME: callSwitch(false, 'speaker-high'),
  LOW_VOLUME: callSwitch(true, 'speaker-low'),
  MIC_ACTIVE: callSwitch(true, 'microphone'),
  MIC_DEACTIVE: callSwitch(false, 'microphone-slash'),
  ACTIVE_VIDEO: callSwitch(true, 'video-camera'),
  DEACTIVE_VIDEO: callSwitch(false, 'video-camera-slash'),
  ACTIVEMIC: callSwitch(true, 'microphone'),
  DEACTIVEMIC: callSwitch(false, 'microphone-slash'),
  ACTIVECAMERA: callSwitch(true, 'video-camera'),
  DEACTIVECAMERA: callSwitch(false, 'video-camera-slash'),

  CAMERA: solid('video-camera', white),
  NO_CAMERA: sized(288, solid('video-camera-slash', off)),
  UNMUTE: solid('microphone', white),
  MUTE: solid('microphone-slash', off),
  SLIDE: solid('presentation', white),
  MDT_LIST: solid('list-bullets', white),
  CAMERA_WHITE: solid('camera', white),
  VOLUME_HIGH: line('speaker-high', slate),
  VOLUME_SLASH: line('speaker-slash', slate),
  headphones: line('headphones', ink),
  modem: line('headset', blue),

  RAISEHAND: solid('hand-palm', orange),
  RAISEHANDDEACTIVE: line('hand-palm', slate),
  PLAY_VIDEO: sized(240, onDisc('rgba(0,0,0,.45)', solid('play', white), 0.48)),
  rss_alt: line('broadcast', red),
  LIVE: solid('broadcast', red),
  LIVE_BLUE: solid('video-camera', '#0085FF'),
  LIVE_APPT: solid('broadcast', green),

  // An appointment is held by video or at the clinic.
  ONLINE: solid('video-camera', sky),
  OFFLINE: solid('hospital', '#00AA69'),
  OFF_APPT: solid('hospital', '#0E7C71'),
  WHITE_OFF_APPT: solid('hospital', white),
  TELEMEDICINE: line('video-camera', gray),
  TELEMEDICINEFOCUS: solid('video-camera', '#002EAF'),
  TELEMDICINE_DRAWER: line('video-camera', blue),
  WHITE_TELEMEDICINE: solid('video-camera', white),
  NEW_TELEMED: line('video-conference', blue),
  VIDEOCALL_ICON: duo('video-camera', sky),
  HOSPITAL_ICON: duo('hospital', '#0E7C71'),
  NO_NETWORK: sized(144, line('wifi-slash', '#BF1C00')),
};
