/*
 * Lets the doctor tick several colleagues in DoctorChoice. The ticks stay in this screen's state,
 * and the route's onSet hears of them when the save button is pressed.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { toggledById } from '../../../utils/toggled';
import type { CareplanParams } from '../routes';
import { DoctorChoice } from './parts/DoctorChoice';

export default function SelectMultiDoctor() {
  const { title, currentData, onSet } =
    useRoute<RouteProp<CareplanParams, 'SelectMultiDoctor'>>().params;
  const answer = usePickerAnswer(onSet);
  // Begins with those already picked. Unticking everyone is allowed: the button stays and answers
  // with an empty list.
  const [chosen, setChosen] = useState(currentData ?? []);

  return (
    <DoctorChoice
      title={title}
      role="checkbox"
      chosen={chosen}
      onPress={(doctor) => setChosen((former) => toggledById(former, doctor))}
      button={<PrimaryButton tx="SelectDoctor.save" onPress={() => answer(chosen)} />}
    />
  );
}
