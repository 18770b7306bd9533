const OPENS = /^(https?:\/\/|mailto:|tel:)\S/i;
const SITE = /^(www\.\S|[\p{L}\d.-]+\.\p{L}{2,}([/:?#]|$))/iu;

/** Links come from others, so only pages, mails and numbers open. Nothing for what is no link. */
export const linkAddress = (target: string) => {
  if (OPENS.test(target)) return target;
  return SITE.test(target) ? `http://${target}` : undefined;
};
