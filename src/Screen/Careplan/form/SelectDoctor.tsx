/*
 * Lets the doctor pick one colleague: DoctorChoice shows the list, this screen holds the choice,
 * and the save button sends it to the route's onSet.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import type { CareplanParams } from '../routes';
import { DoctorChoice } from './parts/DoctorChoice';

export default function SelectDoctor() {
  const { title, currentData, onSet } =
    useRoute<RouteProp<CareplanParams, 'SelectDoctor'>>().params;
  const answer = usePickerAnswer(onSet);
  // Starts with the present doctor, if any. A tap replaces him, and while nobody is chosen there
  // is no save button.
  const [chosen, setChosen] = useState(currentData);
  return (
    <DoctorChoice
      title={title}
      role="radio"
      chosen={chosen ? [chosen] : []}
      onPress={setChosen}
      button={
        chosen ? <PrimaryButton tx="SelectDoctor.save" onPress={() => answer(chosen)} /> : null
      }
    />
  );
}
