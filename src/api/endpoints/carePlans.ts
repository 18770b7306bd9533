/*
 * Builds the care plan requests as a mixin: the function takes a request class and returns a
 * subclass whose methods call the `get`, `post` and `put` it inherits. The methods keep no state;
 * ids go into the address or the query and body, and the result of the inherited call is returned
 * unchanged. The type argument on a call names the reply's shape for the compiler and checks
 * nothing at run time. Ids from one reply feed later calls: a plan's id opens its advice, history
 * and sign, an advice's id takes to-dos, and a sign's id is needed to clear its marks.
 */
import { FORM_HEADERS } from '../../utils/files/formData';
import type { RequestClass } from '../BaseRequest';
import type {
  AdviceTodo,
  CarePlanAdvice,
  CareplanFlag,
  CareplanHistoryEntry,
  CareplanSign,
  CareTeamDoctor,
  CoreDocument,
  DiseasesTemplate,
  Icd10Code,
  PersonDisease,
  PersonDiseaseBody,
  PersonDocument,
} from '../records/carePlans';
import type { PageQuery, PaginatorQuery } from '../records/paging';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/**
 * Shared by the access check and the access request, so both name the plan and the doctor by the
 * same keys. The check writes them into the address, while the request sends the object as its
 * body.
 */
type AccessQuery = { person_diseases_id: GivenId; doctor_id: GivenId };
/** The one mark to clear */
type SeenMark = { [Flag in CareplanFlag]?: 0 };

/** Care plans, which the back end calls person diseases, with care teams, advice and documents. */
export const carePlanEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    /** `is_accepted`: 1 the doctor's own, 0 invitations */
    getCarePlanList(
      params: PaginatorQuery & { is_accepted?: 0 | 1; keyword?: string; person_id?: GivenId },
    ) {
      return this.get<Answer<Paginator<PersonDisease>>>('api/doctor/person-diseases', params);
    }

    getCarePlanDetail(personDiseaseId: GivenId, params?: Params) {
      return this.get<Answer<PersonDisease>>(
        path`api/doctor/person-diseases/${personDiseaseId}`,
        params,
      );
    }

    createCarePlan(body: PersonDiseaseBody) {
      return this.post<HttpReply<{ data: PersonDisease }>>('api/go/person-disease', body);
    }

    /**
     * Creating and updating share one address, and the verb tells them apart. The address names no
     * plan, so `id` is required in the body to say which one changes.
     */
    updateCarePlan(body: PersonDiseaseBody & { id: number }) {
      return this.put<HttpReply<{ data: PersonDisease }>>('api/go/person-disease', body);
    }

    readPersonDiseases(personDiseaseId: GivenId, body?: object) {
      // The third argument is the place of the headers, as `uploadDocument` shows. `undefined`
      // fills it so that `false` lands in the fourth.
      return this.post<Answer<unknown>>(
        path`api/doctor/person-diseases/${personDiseaseId}/read`,
        body,
        undefined,
        false,
      );
    }

    getCareplanHistory(personDiseaseId: GivenId, params?: PaginatorQuery) {
      return this.get<Answer<Paginator<CareplanHistoryEntry>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/histories`,
        params,
      );
    }

    /**
     * The values of `params` can only be the literal 0, so a caller can clear a flag here but not
     * raise one. The keys are optional and `{}` fits the type too, so naming the flag is up to the
     * caller.
     */
    getCareplanSign(personDiseaseId: GivenId, params: SeenMark) {
      return this.get<Answer<CareplanSign>>(
        path`api/doctor/person-diseases/${personDiseaseId}/careplan-sign`,
        params,
      );
    }

    /**
     * Goes by the sign's own id, which `getCareplanSign` delivers, and not by the plan's id.
     */
    updateCareplanSign(signId: number, body: SeenMark) {
      return this.put<Answer<CareplanSign>>(
        path`api/doctor/careplan-sign/${signId}`,
        body,
        undefined,
        false,
      );
    }

    // Care teams

    acceptCareteam(body: { care_team_id: number; clinic_id: number | null }) {
      // The care team is named in the body here, but in the address when rejecting. `clinic_id`
      // may be null, yet the key must be given. `status`, `data` and `error` are all optional in
      // the reply, so test for them before use.
      return this.post<HttpReply<{ status?: string; data?: CareTeamDoctor; error?: unknown }>>(
        'api/go/person-disease/doctor/accept',
        body,
        undefined,
        false,
      );
    }

    rejectCareteam(careTeamId: number, body?: object) {
      return this.post<Answer<unknown>>(
        path`api/doctor/care-teams/${careTeamId}/reject`,
        body,
        undefined,
        false,
      );
    }

    // Advice

    getAdvice(personDiseaseId: GivenId, params: PaginatorQuery) {
      return this.get<Answer<Paginator<CarePlanAdvice>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/advice`,
        params,
      );
    }

    createAdvice(personDiseaseId: GivenId, body: { content: string }) {
      // Posts to the same address that `getAdvice` reads, so a change to one address concerns the
      // other.
      return this.post<Answer<CarePlanAdvice>>(
        path`api/doctor/person-diseases/${personDiseaseId}/advice`,
        body,
      );
    }

    createTodo(adviceId: number, body: { todos: AdviceTodo[] }) {
      return this.post<Answer<AdviceTodo[]>>(
        path`api/doctor/person-diseases/advice/${adviceId}/multi-create-todos`,
        body,
      );
    }

    // Templates, codes and access

    /** The workspace's templates. */
    getDiseasesTemplates(workspaceId: number, params: PaginatorQuery & { search?: string }) {
      return this.get<Answer<Paginator<DiseasesTemplate>>>(
        path`api/doctor/diseases-templates/${workspaceId}/get`,
        params,
      );
    }

    /** `code` is a part of the code. */
    getDiseasesCode(params: PaginatorQuery & { code?: string }) {
      return this.get<Answer<Paginator<Icd10Code>>>('api/auth/icd10', params);
    }

    /** `status`: 1 granted, 0 asked for; without access the answer has the `code` 4000020. */
    getAcceptPermitHealthProfile({ person_diseases_id, doctor_id }: AccessQuery) {
      // Both ids are part of the template instead of going in as `params`: plan 5 and doctor 9 end
      // the address in `?person_diseases_id=5&doctor_id=9`.
      return this.get<Answer<{ status: 0 | 1 }>>(
        path`api/go/health_profiles/profile/v1/access_permit?person_diseases_id=${person_diseases_id}&doctor_id=${doctor_id}`,
      );
    }

    postRequestHealthProfile(body: AccessQuery) {
      // The reply has the same shape as that of the check, so `status` reads the same way after
      // both.
      return this.post<Answer<{ status: 0 | 1 }>>(
        'api/go/health_profiles/profile/v1/request_access_permit',
        body,
      );
    }

    // Documents

    /** `type`: 2 prescriptions, 3 tests; all without it */
    getCarePlanDocument(
      personId: GivenId,
      params: PaginatorQuery & { person_diseases_id: GivenId; type?: 2 | 3 },
    ) {
      return this.get<Answer<Paginator<PersonDocument>>>(
        path`api/doctor/persons/${personId}/documents`,
        params,
      );
    }

    /** A folder of the plan; `parent_id` 0 is the top. */
    getCarePlanDocumentOther(
      params: PageQuery & { person_disease_id: GivenId; type: 4; parent_id: number },
    ) {
      // The key is `person_disease_id` here but `person_diseases_id` in `getCarePlanDocument`, so
      // the params of one don't fit the other. The page numbers stand beside `data` in the reply
      // instead of in a `Paginator`.
      return this.get<HttpReply<{ data: CoreDocument[]; current_page: number; last_page: number }>>(
        'api/go/documents',
        params,
      );
    }

    /** `body` holds `person_id`, `person_diseases_id`, `content`, `type` and `file`. */
    uploadDocument(
      personId: GivenId,
      body: FormData,
      headers: Record<string, string> = FORM_HEADERS,
    ) {
      // `FORM_HEADERS` applies when `headers` is left out or undefined. Headers passed by the
      // caller replace it whole and aren't merged with it.
      return this.post<Answer<PersonDocument>>(
        path`api/doctor/persons/${personId}/documents`,
        body,
        headers,
      );
    }
  };
