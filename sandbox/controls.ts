import { accounts } from './identity/data.ts';
import { open, Reply, type Requests, refusal } from './router.ts';
import { endSessions } from './sessions.ts';

export type PlannedAnswer = { path: string; status?: number; body?: unknown; silent?: boolean };

const planned: PlannedAnswer[] = [];

/** The answer that a test has asked for, once. */
export const takePlannedAnswer = (path: string) => {
  const index = planned.findIndex((answer) => path.includes(answer.path));
  return index < 0 ? undefined : planned.splice(index, 1)[0];
};

const accountOf = (email: string) => {
  const account = accounts.find((candidate) => candidate.email === email);
  if (!account) throw refusal(404, { message: `No account ${email}` });
  return account;
};

/** For tests and for people who try the app: what a real server does by itself now and then. */
export const controlRequests: Requests = {
  'POST sandbox/expire-session': open(({ body }) => {
    endSessions(accountOf(body.email).id);
    return new Reply(204);
  }),
  /** The next request whose path holds `path` gets this answer, or none at all when `silent`. */
  'POST sandbox/next-answer': open(({ body }) => {
    planned.push(body);
    return new Reply(204);
  }),
};
