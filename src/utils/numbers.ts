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
