/*
 * Makes the chat's symbols as plain outlines in a box of 24, nearly all from a family of icons
 * drawn in 256 units. For each name, from asks for the icon in one weight, outlineOf takes the
 * path data out of its content, and fit rewrites the numbers in that data. A few symbols are
 * joined from two icons at different sizes and places, or written out by hand. All of it happens
 * once, when the module loads.
 */
import { bold, line, solid } from './icon.ts';

/** What each number after a command is: a place, a radius, or an angle or flag that stays. */
const NUMBERS: Record<string, string> = {
  m: 'xy',
  l: 'xy',
  t: 'xy',
  h: 'x',
  v: 'y',
  c: 'xyxyxy',
  s: 'xyxy',
  q: 'xyxy',
  a: 'rr---xy',
  z: '',
};

/** Shrinks an outline and moves it. */
const fit = (outline: string, scale: number, x: number, y: number) =>
  outline.replace(/([a-z])([^a-z]*)/gi, (_, command: string, text: string) => {
    // One letter for each number of the command. A command that repeats its set without a new
    // letter starts again at the first kind, so the fifth number after "l" is an x again.
    const kinds = NUMBERS[command.toLowerCase()] ?? '';
    // Capital letters give places in the box, which are scaled and moved; small ones give
    // distances, which are only scaled.
    const isAbsolute = command === command.toUpperCase();
    // Numbers may touch, as in "1.5.5" or "3-2". The flags of an arc must stand apart, though:
    // "01" would be read as one number and shift the kinds of those that follow.
    const numbers = text.match(/-?(\d*\.\d+|\d+)/g) ?? [];
    const fitted = numbers.map((number, index) => {
      const kind = kinds[index % kinds.length];
      if (kind === '-') return number;
      // A radius finds no start here, so it is scaled but not moved, even after a capital A.
      const start = isAbsolute ? { x, y }[kind ?? ''] : undefined;
      // At size 21 and x -1.5, an absolute x of 128 becomes 128 * 21 / 256 - 1.5 = 9. The outer
      // Number drops the zeros that toFixed leaves.
      return String(Number((Number(number) * scale + (start ?? 0)).toFixed(2)));
    });
    return command + fitted.join(' ');
  });

type Icon = ReturnType<typeof line>;

/** The outline of an icon of the family, drawn in 256 units, at a place in a box of 24. */
const outlineOf = ({ content }: Icon, size = 24, x = 0, y = 0) =>
  [...content.matchAll(/ d="([^"]+)"/g)]
    .map(([, outline = '']) => fit(outline, size / 256, x, y))
    .join('');

/**
 * The keys are the chat's names and the values the family's, so one icon can serve under several
 * names, as "push-pin" does for Pin and PinHeader.
 */
const from = (weight: typeof line, names: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(names).map(([key, name]) => [key, outlineOf(weight(name, ''))]),
  );

/** The symbols of the chat by name, each an outline to be filled */
export const chatIcons: Record<string, string> = {
  Archive:
    'M3 4h18v5H3V4Zm1.5 1.5v2h15v-2h-15ZM4.5 10.5H6V19h12v-8.5h1.5v10h-15v-10ZM9.5 12h5v1.5h-5V12Z',
  ...from(line, {
    AtMentions: 'at',
    Attach: 'paperclip',
    Camera: 'camera',
    CircleClose: 'x-circle',
    Copy: 'copy',
    CurveLineLeftUp: 'arrow-bend-up-left',
    Delete: 'trash',
    DownloadArrow: 'download-simple',
    Edit: 'pencil-simple-line',
    Folder: 'folder',
    Grid: 'grid-nine',
    Group: 'users',
    Mute: 'speaker-simple-x',
    Notification: 'bell',
    Picture: 'image',
    Pin: 'push-pin',
    Refresh: 'arrow-clockwise',
    Search: 'magnifying-glass',
    Share: 'export',
    Smile: 'smiley',
    ThreadReply: 'text-align-left',
    Time: 'clock',
    Unpin: 'push-pin-slash',
    User: 'user',
    UserAdd: 'user-plus',
    UserMinus: 'user-minus',
  }),
  ...from(bold, {
    ArrowRight: 'arrow-right',
    Check: 'check',
    CheckAll: 'checks',
    Close: 'x',
    Down: 'caret-down',
    GoBack: 'caret-left',
    GoForward: 'caret-right',
    MenuPointHorizontal: 'dots-three',
    Unknown: 'question-mark',
  }),
  ...from(solid, {
    CheckSend: 'check-circle',
    Error: 'warning-circle',
    Lightning: 'lightning',
    LoveReaction: 'heart',
    MessageIcon: 'chat-teardrop',
    Pause: 'pause',
    PinHeader: 'push-pin',
    Play: 'play',
    Recorder: 'video-camera',
    SendRight: 'arrow-circle-right',
    SendUp: 'arrow-circle-up',
    ThumbsDownReaction: 'thumbs-down',
    ThumbsUpReaction: 'thumbs-up',
    Warning: 'warning-circle',
  }),
  UserDelete: outlineOf(line('user', ''), 21, -1.5, 1.5) + outlineOf(bold('x', ''), 8, 16, 9),
  WutReaction:
    outlineOf(bold('question-mark', ''), 22, -4, 1) +
    outlineOf(bold('exclamation-mark', ''), 22, 6, 1),
  LOLReaction:
    'M12 2a10 10 0 1 0 0 20a10 10 0 1 0 0-20ZM12 3.6a8.4 8.4 0 1 1 0 16.8a8.4 8.4 0 1 1 0-16.8Z' +
    'M6.6 12.6h10.8a5.4 5.4 0 0 1-10.8 0Z' +
    'M6.9 10.4l1.9-2l1.9 2l-1.1 .9l-.8-.9l-.8 .9ZM13.3 10.4l1.9-2l1.9 2l-1.1 .9l-.8-.9l-.8 .9Z',
};
