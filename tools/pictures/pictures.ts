import type { Picture, Pictures } from './drawing.ts';
import { arrows } from './icons/arrows.ts';
import { calls } from './icons/calls.ts';
import { care, market } from './icons/care.ts';
import { documents } from './icons/documents.ts';
import {
  account,
  chat,
  circle,
  emr,
  fileType,
  header,
  tabbar,
  workspace,
} from './icons/folders.ts';
import { marks } from './icons/marks.ts';
import { messages } from './icons/messages.ts';
import { people } from './icons/people.ts';
import { places } from './icons/places.ts';
import { time } from './icons/time.ts';
import { tools } from './icons/tools.ts';
import { brand, brandFiles, partner } from './illustrations/brand.ts';
import {
  cards,
  chatDefaults,
  loginBackground,
  partnerCards,
  workspaceCards,
} from './illustrations/cards.ts';
import { conference } from './illustrations/conference.ts';
import { emptyChats, emptyForum, emptyLists } from './illustrations/emptyLists.ts';
import { flags } from './illustrations/flags.ts';
import { login } from './illustrations/login.ts';
import { motion, movingFiles } from './illustrations/motion.ts';
import { avatars, chatAvatars } from './illustrations/people.ts';

/** The pictures that the app asks for by key, with the folder of `src/Image` that holds them. */
export const registry: readonly (readonly [folder: string, pictures: Pictures])[] = [
  ['', arrows],
  ['', marks],
  ['', tools],
  ['', time],
  ['', documents],
  ['', messages],
  ['', calls],
  ['', people],
  ['', places],
  ['', care],
  ['', market],
  ['', flags],
  ['', brand],
  ['', avatars],
  ['', cards],
  ['', loginBackground],
  ['', chatDefaults],
  ['', emptyLists],
  ['', motion],
  ['Tabbar', tabbar],
  ['account', account],
  ['chat', chat],
  ['chat', chatAvatars],
  ['chat', emptyChats],
  ['circle', circle],
  ['circle', emptyForum],
  ['workspace', workspace],
  ['workspace', workspaceCards],
  ['ruxacare', partner],
  ['ruxacare', partnerCards],
  ['conference', conference],
  ['header', header],
  ['login', login],
  ['fileType', fileType],
  ['EMR', emr],
];

/** Pictures that a single screen or a phone's shell names by their file, without its ending. */
export const elsewhere: Readonly<Record<string, Picture>> = {
  ...brandFiles,
  ...movingFiles,
};
