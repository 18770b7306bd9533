/*
 * Shows one patient with his details, care plans and family. The three queries are started here,
 * but only the patient's own decides whether the page appears; the other two are handed to their
 * sections, so a failure there leaves the rest readable. The family depends on the patient's
 * answer, which brings the account id.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { EmptyList } from '../../../Components/lists/EmptyList';
import { Loaded } from '../../../Components/lists/Loaded';
import { useText } from '../../../i18n/useText';
import type { PatientParams } from '../routes';
import { PatientCarePlanSection } from './parts/PatientCarePlanSection';
import { PatientFamilySection } from './parts/PatientFamilySection';
import { PatientInformationSection } from './parts/PatientInformationSection';
import { useFamily, usePatient, usePatientCareplans } from './queries';

export default function PatientDetailScreen() {
  const t = useText();
  // The route calls it `user_id`, but it is used as the id of the patient's record. The account is
  // `person.user_id` below.
  const { user_id: id } = useRoute<RouteProp<PatientParams, 'PatientDetailScreen'>>().params;
  const query = usePatient(id);
  const { data: person, isFetchedAfterMount } = query;
  const careplans = usePatientCareplans(id);
  // Undefined until the patient is loaded, and `useFamily` then gives an empty list without a
  // request. Once the id is known, its key changes and the family is loaded.
  const family = useFamily(person?.user_id);

  useEffect(() => {
    // A cached patient may be there at once; waiting for the fetch of this visit keeps old data
    // out of the log. A later fetch logs again if it brings a new `person` object.
    if (!person || !isFetchedAfterMount) return;
    $amp.logEvent('View Contact Detail', {
      Screen: 'Contact Detail',
      'Patient ID': person.user_id,
      'Patient Name': person.name,
    });
  }, [person, isFetchedAfterMount]);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('PatientDetailScreen.title')} fontSizeTitle={24} />
      <Loaded query={query} empty={<EmptyList label={t('common.alertContent.alertPatient')} />}>
        {(patient) => (
          <ScrollView contentContainerStyle={styles.page}>
            <PatientInformationSection person={patient} />
            <PatientCarePlanSection plans={careplans} />
            <PatientFamilySection patient={patient} family={family} />
          </ScrollView>
        )}
      </Loaded>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({ page: { gap: 24, padding: 24 } });
