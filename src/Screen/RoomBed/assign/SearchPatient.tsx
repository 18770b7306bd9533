/*
 * Lets the user find a patient and passes him on to the choice of a bed. The typed text is kept in
 * SearchPatient and reaches the list by way of useSearchText, whose result is the keyword of the
 * paged query. Pressing a card opens AssignBed with the patient alone, so a first stay is created
 * there, not a move.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSearchText } from '../../../utils/useSearchText';
import { PatientInfoCard } from '../parts/PatientInfoCard';
import { SearchBar } from './parts/SearchBar';
import { usePatientsForBed } from './queries';

/** Who is to get a bed? */
export default function SearchPatient() {
  const t = useText();
  const [typed, setTyped] = useState('');
  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('RoomBedScreen.createRev')} />
      <SearchBar keyword={typed} onTextChange={setTyped} />
      <FoundPatients keyword={useSearchText(typed)} />
    </ScreenFrame>
  );
}

/** Not drawn again for each letter that is typed above it */
const FoundPatients = memo(({ keyword }: { keyword: string }) => {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The keyword is part of the query key, so the pages of one search are never mixed with those of
  // another.
  return (
    <PagedList
      pages={usePatientsForBed(keyword)}
      keyOf={({ emr_id }) => emr_id}
      emptyLabel={t('RoomBedScreen.patientListEmpty')}
      renderRow={(patient) => (
        <View style={styles.row}>
          <PatientInfoCard patient={patient} onPress={() => navigate('AssignBed', { patient })} />
        </View>
      )}
      contentStyle={styles.list}
    />
  );
});

const styles = StyleSheet.create({
  row: { paddingBottom: 12 },
  list: { paddingBottom: 32, paddingHorizontal: 16 },
});
