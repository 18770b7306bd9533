import type { ComponentProps } from 'react';
import type { Id } from '../../../api/records/values';
import { PersonRow } from '../../../Components/lists/PersonRow';
import { useOwnScreen } from '../../../navigation/useOwnScreen';

type Props = Omit<ComponentProps<typeof PersonRow>, 'onPress'> & { doctorId?: Id };

/** A doctor in a list that leads to his profile. */
export const DoctorRow = ({ doctorId, ...person }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <PersonRow
      {...person}
      onPress={
        doctorId ? () => navigate('WorkspaceMemberDetail', { doctor_id: doctorId }) : undefined
      }
    />
  );
};
