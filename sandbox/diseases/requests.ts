import { envelope, matches, paginator, type Requests, refusal } from '../router.ts';
import { workspacesOf } from '../workspaces/workspaces.ts';
import { icd10Codes } from './icd10.ts';
import { templates } from './samples.ts';

export const diseaseRequests: Requests = {
  'GET api/doctor/diseases-templates/:id/get': ({ account, params, query }) => {
    const workspace = Number(params.id);
    if (!workspacesOf(account.doctorId).some(({ id }) => id === workspace))
      throw refusal(403, { message: 'Not your workspace' });
    const found = (templates.get(workspace) ?? []).filter(({ diseases_name }) =>
      matches(query.get('search'), diseases_name),
    );
    return envelope(paginator(found, query, 10));
  },
  'GET api/auth/icd10': ({ query }) =>
    envelope(
      paginator(
        icd10Codes.filter(({ code }) => matches(query.get('code'), code)),
        query,
        50,
      ),
    ),
};
