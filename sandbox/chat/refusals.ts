import { refusal } from '../router.ts';

/** Never again: whoever keeps the request for later may forget it. */
export const LASTING = 4;
export const NOT_ALLOWED = 17;

export const refuse = (code: number, message: string, status = 400) =>
  refusal(status, { code, message });

export const notMember = () => refuse(NOT_ALLOWED, 'You are no member of the channel', 403);

/** For reactions and deletions as well: whoever isn't allowed will never be. */
export const check = (isAllowed: boolean) => {
  if (!isAllowed) throw refuse(LASTING, 'You are not allowed to do that', 403);
};

/**
 * Ids stand in the addresses of later requests. With one that is empty, too long or "..", nobody could
 * delete the message, or leave the channel.
 */
export const checkId = (id: unknown) => {
  if (!/^[\p{L}\d_!-]{1,100}$/u.test(String(id))) throw refuse(LASTING, 'No such id can be given');
};
