/*
 * Lists the health records of one patient under a search field and leads from each of them to its
 * visits. The raw text stays in the field's own state, while useHealthRecords gets what
 * useSearchText makes of it, together with the route's params. PagedList draws the resulting
 * pages, and a pressed row hands its record to open, which builds the params for
 * DetailHealthRecord.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { HealthRecord } from '../../../api/records/medicalRecords';
import { SearchField } from '../../../Components/forms/SearchField';
import { Card } from '../../../Components/frame/Card';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { Avatar } from '../../../Components/pictures/Avatar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSearchText } from '../../../utils/useSearchText';
import type { MedicalRecordParams } from '../routes';
import { useHealthRecords } from './queries';
import { clinicOf } from './records';

const TYPING_PAUSE = 1000;

/** The clinics that know a patient, each with its visits. */
export default function HealthRecordsScreen() {
  const { navigate } = useOwnScreen();
  const t = useText();
  const { params } = useRoute<RouteProp<MedicalRecordParams, 'HealthRecords'>>();
  // Kept apart from the searched text, so that the field shows each letter at once, whatever the
  // query is waiting for.
  const [typed, type] = useState('');
  const clinic = useSearchText(typed, TYPING_PAUSE);
  const records = useHealthRecords(params, clinic);

  const open = (record: HealthRecord) => {
    // The route's person_id wins, and the record's own fills in only when the route has none. With
    // params { person_diseases_id: 3 } and a record whose person_id is 7, the next screen gets 3
    // and 7.
    const { person_diseases_id, person_id = record.person_id } = params;
    // The outer item is the route's param and the inner one the record, which VisitsScreen reads
    // as item.item. No type is given, so its heading has the clinic as title and the patient
    // below.
    navigate('DetailHealthRecord', { item: { item: record, person_diseases_id, person_id } });
  };

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('health_record.healthRecord')} />
      <SearchField
        text={typed}
        onChange={type}
        placeholder={t('health_record.clinicType')}
        style={styles.search}
      />
      <View style={styles.body}>
        <PagedList
          pages={records}
          renderRow={(record) => <HealthRecordItem record={record} onPress={() => open(record)} />}
          contentStyle={styles.list}
        />
      </View>
    </ScreenFrame>
  );
}

type ItemProps = { record: HealthRecord; onPress: () => void };

/**
 * A record without a person still gets its row, with the second line left blank.
 */
const HealthRecordItem = ({ record, onPress }: ItemProps) => {
  const { logo, name } = clinicOf(record);
  return (
    <Card onPress={onPress} style={styles.item}>
      <Avatar path={logo} fallback={Images.APP_LOGO} size={30} />
      <View style={styles.names}>
        <Text numberOfLines={2} style={textStyles.heading}>
          {name}
        </Text>
        <Text style={textStyles.text}>{record.person?.name}</Text>
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  search: { borderRadius: 24, marginHorizontal: 16, marginVertical: 12 },
  body: { flex: 1 },
  list: { paddingBottom: 16, paddingHorizontal: 16 },
  item: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 12 },
  names: { flex: 1, gap: 4 },
});
