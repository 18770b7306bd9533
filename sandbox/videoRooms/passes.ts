import { randomUUID } from 'node:crypto';
import { isOpen, onSignOut, onTakeBack, type Session } from '../sessions.ts';

/** What somebody may enter with a pass; one without a room is good for all of its owner. */
type Admission = {
  roomId?: string;
  role: string;
  accountId?: number;
};

/** Room codes and tokens: both open the same doors. */
const passes = new Map<string, Admission & { session?: Session }>();

export const issuePass = (admission: Admission, session?: Session) => {
  const pass = randomUUID();
  passes.set(pass, { ...admission, session });
  return pass;
};

export const admissionOf = (pass: string): Admission | undefined => passes.get(pass);

/** Those of a session that has only run out stay good: the doctor may be in the middle of a visit. */
const endPasses = (accountId: number) => {
  for (const [pass, { session }] of passes)
    if (session?.accountId === accountId && !isOpen(session.id)) passes.delete(pass);
};
onSignOut(endPasses);
onTakeBack(endPasses);
