import listed from './numberFields.json';

/** Only the app's own session has these. */
const own = ['doctorID', 'userID', 'wsID'];

const names = new Set([...listed, ...own]);

/**
 * Whether a field of a record holds a number. tools/numberFields.ts reads the list from the types, so
 * nobody has to keep it.
 */
export const isNumberField = (name: string) => names.has(name);
