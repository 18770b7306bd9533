import { envelope, matches, paginator, type Requests } from '../router.ts';
import { ownClinic } from '../workspaces/workspaces.ts';
import { icd10Codes } from './icd10.ts';
import { templates } from './samples.ts';

export const diseaseRequests: Requests = {
  'GET api/doctor/diseases-templates/:id/get': (call) => {
    const { query } = call;
    const found = (templates.get(ownClinic(call, call.params.id)) ?? []).filter(
      ({ diseases_name }) => matches(query.get('search'), diseases_name),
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
