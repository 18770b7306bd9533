/*
 * Icons for notices, mail, comments and requests. The keys that end in `_NOTI` go through
 * `notice`, which sets a filled icon on a disc of a paler colour, so they share one size and
 * layout. NOTIFICATIONBAR and REQUEST each have a partner in FOCUS with the same icon, filled and
 * blue instead of outlined and gray.
 */
import { blue, gray, green, mist, orange, red, royal, sky, slate, white } from '../colors.ts';
import { type Pictures, sized } from '../drawing.ts';
import { duo, line, onDisc, solid } from '../icon.ts';

/**
 * The icon's colour comes before the ground's. Both are plain strings, so the compiler won't
 * notice a swap. The icon takes the default share of 0.56, about 81 of the 144 pixels.
 */
const notice = (name: string, color: string, ground: string) =>
  sized(144, onDisc(ground, solid(name, color)));

/** Notices, mail and comments. */
export const messages: Pictures = {
  NOTIFICATIONBAR: line('bell', gray),
  NOTIFICATIONBARFOCUS: solid('bell', blue),
  NOTIFICATION: line('bell-ringing', blue),
  NON_NOTIFICATION: line('bell', blue),
  WHITE_NOTIFICATION: line('bell', white),
  BELL: solid('bell', blue),
  BELL_LINE: line('bell', slate),
  MDT_NOTIFY: sized(192, solid('warning-circle', white)),
  SPEAKER: solid('megaphone-simple', white),

  CAREPLAN_NOTI: notice('heartbeat', red, '#FFE4E9'),
  APPOINTMENT_NOTI: notice('calendar-dots', sky, '#DDEDFF'),
  MEETING_NOTI: notice('chalkboard-teacher', '#7A5AF8', '#ECE7FF'),
  WORKSPACE_NOTI: notice('buildings', blue, mist),
  CIRCLE_NOTI: notice('users-three', '#0E7C71', '#D3FFEE'),
  SYSTEM_NOTI: notice('shield-check', orange, '#FFEDC0'),
  REQUEST_NOTI: notice('hand-waving', royal, mist),
  TELEMEDICINE_NOTI: notice('video-camera', sky, '#DDEDFF'),

  ENVELOPE: duo('envelope-simple', blue),
  MAIL: line('envelope-simple', slate),
  SEND: solid('paper-plane-right', blue),
  SEND_WHITE: solid('paper-plane-right', white),
  SEND2: solid('paper-plane-right', blue),
  SENT_CIRCLE: sized(144, onDisc(blue, solid('paper-plane-right', white), 0.5)),
  PAPER_PLANE: line('paper-plane-tilt', blue),
  PAPER_PLANE_WHITE: line('paper-plane-tilt', white),
  MESSAGE_ICON: duo('chat-text', blue),
  COMMENT_ICON: line('chat-circle', slate),
  NEW_MESSAGE: line('note-pencil', blue),
  chatIcon: solid('chats-circle', blue),

  REQUEST: line('tray-arrow-down', gray),
  REQUESTFOCUS: solid('tray-arrow-down', blue),
  REQUEST_ICON: line('tray-arrow-down', blue),
  REQUEST_MESSAGE: line('chat-text', sky),
  REQUEST_DRAWER: line('tray-arrow-down', blue),
  PATIENT_REQUEST: duo('hand-waving', blue),
  CONFIRM_TRANSFER_REQUEST: solid('check-circle', green),
};
