import { Resvg } from '@resvg/resvg-js';
import { createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import QRCode from 'react-qr-code';
import { joinedPlansOf, type PlanRecord, placeIn, plans } from '../carePlans/plans.ts';
import { demoAccount } from '../identity/data.ts';
import { persons } from '../patients/persons.ts';
import { open, Reply, type Requests, refusal } from '../router.ts';
import { guardedPlan, openPlan } from './access.ts';

const { doctorId } = demoAccount('doctor');

const healthRecord = (plan?: PlanRecord) =>
  JSON.stringify({
    key: 'NavigateHealthRecord',
    data: { person_diseases_id: plan?.id, person_id: plan?.personId },
  });

/** What there is to scan, as seen by doctor@zeva.test. */
const codes: Record<string, { title: string; text: string }> = {
  patient: {
    title: 'A patient of a partner: taken in once, used up afterwards',
    text: JSON.stringify({ person_id: persons[1]?.id, zid: 'ZV79001234', ref_code: 'GD-260815' }),
  },
  doctor: { title: 'A colleague', text: demoAccount('duc.tran').doctor.code },
  'unknown-doctor': { title: 'A doctor whom nobody knows', text: 'ZV9999' },
  'record-joined': {
    title: 'The health record of an own patient',
    text: healthRecord(joinedPlansOf(doctorId)[0]),
  },
  'record-invited': {
    title: 'A health record that the doctor is invited to',
    text: healthRecord(plans.find((plan) => placeIn(plan, doctorId)?.is_accepted === 0)),
  },
  'record-open': { title: 'One that lets him in when he asks', text: healthRecord(openPlan) },
  'record-guarded': { title: 'One that makes him wait', text: healthRecord(guardedPlan) },
  foreign: { title: 'Nothing for this app', text: 'https://example.com/thuc-don-hom-nay' },
};

/** A picture with a margin, without which no camera finds the code. */
const draw = (value: string) => {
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
  'GET sandbox/codes': open(
    () => new Reply(200, Buffer.from(page()), { 'Content-Type': 'text/html; charset=utf-8' }),
  ),
  'GET sandbox/codes/:name': open(({ params }) => {
    const code = codes[params.name ?? ''];
    if (!code) throw refusal(404, { message: `No code ${params.name}` });
    return new Reply(200, draw(code.text), { 'Content-Type': 'image/png' });
  }),
};
