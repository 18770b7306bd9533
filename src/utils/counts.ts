/** A number on a badge: above `most` only that there are more, "99+" */
export const badgeText = (count: number, most = 99) => (count > most ? `${most}+` : String(count));

/** "Thuốc (12)"; the title alone while the number isn't known */
export const withCount = (title: string, count?: number | string) =>
  count === undefined ? title : `${title} (${count})`;

/** The title alone, too, where there is none */
export const withAnyCount = (title: string, count?: number) => withCount(title, count || undefined);
