import type { CircleUser } from '../../../api/records/circles';

/** An address to invite, with the doctor whom it belongs to. */
export type Invited = Partial<CircleUser> & { email: string; index: number };

/** With a sign required between two runs of letters, the pattern can't lose itself in a long text. */
const ADDRESS = /^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*(?:\.\w{2,3})+$/;

export const isEmail = (text: string) => ADDRESS.test(text);
