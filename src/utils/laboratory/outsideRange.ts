type Written = string | number | null | undefined;

/** A value and its limits as a laboratory writes them */
export type LabRow = { value: Written; low: Written; high: Written };

/** "5,6 mmol/L" is 5.6. Of several signs in one number, the first groups thousands: "1.250.000". */
const numberOf = (written: Written) => {
  const text = String(written ?? '');
  const [, grouping = ''] = text.match(/^\s*-?\d+([.,])\d+[.,]\d/) ?? [];
  return Number.parseFloat(text.replaceAll(grouping, '').replace(',', '.'));
};

/**
 * On which side of its limits a value lies. What doesn't begin with a number, such as "<5" or a missing
 * limit, isn't compared.
 */
export const outsideRange = ({ value, low, high }: LabRow) => {
  const measured = numberOf(value);
  if (measured < numberOf(low)) return 'low';
  return measured > numberOf(high) ? 'high' : undefined;
};
