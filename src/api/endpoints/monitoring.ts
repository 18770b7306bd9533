/*
 * Adds the calls for symptoms, vital signs, medicines, tests and imaging to a request class. Two
 * ids run through them and must not be swapped: `personId` names the patient, `personDiseaseId` or
 * `person_diseases_id` one care plan. Reads hand their filters on as params and writes hand on a
 * body. Nothing read is kept here, so a caller that has written something must read again to see
 * the new state.
 */
import type { RequestClass } from '../BaseRequest';
import type {
  NewPersonSymptom,
  PacsItem,
  PersonMedicine,
  PersonStat,
  PersonSymptom,
  PersonTestResult,
  PersonTestValue,
  StatHistory,
  StatValuesBody,
  SymptomAnswerBody,
  SymptomValue,
  TestResultBody,
  TestResultDetail,
  VitalSignSetting,
  VitalSignSettingBody,
} from '../records/monitoring';
import type { PaginatorQuery } from '../records/paging';
import type { Answer, Paginator, Params } from '../records/reply';
import type { GivenId } from '../records/values';
import { path } from './path';

/**
 * Base for lists narrowed to one care plan; a query without the plan's id doesn't compile.
 */
type PlanQuery = PaginatorQuery & { person_diseases_id: GivenId };

/** What a patient and his doctors watch on a care plan. */
export const monitoringEndpoints = <Base extends RequestClass>(Base: Base) =>
  class extends Base {
    // Symptoms

    /** All symptoms of the plan; without `is_doctor` the monitored ones. */
    getPersonSymptom(personDiseaseId: GivenId, params: PaginatorQuery & { is_doctor: 1 }) {
      // Same address as `getPersonSymptomValue`; `is_doctor` makes the difference. Its type
      // requires it here, since dropping it would quietly shrink the list to the monitored
      // symptoms.
      return this.get<Answer<Paginator<PersonSymptom>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-symptoms`,
        params,
      );
    }

    /** The monitored symptoms with their answers from `from` to `to`, both included. */
    getPersonSymptomValue(
      personDiseaseId: GivenId,
      params: PlanQuery & { from: string; to: string },
    ) {
      // The plan's id is sent twice, in the address and as `person_diseases_id`. Nothing here
      // compares the two, so the caller must pass the same plan in both.
      return this.get<Answer<Paginator<PersonSymptom>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-symptoms`,
        params,
      );
    }

    /** The diary, by day. */
    getSymptomHistory(personDiseaseId: GivenId, params: { has_symptom: 1 }) {
      // The keys are the days, and a day without an entry may have no key. Looking one up then
      // gives undefined, although the type promises an array.
      return this.get<Answer<Record<string, SymptomValue[]>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-symptoms-value`,
        params,
      );
    }

    /** Changes a symptom, or adds one. */
    updatePersonSymptom(body: { symptoms: [PersonSymptom | NewPersonSymptom] }) {
      // `symptoms` is a tuple of one, so a call saves a single symptom. The `undefined` holds the
      // place of the headers so that `false` lands in the fourth position, the same switch that
      // the medical records use where the page itself tells of a lost connection.
      return this.post<Answer<unknown>>('api/doctor/person-symptoms', body, undefined, false);
    }

    /** Answers for one symptom and day; a second answer of the same doctor replaces his first. */
    updateSymptom(body: SymptomAnswerBody) {
      // Because a repeated answer replaces the first, sending the same body again after a failure
      // leaves one answer, not two.
      return this.post<Answer<unknown>>('api/doctor/person-symptoms-value', body, undefined, false);
    }

    /**
     * Creates from a name and a note, with the plan in the address; `updatePersonSymptom` takes
     * whole symptom records instead.
     */
    addNewSymtom(personDiseaseId: GivenId, body: { symptom_name: string; patient_note: string }) {
      return this.post<Answer<unknown>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-symptoms/create`,
        body,
        undefined,
        false,
      );
    }

    // Vital signs

    getSettingMonitor(personDiseaseId: GivenId, params?: PaginatorQuery) {
      return this.get<Answer<Paginator<VitalSignSetting>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/setting-monitor-survival`,
        params,
      );
    }

    /**
     * The address names neither plan nor patient, so what gets changed rests on the body alone.
     */
    updateSettingMonitor(body: VitalSignSettingBody) {
      return this.post<Answer<unknown>>(
        'api/doctor/setting-monitor-survival',
        body,
        undefined,
        false,
      );
    }

    getPersonStats(personId: GivenId, params?: Params) {
      return this.get<Answer<PersonStat[]>>(path`api/doctor/person-stats/${personId}/get`, params);
    }

    /**
     * Passes no fourth argument, so the base's default applies here, unlike in
     * `updateSettingMonitor`.
     */
    updatePersonStatValues(personId: GivenId, body: StatValuesBody) {
      return this.post<Answer<unknown>>(path`api/doctor/person-stats/${personId}/update`, body);
    }

    /** `from` and `to` are days, "DD-MM-YYYY"; an empty one sets no bound. */
    getStatHistories(
      personId: GivenId,
      params: PaginatorQuery & { from: string; to: string; code?: string },
    ) {
      // Day-first text doesn't sort by time: as strings, the 31st of January comes after the 1st
      // of February. Compare such bounds as dates before formatting them.
      return this.get<Answer<Paginator<StatHistory>>>(
        path`api/doctor/person-stats/${personId}/histories`,
        params,
      );
    }

    // Medicines, tests and imaging

    getPersonMedicine(personId: GivenId, params: PlanQuery) {
      // Needs both ids: the patient in the address and the care plan in the params.
      return this.get<Answer<Paginator<PersonMedicine>>>(
        path`api/doctor/persons/${personId}/person-medicines`,
        params,
      );
    }

    getTestResult(params: PlanQuery) {
      return this.get<Answer<Paginator<PersonTestResult>>>('api/doctor/person-test-result', params);
    }

    /** The values of one test result. */
    getPersonTestResult2(
      personDiseaseId: GivenId,
      params: PaginatorQuery & { person_test_result_id: number },
    ) {
      // The plan stands in the address while the params pick the result, so without
      // `person_test_result_id` the request wouldn't say which result is meant.
      return this.get<Answer<Paginator<PersonTestValue>>>(
        path`api/doctor/person-diseases/${personDiseaseId}/person-test`,
        params,
      );
    }

    /**
     * The result is named in the address and again in the params; the method sends both as given
     * and doesn't compare them.
     */
    getTestResultDocument(
      testResultId: number,
      params: PaginatorQuery & { person_test_result_id: number },
    ) {
      return this.get<Answer<TestResultDetail>>(
        path`api/doctor/person-test-result/${testResultId}/show`,
        params,
      );
    }

    createTestResult(body: TestResultBody) {
      return this.post<Answer<PersonTestResult>>(
        'api/doctor/person-test-result',
        body,
        undefined,
        false,
      );
    }

    /**
     * `has_file` is fixed to 1 by its type and has to be passed by the caller.
     */
    getFilePACS(params: PlanQuery & { has_file: 1 }) {
      return this.get<Answer<Paginator<PacsItem>>>('api/auth/pacs-dicoms', params);
    }

    /** The address of a page that shows the study. */
    getPACSurl(params: { accession: string }) {
      // The answer is the text of the address itself. `getMdtRoomDiseaseUrlPacs` has the same
      // shape but asks under `api/doctor`, not `api/auth`.
      return this.get<Answer<string>>('api/auth/pacs-dicoms/get-url', params);
    }
  };
