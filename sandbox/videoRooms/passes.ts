import { randomUUID } from 'node:crypto';
import { onSessionEnd, type Session } from '../sessions.ts';
import { findCode } from './rooms.ts';

/** What somebody may enter with a pass; one without a room is good for all of its owner. */
type Admission = {
  roomId?: string;
  role: string;
  accountId?: number;
};

const tokens = new Map<string, Admission>();
const tokensOfSession = new Map<string, string[]>();

export const issueToken = (admission: Admission, session?: Session) => {
  const token = randomUUID();
  tokens.set(token, admission);
  if (session)
    tokensOfSession.set(session.token, [...(tokensOfSession.get(session.token) ?? []), token]);
  return token;
};

/** Room codes and tokens open the same doors. */
export const admissionOf = (pass: string): Admission | undefined =>
  tokens.get(pass) ?? findCode(pass);

onSessionEnd((session) => {
  for (const token of tokensOfSession.get(session.token) ?? []) tokens.delete(token);
  tokensOfSession.delete(session.token);
});
