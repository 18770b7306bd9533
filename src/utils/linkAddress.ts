import { isWebAddress } from './isWebAddress';

const SITE = /^(www\.\S|[\p{L}\d.-]+\.\p{L}{2,}([/:?#]|$))/iu;

/** Links come from others, so only pages, mails and numbers open. Nothing for what is no link. */
export const linkAddress = (target: string) => {
  const address = SITE.test(target) ? `http://${target}` : target;
  return isWebAddress(address) || /^(mailto:|tel:)\S/i.test(target) ? address : undefined;
};
