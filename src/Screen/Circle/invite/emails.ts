import type { CircleUser } from '../../../api/records/circles';

/** An address to invite, with the doctor whom it belongs to. */
export type Invited = Partial<CircleUser> & { email: string; index: number };

/**
 * Two groups of letters need a sign between them. Otherwise, a long text could keep the pattern
 * busy for minutes.
 */
const ADDRESS = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*(?:\.\w{2,3})+$/;

export const isEmail = (text: string) => ADDRESS.test(text);
