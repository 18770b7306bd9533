/*
 * Answers two open requests of the developer screens: one lists three demo identities with a
 * password and a signed token, the other shows two sample doctors as chat users.
 */
import { randomBytes } from 'node:crypto';
import type { DemoUser } from '../../src/Screen/Chat/developer/queries.ts';
import type { DemoIdentity } from '../../src/Screen/Chat/developer/runDemo.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { signToken } from '../jwt.ts';
import { addressOf, open, type Requests } from '../router.ts';

const TOKEN_LIFE = 3600;

/**
 * Made once at loading, so repeated requests get the same passwords, while the tokens are signed
 * anew each time. The order of the labels sets the identities: An is demo-1 and Chi demo-3.
 */
const passwords = new Map(
  ['An', 'Bình', 'Chi'].map((label) => [label, randomBytes(9).toString('base64url')]),
);

/** What the app's screens for developers need, made anew at each start. */
export const developerRequests: Requests = {
  'GET sandbox/demo-identities': open(() =>
    [...passwords].map(
      ([label, password], index): DemoIdentity => ({
        label,
        password,
        token: signToken({ identity: `demo-${index + 1}` }, TOKEN_LIFE),
      }),
    ),
  ),
  'GET sandbox/demo-users': open(({ request }) =>
    [doctors.lan, doctors.duc].map((doctor): DemoUser => {
      // The id of the account and not of the doctor, sent as text.
      const { id, name, avatar } = accountOf(doctor);
      return { id: String(id), name, image: addressOf(request, `storage/${avatar}`) };
    }),
  ),
};
