import { settings } from '../../../utils/settings';

/** Where a link to a room is stored, for the screen that asks for one */
export const MEET_URL = 'MEET_URL';

const label = '[a-z\\d]+(?:-+[a-z\\d]+)*';

const webLink = new RegExp(
  [
    '^(?:https?://)?',
    // For a server on a developer's machine
    `(?:(?:${label}\\.)+[a-z]{2,}|(?:\\d{1,3}\\.){3}\\d{1,3}|localhost)`,
    '(?::\\d+)?',
    '(?:/[-a-z\\d%_.~+]*)*',
    '(?:\\?[-;&a-z\\d%_.~+=]*)?',
    '(?:#[-a-z\\d_]*)?$',
  ].join(''),
  'i',
);

export const validateUrl = (text: string) => webLink.test(text);

export const getMeetingCode = () => settings.sampleRoomCode;

export const getMeetingUrl = () => `${settings.joinURL}/streaming/meeting/${getMeetingCode()}`;

const withoutScheme = (link: string) => link.toLowerCase().replace(/^https?:\/\//, '');

/** Links come from outside: only those to our own rooms count. */
export const isJoinLink = (link: string) => {
  const [host] = withoutScheme(settings.joinURL).split('/');
  return validateUrl(link) && withoutScheme(link).startsWith(`${host}/`);
};
