import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { Card } from '../../../Components/frame/Card';
import { PagedList } from '../../../Components/lists/PagedList';
import { Avatar } from '../../../Components/pictures/Avatar';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { whiteTexts } from '../../../Components/texts/whiteTexts';
import { Images } from '../../../Image/Images';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { Colors, getColor } from '../../../utils/colors';
import { useWorkspacePatients } from '../../Patients/queries';
import { pictureOf } from '../../Patients/records';
import type { CareplanParams } from '../routes';
import { PickerFrame } from './parts/PickerFrame';
import { pickerStyles } from './parts/pickerStyles';

export default function SelectPatient() {
  const { navigate } = useOwnScreen();
  const answer = usePickerAnswer(
    useRoute<RouteProp<CareplanParams, 'SelectPatient'>>().params.onSet,
  );
  const [search, setSearch] = useState('');
  const patients = useWorkspacePatients(search);

  return (
    <PickerFrame
      title="Chọn bệnh nhân"
      onSearch={setSearch}
      button={
        <Touchable onPress={() => navigate('PatientAddScreen')} style={styles.add}>
          <Image source={Images.ADD_CIRCLE} tintColor={Colors.white} style={styles.plus} />
          <TranslatedText tx="CareplanCreate.addPatient" style={whiteTexts.link} />
        </Touchable>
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
                {patient.phone}
              </Text>
            </View>
          </Card>
        )}
      />
    </PickerFrame>
  );
}

const styles = StyleSheet.create({
  add: {
    alignItems: 'center',
    backgroundColor: getColor('main-color'),
    borderRadius: 10,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 48,
  },
  plus: { height: 24, width: 24 },
});
