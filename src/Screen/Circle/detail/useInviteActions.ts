import type { Id } from '../../../api/records/values';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

/** The ways to invite somebody. `onOpen` has the invitations in sight when the doctor is back. */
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
