import { randomUUID } from 'node:crypto';
import { givenInSessions, type Session } from '../sessions.ts';
import { findCode } from './rooms.ts';

/** What somebody may enter with a pass; one without a room is good for all of its owner. */
type Admission = {
  roomId?: string;
  role: string;
  accountId?: number;
};

const tokens = givenInSessions<Admission & { session?: Session }>();

export const issueToken = (admission: Admission, session?: Session) => {
  const token = randomUUID();
  tokens.set(token, { ...admission, session });
  return token;
};

/** Room codes and tokens open the same doors. */
export const admissionOf = (pass: string): Admission | undefined =>
  tokens.get(pass) ?? findCode(pass);
