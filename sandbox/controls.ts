import { knownAccount } from './doctors/knownAccount.ts';
import { asPage, open, Reply, type Requests, refusal } from './router.ts';
import { endSessions } from './sessions.ts';

/** What a test, or somebody who tries the app, can make happen on the other side. */
export type Control = {
  /** `POST sandbox/<name>` runs it. */
  name: string;
  title: string;
  /** The fields of the body, each with an example. */
  fields: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: each control knows its own body
  run: (body: any) => unknown;
};

type PlannedAnswer = {
  path: string;
  /** With 0 the line breaks. */
  status?: number;
  body?: unknown;
  silent?: boolean;
  /** The request is carried out, and then the line breaks. */
  isLost?: boolean;
  /** Until it is switched back */
  stays?: boolean;
};

const planned: PlannedAnswer[] = [];

const dropPlanned = (fits: (answer: PlannedAnswer) => unknown) => {
  const index = planned.findIndex(fits);
  return index < 0 ? undefined : planned.splice(index, 1)[0];
};

/** The answer that a test has asked for, once or for as long as it wants. */
export const takePlannedAnswer = (path: string) => {
  const fits = (answer: PlannedAnswer) => path.includes(answer.path);
  const next = planned.find(fits);
  return next?.stays ? next : dropPlanned(fits);
};

/** Forms send everything as text. */
const asJson = (value: unknown) => {
  try {
    return typeof value === 'string' ? JSON.parse(value) : value;
  } catch {
    return value;
  }
};

const controls: Control[] = [
  {
    name: 'expire-session',
    title: 'The sessions of an account run out',
    fields: { email: 'doctor@zeva.test' },
    run: ({ email }) => endSessions(knownAccount(email).id),
  },
  {
    name: 'next-answer',
    title: 'The next request whose path holds this text gets this answer, or none when silent',
    fields: { path: 'api/doctor/v2/clinics', status: '500', body: '{}', silent: '' },
    run: ({ path, status, body, silent }) =>
      planned.push({
        path,
        status: Number(status) || undefined,
        body: asJson(body),
        silent: Boolean(silent),
      }),
  },
  {
    name: 'lose-answer',
    title: 'The next request whose path holds this text is carried out, but its answer gets lost',
    fields: { path: '/messages' },
    run: ({ path }) => planned.push({ path, isLost: true }),
  },
  {
    name: 'fail',
    title: 'Requests whose path holds this text fail (0 breaks the line) until status is empty',
    fields: { path: '/messages', status: '503' },
    run: ({ path, status = '' }) => {
      dropPlanned((answer) => answer.stays && answer.path === path);
      if (status !== '') planned.push({ path, status: Number(status), body: {}, stays: true });
    },
  },
];

/** For areas whose other side is a patient, a device or another doctor. */
export const addControl = (control: Control) => controls.push(control);

const formOf = ({ name, title, fields }: Control) => `
  <form method="post" action="/sandbox/${name}" enctype="multipart/form-data">
    <h2>${title}</h2>
    ${Object.entries(fields)
      .map(
        ([field, example]) => `<label>${field} <input name="${field}" value='${example}'></label>`,
      )
      .join('')}
    <button>${name}</button>
  </form>`;

const page = () => `<!doctype html><html lang="en"><meta charset="utf-8">
  <meta name="viewport" content="width=device-width"><title>Sandbox</title>
  <style>
    body { font: 16px/1.5 sans-serif; max-width: 640px; margin: 24px auto; padding: 0 16px }
    h2 { font-size: 16px; margin: 32px 0 8px }
    label { display: flex; gap: 12px; margin: 4px 0 }
    input { flex: 1; font: inherit }
  </style>
  <h1>The other side</h1>
  <p><a href="/sandbox/rooms">Video rooms: come in as the patient</a></p>${controls.map(formOf).join('')}</html>`;

export const controlRequests: Requests = {
  'GET sandbox/controls': open(() => asPage(page())),
  'POST sandbox/:name': open(async ({ params, body }) => {
    const control = controls.find(({ name }) => name === params.name);
    if (!control) throw refusal(404, { message: `No control ${params.name}` });
    await control.run(body);
    // A browser stays on the page of the form.
    return new Reply(204);
  }),
};
