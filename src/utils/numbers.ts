import { plainTextOf } from './text';

const textOf = (value: unknown) => (value ? String(value) : '');

export const isNumeric = (value: unknown) => /^-?\d+$/.test(textOf(value));

/** Rounds as people do: halves away from zero, taken from the number as the computer holds it. */
const toDecimals = (value: number, decimals: number) => {
  const [whole = '', fraction = ''] = Math.abs(value).toFixed(20).split('.');
  const units = BigInt(whole + fraction.slice(0, decimals));
  const rounded = units + (Number(fraction[decimals]) >= 5 ? 1n : 0n);
  const digits = String(rounded).padStart(decimals + 1, '0');
  const sign = value < 0 ? '-' : '';
  if (decimals === 0) return sign + digits;
  return `${sign}${digits.slice(0, -decimals)}.${digits.slice(-decimals)}`;
};

/**
 * Rounds a measured value, written with a point or a comma, to two decimals at most. For anything
 * else it returns '', or the text itself with `keepRaw`.
 */
export const normalizeFloat = (value: unknown, keepRaw = false) => {
  const text = textOf(value);
  const decimals = text.match(/^-?\d+(?:[.,](\d+))?$/);
  if (!decimals) return keepRaw ? text : '';
  return toDecimals(Number(text.replace(',', '.')), Math.min(decimals[1]?.length ?? 0, 2));
};

/** 1234567 → 1,234,567 */
export const numberWithCommas = (value: number | string) =>
  String(value).replace(/(?<=\d)(?=(\d{3})+(?!\d))/g, ',');

/** An amount in dong: 1500000 → 1.500.000. Without `noSuffix` it counts thousands of dong. */
export const VNDCurrencyFormat = (amount: number | string, noSuffix = false) => {
  if (Number(amount) === 0) return 0;
  const sign = Number(amount) < 0 ? '-' : '';
  const grouped = String(amount)
    .replace(/^-/, '')
    .replace(/(?<=.)(?=(.{3})+$)/g, '.');
  return `${sign}${grouped}${noSuffix ? '' : '.000'}`;
};

type Measured = string | number | null | undefined;

/**
 * A number with its unit, which may be words or a power of ten: "5 mmol/L", "7 10^9/L". With a
 * second number it is a range or a sentence, and doesn't match.
 */
const MEASURED =
  /^([-+]?\d+(?:[.,]\d+)?)[^\s\d<>=±~+-]*(?:\s+(?:[^\s\d<>=±~+-]|10[*^⁰¹²³⁴-⁹])\S*)*$/;

/** "5,200" may mean 5.2 or 5200; "0,200" can only be 0.2. */
const MAY_BE_THOUSANDS = /^[-+]?[1-9]\d{0,2}[.,]\d{3}$/;

/** "1.250.000" can only be 1250000. */
const withoutGroups = (text: string) =>
  text.replace(/(?<![\d.,])\d{1,3}([.,])\d{3}(?:\1\d{3})+(?![\d.,])/g, (digits) =>
    digits.replace(/[.,]/g, ''),
  );

/** The digits of a number as a laboratory writes it; "<5", "5-6" and "7 200" are no single number. */
const digitsOf = (text: Measured) =>
  withoutGroups(plainTextOf(String(text ?? ''))).match(MEASURED)?.[1] ?? '';

const signOf = (digits: string) => digits.match(/[.,]/)?.[0];

const sideOf = ([measured = 0, least = 0, most = 0]: number[]) => {
  if (measured < least) return 'low';
  return measured > most ? 'high' : undefined;
};

/** Some laboratories write "3.5 - 5.1", "(3.5 - 5.1)", "< 5.2" or "≥ 60" into one of the bounds. */
const boundsOf = (low: Measured, high: Measured): Measured[] => {
  const [bound, ...others] = [low, high].filter((given) => given != null && given !== '');
  if (others.length > 0 || digitsOf(bound)) return [low, high];
  const [least, most, ...more] = String(bound ?? '')
    .replace(/^[\s([]*([>≥]=?)?/, '')
    .split(/[<≤]=?|(?<=\d)\s*[-–]/);
  return more.length > 0 ? [null, null] : [least, most];
};

/** Where a laboratory value lies to its reference range; nothing unless it is surely outside. */
export const outsideRange = (value: Measured, low: Measured, high: Measured) => {
  const given = [value, ...boundsOf(low, high)];
  const numbers = given.map(digitsOf);
  // Beside "0.270" or "8.5", "4.200" has decimals too, and so has what doesn't come as a text.
  const decimalSigns = numbers
    .filter((digits, place) => typeof given[place] === 'number' || !MAY_BE_THOUSANDS.test(digits))
    .map(signOf);
  const [plain = [], grouped = []] = [1, 1000].map((factor) =>
    numbers.map((digits) => {
      const number = Number(digits.replace(',', '.') || Number.NaN);
      return decimalSigns.includes(signOf(digits)) ? number : number * factor;
    }),
  );
  const side = sideOf(plain);
  // A potassium of "6" beside "3.500" can't be 6 where 3500 is normal.
  const [measured = 0, least = 0] = grouped;
  const isTooLittle = measured < least / 200;
  return isTooLittle || sideOf(grouped) === side ? side : undefined;
};

const rangeColors = { low: '#043BFF', high: '#D91717' };

/** The colour of a laboratory value against its reference range */
export const spliceValue = (value?: Measured, low?: Measured, high?: Measured) => {
  const side = outsideRange(value, low, high);
  return side ? rangeColors[side] : '#000000';
};
