import { mayRead, planById } from '../carePlans/plans.ts';
import { addressOf, type Requests, refusal } from '../router.ts';
import { entriesOf, viewOfDocument } from './folders.ts';
import './sampleDocuments.ts';

/** Number of entries on a page when the app names none. */
const PAGE_SIZE = 20;

export const documentRequests: Requests = {
  'GET api/go/documents': ({ account, query, request }) => {
    const plan = planById(query.get('person_disease_id') ?? '');
    if (!plan) throw refusal(404, { status: 'error', message: 'Unknown care plan' });
    if (!mayRead(plan, account.doctorId))
      throw refusal(403, { status: 'error', message: 'Not your patient' });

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
