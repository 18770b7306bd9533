import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { backEnd } from '../../api/backEnd';
import type { NewPersonBody } from '../../api/records/appointments';
import type { RequestFailure } from '../../api/records/reply';
import { useAppSelector } from '../../store/store';
import { isSamePatient, newPatientOf, type PatientForm } from './records';

/** What the keys of all lists of patients begin with. */
export const PATIENTS = ['patients'];

/** Among the newest patients of the workspace */
const findAdded = async (patient: NewPersonBody) => {
  const query = { limit: 10, page: 1, sort: 'created_at', sort_by: 'desc', search: '' };
  const { data } = await backEnd().getPersonInClinic(patient.workspace_id, query);
  return data.find((person) => isSamePatient(person, patient));
};

const mayHaveArrived = (failure: unknown) =>
  ((failure as RequestFailure).response?.status ?? 500) >= 500;

export const useAddPatient = () => {
  const cache = useQueryClient();
  const workspaceId = useAppSelector((state) => state.WorkspaceReducer.wsID ?? 0);
  const isUncertain = useRef(false);
  return useMutation({
    mutationFn: async (form: PatientForm) => {
      const patient = newPatientOf(form, workspaceId);
      // He may be there already: only the answer to the last try got lost.
      const added = isUncertain.current && (await findAdded(patient));
      if (added) return added;
      try {
        return await backEnd().postNewPatient(patient);
      } catch (failure) {
        isUncertain.current ||= mayHaveArrived(failure);
        throw failure;
      }
    },
    onSuccess: ({ id, name }) => {
      $amp.logEvent('Create Contact', {
        Screen: 'Create Contact',
        'Patient ID': id,
        'Patient Name': name,
      });
      cache.invalidateQueries({ queryKey: PATIENTS });
    },
  });
};
