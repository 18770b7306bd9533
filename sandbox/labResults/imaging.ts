import type { PacsItem } from '../../src/api/records/monitoring.ts';
import { chestXray } from '../papers/drawings.ts';
import { addFile, addPage } from '../storage.ts';

type Study = PacsItem & { planId: number };

const studies: Study[] = [];

addFile('pacs/chest.png', chestXray);

const page = ({ name, patient_name, accession }: Study) => `<!doctype html>
<html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title>
<style>body{background:#07090c;color:#e4e7ec;font:14px/1.5 sans-serif;margin:0;text-align:center}
img{display:block;margin:auto;max-height:85vh;max-width:100%}p{margin:12px}</style>
<p>${patient_name} · ${accession}</p><img src="chest.png" alt="${name}"></html>`;

/** A study opens as a page of its own. */
export const addStudy = (study: Study) => {
  studies.push(study);
  addPage(`pacs/${study.accession}.html`, Buffer.from(page(study)));
};

export const studiesOf = (planId: number) =>
  studies.filter((one) => one.planId === planId).map(({ planId: _, ...rest }): PacsItem => rest);

/** Where the page lies that shows a study. */
export const pageOfStudy = (accession: string) =>
  studies.some((one) => one.accession === accession) ? `pacs/${accession}.html` : undefined;
