const pad = (value: number) => String(value).padStart(2, '0');

/** A moment `days` from today at "HH:mm" on the clock of Vietnam, where the process runs. */
export const at = (days: number, time = '08:00') => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  const date = new Date();
  date.setDate(date.getDate() + days);
  date.setHours(hours, minutes, 0, 0);
  return date;
};

/** "YYYY-MM-DD" */
export const day = (date: Date) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

/** "HH:mm:ss" */
export const time = (date: Date) =>
  `${pad(date.getHours())}:${pad(date.getMinutes())}:${pad(date.getSeconds())}`;

/** "YYYY-MM-DD HH:mm:ss" */
export const dayTime = (date: Date) => `${day(date)} ${time(date)}`;
