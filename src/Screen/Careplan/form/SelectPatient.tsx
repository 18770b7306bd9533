/*
 * Lets the doctor search the patients of the workspace and pick one for a new plan. The search
 * text drives the query behind the paged list, and a tap on a card passes the whole patient to the
 * route's onSet at once. A button leads to the screen for adding a patient.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { IconTextButton } from '../../../Components/buttons/IconTextButton';
import { Card } from '../../../Components/frame/Card';
import { PagedList } from '../../../Components/lists/PagedList';
import { Avatar } from '../../../Components/pictures/Avatar';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { useWorkspacePatients } from '../../Patients/queries';
import { ageText, pictureOf } from '../../Patients/records';
import type { CareplanParams } from '../routes';
import { PickerFrame } from './parts/PickerFrame';
import { pickerStyles } from './parts/pickerStyles';

export default function SelectPatient() {
  // The screen for adding gets no callback, so a patient added there is not chosen by that alone;
  // the answer comes from a tap in this list.
  const { navigate } = useOwnScreen();
  const answer = usePickerAnswer(
    useRoute<RouteProp<CareplanParams, 'SelectPatient'>>().params.onSet,
  );
  const [search, setSearch] = useState('');
  const patients = useWorkspacePatients(search);

  // Empty parts are dropped before the line under the name is joined. With age and phone it has a
  // dot between them; without a phone it is the age alone, with no dot left over.
  return (
    <PickerFrame
      title="Chọn bệnh nhân"
      onSearch={setSearch}
      button={
        <IconTextButton
          icon={Images.ADD_CIRCLE}
          tx="CareplanCreate.addPatient"
          onPress={() => navigate('PatientAddScreen')}
        />
      }
    >
      <PagedList
        pages={patients}
        keyOf={(patient) => patient.id}
        contentStyle={pickerStyles.list}
        renderRow={(patient) => (
          <Card onPress={() => answer(patient)} style={pickerStyles.card}>
            <Avatar path={pictureOf(patient)} fallback={Images.AVATAR} size={42} />
            <View style={pickerStyles.texts}>
              <Text numberOfLines={3} style={pickerStyles.name}>
                {patient.name}
              </Text>
              <Text numberOfLines={3} style={pickerStyles.detail}>
                {/* Many have the same name, and nobody knows their numbers by heart. */}
                {[ageText(patient), patient.phone].filter(Boolean).join(' • ')}
              </Text>
            </View>
          </Card>
        )}
      />
    </PickerFrame>
  );
}
