import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import type { CareplanParams } from '../routes';
import { DoctorChoice } from './parts/DoctorChoice';
import type { TeamDoctor } from './records';

export default function SelectMultiDoctor() {
  const { title, currentData, onSet } =
    useRoute<RouteProp<CareplanParams, 'SelectMultiDoctor'>>().params;
  const answer = usePickerAnswer(onSet);
  const [chosen, setChosen] = useState(currentData ?? []);

  const toggle = (doctor: TeamDoctor) =>
    setChosen((former) => {
      const rest = former.filter(({ id }) => id !== doctor.id);
      return rest.length < former.length ? rest : [...former, doctor];
    });

  return (
    <DoctorChoice
      title={title}
      role="checkbox"
      chosen={chosen}
      onPress={toggle}
      button={<PrimaryButton tx="SelectDoctor.save" onPress={() => answer(chosen)} />}
    />
  );
}
