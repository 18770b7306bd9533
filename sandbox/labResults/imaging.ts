import type { PacsItem } from '../../src/api/records/monitoring.ts';
import { chestXray } from '../papers/drawings.ts';
import { addFile, addPage, secretPath } from '../storage.ts';

type Study = PacsItem & { planId: number; page: string };

const studies: Study[] = [];

const image = addFile('pacs/chest.png', chestXray);

const pageOf = ({ name, patient_name, accession }: PacsItem) => `<!doctype html>
<html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title>
<style>body{background:#07090c;color:#e4e7ec;font:14px/1.5 sans-serif;margin:0;text-align:center}
img{display:block;margin:auto;max-height:85vh;max-width:100%}p{margin:12px}</style>
<p>${patient_name} · ${accession}</p><img src="/storage/${image}" alt="${name}"></html>`;

/** A study opens as a page of its own. */
export const addStudy = (study: Omit<Study, 'page'>) => {
  const path = secretPath('pacs', `${study.accession}.html`);
  studies.push({ ...study, page: addPage(path, Buffer.from(pageOf(study))) });
};

export const studiesOf = (planId: number) =>
  studies
    .filter((one) => one.planId === planId)
    .map(({ planId: _, page: __, ...rest }): PacsItem => rest);

/** `page` is where the page lies that shows it. Anybody can count up to its number. */
export const studyCalled = (accession: string | null) =>
  studies.find((one) => one.accession === accession);
