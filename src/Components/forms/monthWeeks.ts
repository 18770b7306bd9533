/** The weeks of the month that a day lies in, from Monday on, filled up with its neighbours' days. */
export const monthWeeks = (day: Date) => {
  const year = day.getFullYear();
  const month = day.getMonth();
  const daysBefore = (new Date(year, month, 1).getDay() + 6) % 7;
  const length = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: Math.ceil((daysBefore + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => {
      return new Date(year, month, 1 - daysBefore + week * 7 + weekday);
    }),
  );
};
