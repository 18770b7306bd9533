/*
 * Holds sample imaging studies of care plans, with a small HTML page for each. On loading, the
 * module stores one chest picture and the pages, which all show it; studiesOf then gives a plan's
 * studies, and pageOfStudy the stored path of a page, or undefined for an unknown accession.
 */
import type { PacsItem } from '../../src/api/records/monitoring.ts';
import { drawChestXray } from '../documents/drawings.ts';
import { noticeTargets } from '../identity/sampleNotices.ts';
import { addFile } from '../storage.ts';

const { person_diseases_id: diabetes } = noticeTargets.carePlan;

type Study = PacsItem & { planId: number };

const study = (accession: string, name: string, status: number, planId = diabetes): Study => ({
  planId,
  accession,
  name,
  patient_name: 'NGUYEN THI HOA',
  status,
});

/**
 * The last lies on the plan numbered one higher, so studiesOf leaves it out for the first.
 */
const studies = [
  study('CR-240311', 'X-quang ngực thẳng', 2),
  study('CT-240298', 'CT ổ bụng có thuốc cản quang', 1),
  study('MR-240275', 'MRI cột sống thắt lưng', 0),
  study('US-240190', 'Siêu âm tim', 2, diabetes + 1),
];

addFile('pacs/chest.png', drawChestXray(), 'image/png');

/**
 * The picture is named relative to the page, so both have to lie in pacs/.
 */
const page = ({ name, patient_name, accession }: Study) => `<!doctype html>
<html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${name}</title>
<style>body{background:#07090c;color:#e4e7ec;font:14px/1.5 sans-serif;margin:0;text-align:center}
img{display:block;margin:auto;max-height:85vh;max-width:100%}p{margin:12px}</style>
<p>${patient_name} · ${accession}</p><img src="chest.png" alt="${name}"></html>`;

const pages = new Map(
  studies.map((one) => [
    one.accession,
    addFile(`pacs/${one.accession}.html`, Buffer.from(page(one)), 'text/html; charset=utf-8'),
  ]),
);

/**
 * The planId serves the filter only and is taken off before the items are given out.
 */
export const studiesOf = (planId: number) =>
  studies.filter((one) => one.planId === planId).map(({ planId: _, ...rest }): PacsItem => rest);

/** Where the page lies that shows a study. */
export const pageOfStudy = (accession: string) => pages.get(accession);
