/*
 * Keeps the imaging studies of the care plans and shows one as an HTML page behind a signed
 * address. Studies are added to a list in memory; a lookup by accession yields the one that
 * `addressOfStudy` signs into a token, and the request reads the accession back out of that token.
 * The caller must have checked the right to the plan before, since the page asks for nothing but
 * the token.
 */
import type { PacsItem } from '../../src/api/records/monitoring.ts';
import { hasExpired, readToken, signToken } from '../jwt.ts';
import { chestXray } from '../papers/drawings.ts';
import { addressOf, asPage, type Call, open, type Requests, refusal } from '../router.ts';
import { addFile } from '../storage.ts';

type Study = PacsItem & { planId: number };

const studies: Study[] = [];

const image = addFile('pacs/chest.png', chestXray);

const pageOf = ({ name, patient_name, accession }: PacsItem) => `<!doctype html>
<html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title>
<style>body{background:#07090c;color:#e4e7ec;font:14px/1.5 sans-serif;margin:0;text-align:center}
img{display:block;margin:auto;max-height:85vh;max-width:100%}p{margin:12px}</style>
<p>${patient_name} · ${accession}</p><img src="/storage/${image}" alt="${name}"></html>`;

export const addStudy = (study: Study) => studies.push(study);

/**
 * Drops `planId`, which serves the lookup here and isn't part of the `PacsItem` sent out.
 */
export const studiesOf = (planId: number) =>
  studies.filter((one) => one.planId === planId).map(({ planId: _, ...rest }): PacsItem => rest);

/** Anybody can count up to its number. */
export const studyCalled = (accession: string | null) =>
  studies.find((one) => one.accession === accession);

/** In seconds */
const DAY = 24 * 3600;

/**
 * A study opens as a page of its own, for one session: browsers keep the address in their history for
 * whoever sits down at that computer next.
 */
export const addressOfStudy = ({ request, session }: Call, { accession }: Study) =>
  addressOf(request, `web/studies/${signToken({ accession }, DAY, session)}/${accession}.html`);

export const imagingRequests: Requests = {
  'GET web/studies/:token/:name': open(({ params }) => {
    const claims = readToken(params.token);
    // The token decides, not `:name`. An unreadable token, a closed session and an unknown
    // accession end alike in 403.
    const study = claims && !hasExpired(claims) && studyCalled(String(claims.accession));
    if (!study) throw refusal(403, { message: 'The link has run out' });
    return asPage(pageOf(study));
  }),
};
