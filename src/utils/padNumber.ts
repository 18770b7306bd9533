/** 1 → 01. A longer `fill` is repeated as it is, not cut to the width. */
export const padNumber = (value: number | string, width: number, fill = '0') => {
  const text = String(value);
  return fill.repeat(Math.max(width - text.length, 0)) + text;
};
