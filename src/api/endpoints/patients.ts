/*
 * Adds the calls for finding, opening and creating patients, and for reading their survey answers,
 * to a request class. A patient's person id and the id of his user account are different things,
 * and the methods differ in which one they take.
 */
import type { RequestClass } from '../BaseRequest';
import type { PaginatorQuery } from '../records/paging';
import type { NewPersonBody, PartnerPatientCode, Person, SurveyAnswer } from '../records/patients';
import type { Answer, HttpReply, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

export const patientEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    getPatientInfor(personId: GivenId, params?: Params) {
      return this.get<Answer<Person>>(path`api/doctor/persons/${personId}`, params, false);
    }

    /** `user_id` is the patient's account. */
    getPatientFamily(params: PaginatorQuery & { user_id: number }) {
      // Expects the account's id; a person id here would ask for another account's family.
      return this.get<Answer<Paginator<Person>>>('api/auth/persons/family', params);
    }

    addPatient(body?: object) {
      return this.post<Answer<unknown>>('api/doctor/persons', body);
    }

    addZIDPatient(body: PartnerPatientCode) {
      return this.post<HttpReply<unknown>>('api/go/ref_partner_patients', body);
    }

    /**
     * Has a typed body and answers with the new person, whereas `addPatient` accepts any object
     * and promises nothing about its reply.
     */
    postNewPatient(body: NewPersonBody) {
      return this.post<Answer<Person>>('api/go/core/doctor/patients/persons', body);
    }

    /** `is_user` 2 leaves out patients without an account. */
    getPatients(params: PaginatorQuery & { is_user?: 2 }) {
      // Paging comes in `meta`, not in a `Paginator`: with `page` 2 and `last_page` 3 there is one
      // more page to ask for, with 3 and 3 none.
      return this.get<HttpReply<{ data: Person[]; meta: { page: number; last_page: number } }>>(
        'api/go/core/doctor/listPerson',
        params,
      );
    }

    getPersonInClinic(clinicId: number | null, params: PaginatorQuery & { search?: string }) {
      return this.get<Answer<Paginator<Person>>>(`api/doctor/clinic/${clinicId}/persons`, params);
    }

    /** `doctor_code` is a scanned code of six characters; an unknown one gives no `id`. */
    getDoctorFromCode(params: { doctor_code: string }) {
      // An unknown code still comes back as an answer, so check `id` before using it.
      return this.get<Answer<{ id?: number }>>('api/go/doctor/info', params);
    }

    // Surveys and notes

    getSurveyGroupsAnswer(groupId: GivenId, params: PaginatorQuery & { user_id: GivenId }) {
      // A plain array without paging data, although the request takes paging params.
      return this.get<Answer<SurveyAnswer[]>>(
        path`api/auth/question-groups/${groupId}/answers`,
        params,
      );
    }
  };
