import type { Id } from '../../../api/records/values';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

/**
 * Each opens a screen for inviting people. `onOpen` is called first, and selects what the doctor
 * sees when he comes back.
 */
export const useInviteActions = (circle_id: Id, onOpen: () => void) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return {
    doctors: () => {
      onOpen();
      navigate('AddMemberToCircle', { circle_id });
    },
    specialists: () => {
      onOpen();
      navigate('AddMemberToCircle', { circle_id, title: t('circle.addExpert') });
    },
    patients: () => {
      onOpen();
      navigate('AddPatientToCircle', { circle_id });
    },
  };
};

export type InviteActions = ReturnType<typeof useInviteActions>;
