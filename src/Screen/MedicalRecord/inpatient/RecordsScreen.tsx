/*
 * Lists the clinic's records page by page, filtered by what is typed in the header's search field.
 * The typed text is kept as state and given to `useRecords`, whose pages go to the list. Each card
 * carries its own navigation and opens the record's detail screen by id, so nothing but the id
 * travels there.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MedicalRecordListEntry } from '../../../api/records/medicalRecords';
import { Card } from '../../../Components/frame/Card';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { StatusPill } from '../../../Components/texts/StatusPill';
import { textStyles } from '../../../Components/texts/textStyles';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { writtenTime } from '../records';
import { useRecords } from './queries';
import { statusOf } from './records';

/** The records of the clinic's patients. */
export default function RecordsScreen() {
  const t = useText();
  // Starts empty and changes with each text that the header reports; nothing here delays or trims
  // it.
  const [keyword, setKeyword] = useState('');
  const records = useRecords(keyword);

  return (
    <ScreenFrame>
      <HeaderCustom
        showSearch
        title={t('MedicalReport.title')}
        fontSizeTitle={20}
        searchPlaceHolder="Tên, SĐT, Mã BA, BHYT"
        onTextChange={setKeyword}
      />
      <View style={styles.body}>
        <PagedList
          pages={records}
          renderRow={(record) => <RecordCard record={record} />}
          contentStyle={styles.list}
        />
      </View>
    </ScreenFrame>
  );
}

/**
 * The patient may be missing from an entry, so the name and the birthday are read with `?.` and
 * the card is drawn without them.
 */
const RecordCard = ({ record }: { record: MedicalRecordListEntry }) => {
  const { navigate } = useOwnScreen();
  const { id, persons_infor: patient, ref_id, medical_record_name } = record;
  // Year of birth, reference and record name, in this order. Empty ones are dropped before
  // joining, so no stray commas appear: a record without a reference reads '1960, name'.
  const details = [writtenTime(patient?.birthday, 'YYYY'), ref_id, medical_record_name];
  return (
    <Card onPress={() => navigate('EMRDetail', { id })} style={styles.card}>
      <View style={styles.top}>
        <Text style={[textStyles.heading, styles.name]}>{patient?.name}</Text>
        <StatusPill {...statusOf(record)} />
      </View>
      <Text style={textStyles.text}>{details.filter(Boolean).join(', ')}</Text>
    </Card>
  );
};

const styles = StyleSheet.create({
  body: { backgroundColor: Colors.gray_100, flex: 1 },
  list: { padding: 16 },
  card: { gap: 6, marginBottom: 12 },
  top: { alignItems: 'flex-start', flexDirection: 'row', gap: 8 },
  name: { flex: 1 },
});
