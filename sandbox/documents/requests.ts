import { extname } from 'node:path';
import { mayRead, planById } from '../carePlans/plans.ts';
import { addressOf, type Call, envelope, paginator, type Requests, refusal } from '../router.ts';
import { storeFile } from '../storage.ts';
import { entriesOf, viewOfDocument } from './folders.ts';
import { addPersonDocument, personDocumentsOf, SERVER } from './personDocuments.ts';
import './sampleDocuments.ts';
import './samplePersonDocuments.ts';

/** Number of entries on a page when the app names none. */
const PAGE_SIZE = 20;

const readable = ({ account }: Call, planId: string | null) => {
  const plan = planById(planId ?? '');
  if (!plan) throw refusal(404, { status: 'error', message: 'Unknown care plan' });
  if (!mayRead(plan, account.doctorId))
    throw refusal(403, { status: 'error', message: 'Not your patient' });
  return plan;
};

export const documentRequests: Requests = {
  'GET api/doctor/persons/:id/documents': (call) => {
    const { params, query, request } = call;
    const rows = personDocumentsOf({
      personId: Number(params.id),
      planId: readable(call, query.get('person_diseases_id')).id,
      type: Number(query.get('type')),
    }).map((document) => ({
      ...document,
      document_link: document.document_link?.replaceAll(`${SERVER}/`, addressOf(request, '')),
    }));
    return envelope(paginator(rows, query, 15));
  },
  'POST api/doctor/persons/:id/documents': async (call) => {
    const { params, body, files, account } = call;
    const plan = readable(call, body.person_diseases_id);
    const { file } = files;
    if (plan.personId !== Number(params.id) || !body.content || !file)
      throw refusal(422, { status: 'error', message: 'A document needs a patient, name and file' });
    return envelope(
      addPersonDocument({
        planId: plan.id,
        personId: plan.personId,
        type: Number(body.type),
        title: body.content,
        ending: extname(file.name).slice(1),
        link: await storeFile(file, 'documents/persons'),
        doctor: account.name,
      }),
    );
  },
  'GET api/go/documents': (call) => {
    const { query, request } = call;
    const plan = readable(call, query.get('person_disease_id'));
    const entries = entriesOf(plan.id, Number(query.get('parent_id')));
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
