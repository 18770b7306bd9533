import { plainTextOf } from './text';

type Measured = string | number | null | undefined;

/**
 * A number with its unit, which may be words or a power of ten: "5 mmol/L", "7 ^9/L". With a second
 * number it is a range or a sentence, and doesn't match.
 */
const MEASURED = /^([-+]?\d*[.,]?\d+(?:e[-+]?\d+)?)([^\s\d<>=±~+-]*(?:\s+[^\s\d<>=±~+-]\S*)*)$/i;

/** A laboratory's text, with "1.250.000", "1 250" and "7×10⁹/L" as "1250000", "1250" and "7 ^⁹/L" */
const wordsOf = (text: Measured) =>
  plainTextOf(String(text ?? ''))
    .replace(/(?<=\d)[ \u00A0\u202F](?=\d{3}(?!\d))/g, '')
    .replace(/([.,])(?=\d{3}[.,]\d)|(?<=([.,])\d{3})\2/g, '')
    .replace(/\s*[x×*.]?\s*(?<!\d)10(?:[*^](?=\d)|(?=[⁰¹²³⁴-⁹]))/gi, ' ^');

/** In "3.5 × 10^7 copies/mL" the power belongs to the number, in "7.2 × 10^9/L" to the unit. */
const withPower = (words: string) =>
  words.replace(/ \^([^\s/]+)(?!\S|\s*\/)/, (_, power: string) => `e${power.normalize('NFKC')}`);

/** Some laboratories write "3.5 - 5.1", "(3.5 - 5.1)", "< 5.2" or "≥ 60" into one of the bounds. */
const boundsOf = (low: Measured, high: Measured) => {
  const [from = '', to = ''] = [low, high].map((bound) =>
    wordsOf(bound).replace(/^[([]+|[)\]]+$/g, ''),
  );
  const range = `${from} ${MEASURED.test(to) ? '<' : ''}${to}`;
  const [least, most, ...more] = range
    .replace(/^[>≥=\s]+/, '')
    .split(/[<≤]=?|(?<=\d)\s*[-–~÷]|\s[-–]\s/);
  return more.length > 0 ? ['', ''] : [least, most];
};

/** Only cells are counted in thousands: "7200 /µL". "10³/µL" and "U/L" aren't. */
const COUNTED = /^$|^(?!k)[^\d^]*\/ ?(?:[µμu]l|mm[3³])/i;

/** "5,200" may mean 5.2 or 5200; "0,200" can only be 0.2. */
const MAY_BE_THOUSANDS = /^(?:[-+]?(?:\d+|[1-9]\d{0,2}[.,]\d{3}))?$/;

/** A mass or an amount in a volume */
const CONCENTRATION = /^(mc|[mμunpf])?(g|mol) ?\/ ?([dcmμu])?l$/;
const POWERS = { d: -1, c: -2, m: -3, μ: -6, u: -6, mc: -6, n: -9, p: -12, f: -15 };

const powerOf = (prefix = '') => POWERS[prefix as keyof typeof POWERS] ?? 0;

const concentrationOf = (unit = '') => {
  const words = unit.normalize('NFKC').trim().toLowerCase();
  // "mg%" is how older laboratories write mg/dL.
  const [, prefix, substance, volume] = words.replace(/%$/, '/dl').match(CONCENTRATION) ?? [];
  return substance && { substance, power: powerOf(prefix) - powerOf(volume) };
};

/**
 * By which power of ten a value has to be multiplied to stand beside its limits: g/dL beside g/L.
 * Nothing if they can't be compared, as mg/dL beside mmol/L.
 */
const powerBetween = (unit?: string, limitsUnit?: string) => {
  const [own, limits] = [unit, limitsUnit].map(concentrationOf);
  if (!own || !limits) return 0;
  return own.substance === limits.substance ? own.power - limits.power : undefined;
};

const sideOf = ([measured = 0, least = 0, most = 0]: number[]) => {
  if (measured < least) return 'low';
  return measured > most ? 'high' : undefined;
};

/**
 * Where a laboratory value lies to its reference range; nothing unless it is surely outside. A sign
 * in a number begins its decimals, except beside a count that is in the thousands without one.
 */
export const outsideRange = (value: Measured, low: Measured, high: Measured, unit = '') => {
  const [, comparison, amount] = wordsOf(value).match(/^([<>≤≥]?)=?\s*(.*)$/s) ?? [];
  const parts = [withPower(amount ?? ''), ...boundsOf(low, high)].map(
    (words) => words?.trim().match(MEASURED) ?? [],
  );
  const [ownUnit, ...limitUnits] = parts.map((part) => part[2]);
  const power = powerBetween(ownUnit || unit, limitUnits.find(Boolean) ?? unit);
  if (power === undefined) return undefined;
  const read = (sign: string) =>
    parts.map(([, digits]) => Number(digits?.replace(/[.,]/, sign) ?? Number.NaN));
  const [measured = 0, least = 0] = read('.');
  const isGrouped =
    Math.max(measured, least) >= 1000 &&
    parts.every(([, digits = '']) => MAY_BE_THOUSANDS.test(digits)) &&
    COUNTED.test(wordsOf([...parts.map((part) => part[2]), unit].join(' ')));
  const [amountRead = 0, ...limits] = read(isGrouped ? '' : '.');
  // Multiplying leaves traces: 12.9 g/dL would be more than 129 g/L.
  const side = sideOf([Number((amountRead * 10 ** power).toPrecision(12)), ...limits]);
  // "< 5" may be 1 as well as 4.
  const possible = comparison && (/[<≤]/.test(comparison) ? 'low' : 'high');
  return possible && side !== possible ? undefined : side;
};
