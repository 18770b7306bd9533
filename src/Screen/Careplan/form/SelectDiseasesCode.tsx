/*
 * Lets the doctor search the disease codes and pick one. The search text feeds the query, whose
 * pages fill the list, and a tap on a card hands the whole code record to the onSet of the route
 * through usePickerAnswer.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Card } from '../../../Components/frame/Card';
import { PagedList } from '../../../Components/lists/PagedList';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { getColor } from '../../../utils/colors';
import type { CareplanParams } from '../routes';
import { PickerFrame } from './parts/PickerFrame';
import { pickerStyles } from './parts/pickerStyles';
import { useDiseasesCodes } from './queries';

export default function SelectDiseasesCode() {
  // A tap is already the answer, so there is neither a chosen state nor a button to confirm.
  const answer = usePickerAnswer(
    useRoute<RouteProp<CareplanParams, 'SelectDiseasesCode'>>().params.onSet,
  );
  const [search, setSearch] = useState('');
  // Starts with an empty search, before the doctor has typed anything.
  const codes = useDiseasesCodes(search);

  return (
    <PickerFrame
      title="Chọn mã bệnh (ICD 10)"
      searchPlaceHolder="Tìm kiếm mã bệnh"
      onSearch={setSearch}
    >
      <PagedList
        pages={codes}
        keyOf={({ code }) => code}
        contentStyle={pickerStyles.list}
        renderRow={(code) => (
          <Card onPress={() => answer(code)} style={pickerStyles.card}>
            <Text style={[pickerStyles.name, styles.code]}>{code.code}</Text>
            <Text style={[pickerStyles.name, pickerStyles.texts]}>{code.name}</Text>
          </Card>
        )}
      />
    </PickerFrame>
  );
}

/**
 * The fixed width makes the names start at the same place, however long their codes are.
 */
const styles = StyleSheet.create({ code: { color: getColor('main-color'), width: 65 } });
