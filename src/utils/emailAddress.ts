const atom = '[^<>()[\\]\\\\.,;:\\s@"]+';
const localPart = `(?:${atom}(?:\\.${atom})*|".+")`;
const domain = '(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[a-z\\d-]+\\.)+[a-z]{2,})';
const address = new RegExp(`^${localPart}@${domain}$`);

/** The doctor's own address, which may be any that exists */
export const isEmailAddress = (text: string) => address.test(text.toLowerCase());

/**
 * Two groups of letters need a sign between them. Otherwise, a long text could keep the pattern
 * busy for minutes.
 */
const plain = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*(?:\.\w{2,3})+$/;

/** An address to invite: the back end takes none with a "+" or an ending like ".info". */
export const isInvitableAddress = (text: string) => plain.test(text);
