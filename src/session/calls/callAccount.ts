import type { Id, StoredPath } from '../../api/records/values';
import type { TextKey } from '../../i18n/textKey';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { showAlert } from '../../utils/showAlert';
import { startTwilioVoiceCall } from './startTwilioVoiceCall';

/** `id` is the account's: nobody can be reached without one. */
type Callee = { id?: Id | string | null; name?: string; avatar?: StoredPath | null };

const callAccount = async (
  kind: 'BS' | 'BN',
  { id, name = '', avatar }: Callee,
  unreachable: TextKey,
) => {
  if (!id) return showAlert(unreachable);
  await checkAndroidPermissionOnTop(() => startTwilioVoiceCall(`${kind}${id}`, name, avatar));
};

export const callDoctor = (doctor: Callee) =>
  callAccount('BS', doctor, 'WorkspaceMemberDetail.noInstall');

/** Each screen has words of its own for a patient who can't be reached. */
export const callPatient = (patient: Callee, unreachable: TextKey) =>
  callAccount('BN', patient, unreachable);
