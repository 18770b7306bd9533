/*
 * Answers the requests for a care plan's documents: the list of attachments, the upload of a new
 * one, and the plan's tree of files and folders. All three get the plan from readablePlan before
 * they touch any records. Stored paths and the server placeholder become full addresses here,
 * since the address depends on the request. Importing the samples fills the tables as this module
 * loads.
 */
import { extname } from 'node:path';
import { readablePlan, refuse } from '../carePlans/access.ts';
import { signatureOf } from '../doctors/accounts.ts';
import { addressOf, envelope, paginator, type Requests } from '../router.ts';
import { storeFile } from '../storage.ts';
import { entriesOf, viewOfDocument } from './folders.ts';
import { addPersonDocument, personDocumentsOf, SERVER } from './personDocuments.ts';
import './samples.ts';

/** Number of entries on a page when the app names none. */
const PAGE_SIZE = 20;

export const documentRequests: Requests = {
  'GET api/doctor/persons/:id/documents': (call) => {
    const { params, query, request } = call;
    const plan = readablePlan(call, query.get('person_diseases_id'));
    // A plan of another patient gives an empty list here, while the upload below refuses it with
    // 422. Without a type, Number(null) is 0, which selects every kind.
    const isHis = plan.personId === Number(params.id);
    const found = isHis ? personDocumentsOf(plan.id, Number(query.get('type'))) : [];
    const rows = found.map((document) => ({
      ...document,
      document_link: document.document_link?.replaceAll(`${SERVER}/`, addressOf(request, '')),
    }));
    return envelope(paginator(rows, query));
  },
  'POST api/doctor/persons/:id/documents': async (call) => {
    const { params, body, files, account } = call;
    const plan = readablePlan(call, body.person_diseases_id);
    const { file } = files;
    // Checked before storeFile runs, so a refused upload leaves no file behind.
    if (plan.personId !== Number(params.id) || !body.content || !file)
      throw refuse(422, 'A document needs a patient, name and file');
    return envelope(
      addPersonDocument(plan, {
        type: Number(body.type),
        title: body.content,
        ending: extname(file.name).slice(1),
        link: await storeFile(file, 'documents/persons'),
        doctor: signatureOf(account),
      }),
    );
  },
  'GET api/go/documents': (call) => {
    const { query, request } = call;
    // The parameter is person_disease_id here but person_diseases_id in the two routes above.
    const plan = readablePlan(call, query.get('person_disease_id'));
    // A missing parent_id becomes 0, the top of the plan.
    const entries = entriesOf(plan.id, Number(query.get('parent_id')));
    // Missing, zero and non-numeric values fall back to the default. With 45 entries of 20 to a
    // page, page 3 takes positions 40 to 59, which yields the last 5, and last_page is 3. An empty
    // folder still reports 1 page.
    const size = Number(query.get('page_size')) || PAGE_SIZE;
    const current_page = Number(query.get('page_num')) || 1;
    return {
      data: entries
        .slice((current_page - 1) * size, current_page * size)
        .map((entry) => viewOfDocument(entry, (path) => addressOf(request, `storage/${path}`))),
      current_page,
      last_page: Math.max(Math.ceil(entries.length / size), 1),
    };
  },
};
