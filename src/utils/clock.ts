/** Seconds as a player shows them: 01:15, from an hour on 01:02:05 */
export const clock = (seconds = 0) => {
  const parts = [seconds / 60, seconds % 60];
  if (seconds >= 3600) parts.splice(0, 1, seconds / 3600, (seconds / 60) % 60);
  return parts.map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');
};
