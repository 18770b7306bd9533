import { backEnd } from '../../api/backEnd';
import { NEWEST_FIRST, usePages } from '../../api/pages';
import type { NewPersonBody, Person } from '../../api/records/patients';
import type { RequestFailure } from '../../api/records/reply';
import type { GivenId } from '../../api/records/values';
import { reload, thenReload } from '../../api/reload';
import { useSendOnce } from '../../Components/forms/useSendOnce';
import { currentWorkspace } from '../../session/changeWorkspace';
import { currentSession } from '../../session/currentSession';
import { findWorkspace } from '../../session/services/workspace';
import { useWorkspaceId } from '../../session/useWorkspaceId';
import { HOME_STATISTIC } from '../Home/queries';
import { isSamePatient, newPatientOf, type PatientForm } from './records';

/** What the keys of all lists of patients begin with. */
export const PATIENTS = ['patients'];

/** The home counts them, too. */
export const reloadPatients = () => reload(PATIENTS, [HOME_STATISTIC]);

export const patientQuery = (id: GivenId) => ({
  queryKey: ['patient', String(id)],
  queryFn: () => backEnd().getPatientInfor(id),
});

/** `typed`: the name as the doctor wrote it, which the back end may store otherwise */
type Added = { added?: Pick<Person, 'id' | 'name'> | null; typed: string };

/** Among the newest patients of the workspace */
const findAdded = async (patient: NewPersonBody): Promise<Added | undefined> => {
  const query = { limit: 10, page: 1, ...NEWEST_FIRST, search: '' };
  const { data } = await backEnd().getPersonInClinic(patient.workspace_id, query);
  const added = data.find((person) => isSamePatient(person, patient));
  return added && { added, typed: patient.name };
};

/** The workspace's patients, the newest first */
export const useWorkspacePatients = (search: string) => {
  const workspace = useWorkspaceId();
  return usePages({
    queryKey: [...PATIENTS, 'of_workspace', workspace, search],
    load: async (page) =>
      workspace
        ? backEnd().getPersonInClinic(workspace, { limit: 10, page, ...NEWEST_FIRST, search })
        : [],
  });
};

/** The doctor's patients to whom he can write */
export const usePatientsWithAccount = () =>
  usePages({
    queryKey: [...PATIENTS, 'with_account'],
    load: (page) => backEnd().getPatients({ page, limit: 10, is_user: 2 }),
  });

/** A second one would look the same in all lists, and colleagues would write into an empty record. */
export const isKnown = (failure: unknown) => (failure as RequestFailure).response?.status === 409;

/** The doctor belongs to none yet, as on his first day. */
export class NoWorkspace extends Error {}

/** He may just have been let into it. */
const firstWorkspace = async () => {
  const session = currentSession();
  if (session) await findWorkspace(session);
  const workspace = currentWorkspace();
  if (!workspace) throw new NoWorkspace();
  return workspace;
};

export const useAddPatient = (draft: string) => {
  const workspaceId = useWorkspaceId();
  const addOnce = useSendOnce({
    draft,
    send: async (patient: NewPersonBody): Promise<Added> => ({
      added: await backEnd().postNewPatient(patient),
      typed: patient.name,
    }),
    find: findAdded,
    describe: ({ name }) => name,
  });
  return async (form: PatientForm) => {
    const workspace = workspaceId ?? (await firstWorkspace());
    const { added, typed } = await thenReload(
      addOnce(newPatientOf(form, workspace)),
      reloadPatients,
    );
    // He is added, even if the answer doesn't hold him.
    $amp.logEvent('Create Contact', {
      Screen: 'Create Contact',
      'Patient ID': added?.id,
      'Patient Name': added?.name,
    });
    return typed;
  };
};
