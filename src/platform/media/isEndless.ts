/**
 * Two phones send each other a few at a time. With a hundred, whoever came in again and again would keep the
 * page standing still.
 */
const MOST_MEDIA = 30;

/**
 * A browser writes 200 lines about each, with 10,000 signs at most, and knows a handful of ways to report
 * what got lost and some 30 settings of codecs.
 */
const MOST_LINES = 500;
const MOST_SIGNS = 20_000;
const MOST_REPORTS = 20;
const MOST_SETTINGS = 100;

/** A browser sends all media on one way, and looks for it long: with a hundred it would stand still. */
const MOST_WAYS = 4;

/** How many media go neither along with the others nor nowhere ("0") */
const waysBeside = ([head = '', ...media]: string[]) => {
  const together = head.match(/^a=group:BUNDLE ([^\r\n]*)/m)?.[1]?.split(' ') ?? [];
  return media.filter((medium) => {
    const names = Array.from(medium.matchAll(/^a=mid:([^\r\n]*)/gm), ([, name = '']) => name);
    const isAlong = names.length > 0 && names.every((name) => together.includes(name));
    return !isAlong && !/^\w+ 0 /.test(medium);
  }).length;
};

/** What stands behind all lines of a kind. Other signs than "\n" end none for a browser. */
const valuesOf = (sdp: string, kind: 'rtcp-fb' | 'fmtp') =>
  Array.from(sdp.matchAll(new RegExp(`^a=${kind}:\\S* ([^\\n]*)`, 'gm')), ([, value = '']) =>
    value.trim(),
  );

/**
 * Whether the page would stand still over what another phone says of its pictures and sounds. Above all
 * hundreds of reports or settings would take it minutes to read.
 */
export const isEndless = (sdp = '') => {
  const media = sdp.split('\nm=', MOST_MEDIA + 2);
  const isLong = (medium: string) =>
    medium.length > MOST_SIGNS || medium.split('\n', MOST_LINES + 1).length > MOST_LINES;
  const settings = valuesOf(sdp, 'fmtp').flatMap((values) => values.split(';'));
  return (
    media.length > MOST_MEDIA + 1 ||
    media.some(isLong) ||
    waysBeside(media) > MOST_WAYS ||
    new Set(valuesOf(sdp, 'rtcp-fb')).size > MOST_REPORTS ||
    new Set(settings.map((setting) => setting.split('=')[0]?.trim())).size > MOST_SETTINGS
  );
};
