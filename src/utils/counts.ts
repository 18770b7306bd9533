/** A number on a badge: above `most` only that there are more, "99+" */
export const badgeText = (count: number, most = 99) => (count > most ? `${most}+` : String(count));

/** "Thuốc (12)"; the title alone while the number isn't known */
export const withCount = (title: string, count?: number | string) =>
  count === undefined ? title : `${title} (${count})`;

/** The title alone, too, where there is none */
export const withAnyCount = (title: string, count?: number) => withCount(title, count || undefined);

/** What `Market.point` and other counted words take for their plural. */
export const pluralOf = (count = 0) => ({ plural: count > 1 ? 's' : '' });

/** 1234567 → 1,234,567 */
export const numberWithCommas = (value: number | string) =>
  String(value).replace(/(?<=\d)(?=(\d{3})+(?!\d))/g, ',');

const units = [
  [1_000_000_000, 'B'],
  [1_000_000, 'M'],
  [1_000, 'K'],
] as const;

/** 1500 → 2K */
export const shortCount = (count: number) => {
  const unit = units.find(([size]) => count > size);
  return unit ? `${Math.round(count / unit[0])}${unit[1]}` : String(count);
};
