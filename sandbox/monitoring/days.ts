/** The day in any of the ways in which the app writes one, as "YYYY-MM-DD"; nothing without one. */
export const dayOf = (text: string | null | undefined) => {
  const [, year, month, date] = text?.match(/(\d{4})-(\d\d)-(\d\d)/) ?? [];
  if (year) return `${year}-${month}-${date}`;
  const [, first, second, third] = text?.match(/(\d\d)[-/](\d\d)[-/](\d{4})/) ?? [];
  return first && `${third}-${second}-${first}`;
};
