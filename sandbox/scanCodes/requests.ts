import { Resvg } from '@resvg/resvg-js';
import { mayRead, type PlanRecord, placeIn, plans } from '../carePlans/plans.ts';
import { openPlan } from '../carePlans/samples.ts';
import type { Account } from '../doctors/accounts.ts';
import { asPage, type Call, envelope, open, Reply, type Requests, refusal } from '../router.ts';
import { noteJoining } from '../topics/topics.ts';
import { onLeaving } from '../workspaces/workspaces.ts';
import { codes } from './samples.ts';

const SUPPORTER = 2;
const NO_ACCESS = { code: 4000020, message: 'No access to this health profile' };

/** "plan/doctor" of those who wait for the patient's answer. */
const waiting = new Set<string>();

/** The same of those who were let in as colleagues, without having been invited */
const colleagues = new Set<string>();

/** Else he would ask for all plans of his workspace, and read on when he is gone. */
onLeaving((clinicId, doctorId) => {
  for (const plan of plans.rows)
    if (plan.clinicId === clinicId && colleagues.delete(`${plan.id}/${doctorId}`))
      plan.team = plan.team.filter((row) => row.doctor_id !== doctorId || row.invitedBy);
});

const planOf = ({ account }: Call, ids: { person_diseases_id: unknown; doctor_id: unknown }) => {
  const plan = plans.get(String(ids.person_diseases_id));
  if (Number(ids.doctor_id) !== account.doctorId)
    throw refusal(403, { message: 'Only for yourself' });
  return plan;
};

/** 1 is granted, 0 is asked for; nothing when neither. */
const accessTo = (plan: PlanRecord, doctorId: number) =>
  (mayRead(plan, doctorId) ? placeIn(plan, doctorId)?.is_accepted : undefined) ??
  (waiting.has(`${plan.id}/${doctorId}`) ? 0 : undefined);

/**
 * Anybody can count up to a plan's number: its patient has to agree, unless they are colleagues and the
 * team hasn't taken him out.
 */
const ask = (plan: PlanRecord, account: Account) => {
  const doctor_id = account.doctorId;
  const isColleague = mayRead(plan, doctor_id);
  if (plan === openPlan || isColleague) {
    plan.team.push({ doctor_id, role: SUPPORTER, is_accepted: 1 });
    if (isColleague) colleagues.add(`${plan.id}/${doctor_id}`);
    noteJoining(plan.id, doctor_id);
    return;
  }
  waiting.add(`${plan.id}/${doctor_id}`);
};

/** A picture with a margin, without which no camera finds the code. */
const draw = async (value: string) => {
  const { createElement } = await import('react');
  const { renderToStaticMarkup } = await import('react-dom/server');
  const { default: QRCode } = await import('react-qr-code');
  const code = renderToStaticMarkup(createElement(QRCode, { value, size: 400 }));
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480">
    <rect width="480" height="480" fill="#FFF"/>
    ${code.replace('<svg ', '<svg x="40" y="40" ')}</svg>`;
  return new Resvg(svg).render().asPng();
};

const page = () => `<!doctype html><html lang="en"><meta charset="utf-8">
  <meta name="viewport" content="width=device-width"><title>Codes to scan</title>
  <style>
    body { font: 16px/1.5 sans-serif; margin: 24px auto; max-width: 480px; padding: 0 16px }
    figure { margin: 0 0 50vh; text-align: center }
    img { width: 100% }
  </style>
  <h1>Codes to scan</h1>${Object.entries(codes)
    .map(
      ([name, { title }]) =>
        `<figure><img src="/sandbox/codes/${name}" alt=""><figcaption>${title}</figcaption></figure>`,
    )
    .join('')}</html>`;

export const scanCodeRequests: Requests = {
  'GET api/go/health_profiles/profile/v1/access_permit': (call) => {
    const { query, account } = call;
    const ids = {
      person_diseases_id: query.get('person_diseases_id'),
      doctor_id: query.get('doctor_id'),
    };
    const status = accessTo(planOf(call, ids), account.doctorId);
    return status === undefined ? NO_ACCESS : envelope({ status });
  },
  'POST api/go/health_profiles/profile/v1/request_access_permit': (call) => {
    const { doctorId } = call.account;
    const plan = planOf(call, call.body);
    if (accessTo(plan, doctorId) === undefined) ask(plan, call.account);
    return envelope({ status: accessTo(plan, doctorId) });
  },

  'GET sandbox/codes': open(() => asPage(page())),
  'GET sandbox/codes/:name': open(async ({ params }) => {
    const code = codes[params.name ?? ''];
    if (!code) throw refusal(404, { message: `No code ${params.name}` });
    return new Reply(200, await draw(code.text), { 'Content-Type': 'image/png' });
  }),
};
