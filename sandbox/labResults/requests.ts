/*
 * Answers the requests for lab results and studies, and lets a caller through only if he may read
 * the care plan they belong to. Replies are built from the records in `results.ts` and
 * `imaging.ts`, less the fields that serve the lookup. Importing `samples.ts` for its effect fills
 * both before the first request.
 */
import { readablePlan, refuse } from '../carePlans/access.ts';
import { signatureOf } from '../doctors/accounts.ts';
import { type Call, envelope, paginator, type Requests } from '../router.ts';
import { addressOfStudy, imagingRequests, studiesOf, studyCalled } from './imaging.ts';
import { addTestResult, resultsOf, testResults } from './results.ts';
import './samples.ts';

const PAGE_SIZE = 10;

const planOfQuery = (call: Call) => readablePlan(call, call.query.get('person_diseases_id')).id;

/**
 * Finds the result first, as it alone tells the plan to check; an unknown id gives 404 before the
 * right to a plan is asked.
 */
const readableResult = (call: Call, id: string | null | undefined) => {
  const result = testResults.byId(id);
  if (!result) throw refuse(404, 'Unknown test result');
  readablePlan(call, result.planId);
  return result;
};

export const labResultRequests: Requests = {
  ...imagingRequests,
  'GET api/doctor/person-test-result': (call) => {
    // A row leaves out the values and documents, which the two requests for a single result bring.
    const rows = resultsOf(planOfQuery(call)).map(
      ({ planId: _, values: __, document: ___, person_exploration: ____, ...result }) => result,
    );
    return envelope(paginator(rows, call.query, PAGE_SIZE));
  },
  'POST api/doctor/person-test-result': (call) => {
    const { person_diseases_id, test_result_name } = call.body;
    const plan = readablePlan(call, person_diseases_id);
    const created_by = signatureOf(call.account);
    return envelope(addTestResult(plan.id, test_result_name, { created_by }));
  },
  'GET api/doctor/person-diseases/:id/person-test': (call) => {
    const { values } = readableResult(call, call.query.get('person_test_result_id'));
    return envelope(paginator(values, call.query, PAGE_SIZE));
  },
  'GET api/doctor/person-test-result/:id/show': (call) => {
    const { planId: _, values: __, ...detail } = readableResult(call, call.params.id);
    return envelope(detail);
  },

  'GET api/auth/pacs-dicoms': (call) =>
    envelope(paginator(studiesOf(planOfQuery(call)), call.query, PAGE_SIZE)),
  'GET api/auth/pacs-dicoms/get-url': (call) => {
    const study = studyCalled(call.query.get('accession'));
    if (!study) throw refuse(404, 'Unknown study');
    readablePlan(call, study.planId);
    // The page behind this address checks just its token, so the right to the plan must be settled
    // by now.
    return envelope(addressOfStudy(call, study));
  },
};
