import { useMutation, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import { useAppSelector } from '../../store/store';
import { newPatientOf, type PatientForm } from './records';

/** What the keys of all lists of patients begin with. */
export const PATIENTS = ['patients'];

export const useAddPatient = () => {
  const cache = useQueryClient();
  const workspaceId = useAppSelector((state) => state.WorkspaceReducer.wsID ?? 0);
  return useMutation({
    mutationFn: (form: PatientForm) => backEnd().postNewPatient(newPatientOf(form, workspaceId)),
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
