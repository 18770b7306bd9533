import { isWebAddress } from './isWebAddress';

const SITE = /^(www\.\S|[\p{L}\d.-]+\.\p{L}{2,}([/:?#]|$))/iu;

/** A number to call. With "*" or "#" it may be a code that sends on the phone's calls to a stranger. */
const CALL = /^tel:(?!.*([*#]|%2[3a]))\S/i;

/**
 * Links come from others, so only pages, mails and numbers open. Nothing for what is no link. A mail
 * goes to those who are named, and to nobody in secret ("?bcc=").
 */
export const linkAddress = (target: string) => {
  const address = SITE.test(target)
    ? `http://${target}`
    : target.replace(/^(mailto:[^?]+)\?[\s\S]*/i, '$1');
  const opens = isWebAddress(address) || CALL.test(address) || /^mailto:[^\s?]/i.test(address);
  return opens ? address : undefined;
};
