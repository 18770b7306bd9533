import { backEnd } from '../../api/backEnd';
import { mayHaveArrived } from '../../api/lostAnswers';
import type { PartnerPatientCode } from '../../api/records/patients';
import type { Id } from '../../api/records/values';
import { request } from '../../api/request';
import { useDoctorId } from '../../session/useDoctorId';
import { useAppSelector } from '../../store/store';
import { reloadCareplans } from '../Careplan/queries';
import { reloadPatients } from '../Patients/queries';

/** The doctor's way to a health record: open, asked for, or closed with a `code`. */
type HealthProfileAccess = { status?: string | number; code?: number };

export const GRANTED = 1;
export const ASKED_FOR = 0;
export const NO_ACCESS = 4000020;

export const findDoctor = async (doctor_code: string) =>
  (await backEnd().getDoctorFromCode({ doctor_code })).id;

/** Takes a partner's patient into the doctor's organisation; tells whether the code was good. */
export const useLinkPatient = () => {
  const org_id = useAppSelector((state) => state.WorkspaceReducer.org_id) ?? undefined;
  return async (patient: PartnerPatientCode) => {
    try {
      await backEnd().addZIDPatient({ ...patient, org_id });
      return true;
    } catch (failure) {
      if (mayHaveArrived(failure)) throw failure;
      return false;
    } finally {
      void reloadPatients();
    }
  };
};

/** "doctor/plan" of what was asked for here */
const askedFor = new Set<string>();

export const useHealthProfileAccess = () => {
  const doctor_id = useDoctorId() ?? 0;
  return {
    /** Whoever was invited waits for nobody, but has the same status. */
    hasAsked: (plan: Id) => askedFor.has(`${doctor_id}/${plan}`),
    check: async (person_diseases_id: number): Promise<HealthProfileAccess> =>
      (await request().getAcceptPermitHealthProfile({ person_diseases_id, doctor_id })).data,
    ask: async (person_diseases_id: number): Promise<HealthProfileAccess> => {
      askedFor.add(`${doctor_id}/${person_diseases_id}`);
      const answer = await request().postRequestHealthProfile({ person_diseases_id, doctor_id });
      void reloadCareplans();
      return answer.data;
    },
  };
};
