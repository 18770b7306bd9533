/** 90 is "01:30". */
export const lengthText = (minutes: number) =>
  new Date(minutes * 60_000).toISOString().slice(11, 16);
