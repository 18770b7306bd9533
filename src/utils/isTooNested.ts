/** Records have a few levels. */
const DEEPEST = 100;

/**
 * Whether values stand within each other as only a script sends them. Some readers of JSON, that of
 * SQLite among them, refuse the whole text then.
 */
export const isTooNested = (value: unknown, left = DEEPEST): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (left === 0 || Object.values(value).some((part) => isTooNested(part, left - 1)));
