import { plainTextOf } from '../text';
import { toLabUnit } from './toLabUnit';

type Written = string | number | null | undefined;

/** A value and its limits as a laboratory writes them, for the test that `name` tells */
export type LabRow = { name?: string; value: Written; low: Written; high: Written; unit?: string };

/**
 * A number with its unit, which may be words or a power of ten: "5 mmol/L", "7 ^9/L". With a second
 * number it is a range or a sentence, and doesn't match.
 */
const MEASURED = /^([-+]?\d*[.,]?\d+(?:e[-+]?\d+)?)([^\s\d<>=±~+-]*(?:\s+[^\s\d<>=±~+-]\S*)*)$/i;

/**
 * A laboratory's text, with "1.250.000", "1 250" and "7×10⁹/L" as "1250000", "1250" and "7 ^⁹/L", and with
 * the hyphen that some write for a minus
 */
const wordsOf = (text: Written) =>
  plainTextOf(String(text ?? ''))
    .replaceAll('\u2212', '-')
    .replace(/(?<=\d)[ \u00A0\u202F](?=\d{3}(?!\d))/g, '')
    .replace(/([.,])(?=\d{3}[.,]\d)|(?<=([.,])\d{3})\2/g, '')
    .replace(/\s*[x×*.]?\s*(?<!\d)10(?:[*^](?=\d)|(?=[⁰¹²³⁴-⁹])|e(?=\d+\s*\/))/gi, ' ^');

/** In "3.5 × 10^7 copies/mL" the power belongs to the number, in "7.2 × 10^9/L" to the unit. */
const withPower = (words: string) =>
  words.replace(/ \^([^\s/]+)(?!\S|\s*\/)/, (_, power: string) => `e${power.normalize('NFKC')}`);

/** Limits may differ: "Nam: 13 - 17, Nữ: 12 - 16" */
const SEX = /(?<!\p{L})(?:(?:nam|nữ)(?: giới)?|male|female|men|women)(?!\p{L})/iu;

type Range = [least?: string, most?: string];

/** Some laboratories write "3.5 - 5.1", "(3.5 - 5.1)", "< 5.2" or "≥ 60" into one of the bounds. */
const rangeOf = (words: string): Range => {
  const [least, most, ...more] = words
    .replace(/^[>≥=\s]+/, '')
    .split(/[<≤]=?|(?<=\d)\s*[-–~÷]|\s[-–]\s/);
  return more.length > 0 ? [] : [least, most];
};

const rangesOf = ({ low, high }: LabRow) => {
  const [from = '', to = ''] = [low, high].map((bound) =>
    wordsOf(bound).replace(/^[([]+|[)\]]+$/g, ''),
  );
  const ranges = `${from} ${MEASURED.test(to) ? '<' : ''}${to}`.split(SEX);
  if (ranges.length === 1) return ranges.map(rangeOf);
  const bare = ranges.map((range) => range.replace(/^[\s:;,.()/]+|[\s:;,.()/]+$/g, ''));
  return bare.filter(Boolean).map(rangeOf);
};

/** Only cells are counted in thousands: "7200 /µL". "10³/µL" and "U/L" aren't. */
const COUNTED = /^$|^(?!k)[^\d^]*\/ ?(?:[µμu]l|mm[3³])/i;

/** "5,200" may mean 5.2 or 5200; "0,200" can only be 0.2. */
const MAY_BE_THOUSANDS = /^(?:[-+]?(?:\d+|[1-9]\d{0,2}[.,]\d{3}))?$/;

const sideOf = (value: string, range: Range, { name = '', unit = '' }: LabRow) => {
  const parts = [value, ...range].map((words) => words?.trim().match(MEASURED) ?? []);
  const [ownUnit, ...limitUnits] = parts.map((part) => part[2]);
  const units = [ownUnit || unit, limitUnits.find(Boolean) ?? unit].map(wordsOf);
  const [from = '', to = ''] = units;
  const read = (sign: string) =>
    parts.map(([, digits]) => Number(digits?.replace(/[.,]/, sign) ?? Number.NaN));
  const isGrouped =
    Math.max(...read('.').slice(0, 2)) >= 1000 &&
    parts.every(([, digits = '']) => MAY_BE_THOUSANDS.test(digits)) &&
    units.every((one) => COUNTED.test(one));
  const [measured = Number.NaN, ...limits] = read(isGrouped ? '' : '.');
  const [least = Number.NaN, most = Number.NaN] = limits;
  // Databases write 0 where there is no upper limit.
  const isOpen = most === 0 && least > 0;
  if (Number.isNaN(measured) || limits.every(Number.isNaN)) return undefined;

  const compared = toLabUnit(measured, from, to, plainTextOf(name));
  // "7.200 /µL" beside limits in G/L may be 7200 cells or 7.
  const isVague =
    compared !== measured &&
    units.some((one) => COUNTED.test(one)) &&
    parts.some(([, digits = '']) => /\d[.,]\d{3}$/.test(digits));
  if (isVague || Number.isNaN(compared)) return 'unclear';
  // Limits are round in their own unit: 110 mg/dL are a little more than 6.1 mmol/L.
  const tolerance = compared === measured ? 0 : 0.01;
  if (compared < least * (1 - tolerance)) return 'low';
  return compared > most * (1 + tolerance) && !isOpen ? 'high' : undefined;
};

/** In signs. Looking for numbers in a whole report could hold up the screen for minutes. */
const LONGEST = 500;

const isReport = (written: Written) => {
  const text = String(written ?? '');
  return text.length > LONGEST && plainTextOf(text).length > LONGEST;
};

/**
 * Where a laboratory value lies to its reference range; nothing unless it is surely outside, and
 * 'unclear' where its unit can't be compared with that of the limits. A sign in a number begins its
 * decimals, except beside a count that is in the thousands without one.
 */
export const outsideRange = (row: LabRow) => {
  if ([row.value, row.low, row.high, row.unit].some(isReport))
    return row.low || row.high ? 'unclear' : undefined;
  const [, comparison, amount = ''] = wordsOf(row.value).match(/^([<>≤≥]?)=?\s*(.*)$/s) ?? [];
  // "10 - 15" cells are too many where all of it is.
  const values = withPower(amount).split(/(?<=^\d+)\s*[-–]\s*(?=\d+(?:[^\d-]|$))/);
  const [side, ...others] = values.flatMap((value) =>
    rangesOf(row).map((range) => sideOf(value, range, row)),
  );
  if (others.some((other) => other !== side)) return undefined;
  // "< 5" may be 1 as well as 4.
  const possible = comparison && (/[<≤]/.test(comparison) ? 'low' : 'high');
  return possible && side !== 'unclear' && side !== possible ? undefined : side;
};
