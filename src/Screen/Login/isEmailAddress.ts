/**
 * Decides by one anchored pattern whether a whole text, lowercased first, has the shape of an
 * address.
 */
const atom = '[^<>()[\\]\\\\.,;:\\s@"]+';
const localPart = `(?:${atom}(?:\\.${atom})*|".+")`;
const domain = '(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[a-z\\d-]+\\.)+[a-z]{2,})';
const address = new RegExp(`^${localPart}@${domain}$`);

export const isEmailAddress = (text: string) => address.test(text.toLowerCase());
