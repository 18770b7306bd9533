const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Minutes and seconds; a long talk runs past 99 minutes. */
export const callTimeText = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
