/*
 * Hands the Android permission check a callback that starts a Twilio voice call or, without an
 * account, shows an alert.
 */
import type { Id, StoredPath } from '../../api/records/values';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { startTwilioVoiceCall } from '../../session/calls/startTwilioVoiceCall';
import { showAlert } from '../../utils/showAlert';

/** Only who has an account can be reached. */
export const callDoctor = (
  { id, user_id }: { id?: Id; user_id?: Id },
  name: string,
  avatar: StoredPath | null,
) =>
  checkAndroidPermissionOnTop(() => {
    // Both ids are required, though only `user_id` forms the address: 7 gives `BS7`.
    if (id && user_id) startTwilioVoiceCall(`BS${user_id}`, name, avatar);
    else showAlert('WorkspaceMemberDetail.noInstall');
  });
