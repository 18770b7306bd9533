/*
 * Lists every entry of the document catalogue for the record whose id the route gives, with the
 * patient's name under the title. The rows and the admission sheet must share one
 * `useDocumentOpener` call: a row's `open` goes to the same hook whose `sheet` props drive the
 * sheet at the bottom.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import type { MedicalRecordParams } from '../routes';
import { AdmissionSheet } from './admission/AdmissionSheet';
import { CatalogueRow } from './parts/CatalogueRow';
import { usePatientName } from './queries';
import { allEntries } from './records';
import { useDocumentOpener } from './useDocumentOpener';

/** All kinds of documents that a record has. */
export default function CatalogueScreen() {
  const { id } = useRoute<RouteProp<MedicalRecordParams, 'ListEMRDocument'>>().params;
  const documents = useDocumentOpener(id);
  return (
    <ScreenFrame>
      <HeaderCustom showBack title="Danh mục tài liệu" subTitle={usePatientName(id)} />
      <ScrollView contentContainerStyle={{ padding: 16 }}>
        {allEntries.map((entry) => (
          <CatalogueRow key={entry.name} entry={entry} open={documents.open} />
        ))}
      </ScrollView>
      <AdmissionSheet {...documents.sheet} />
    </ScreenFrame>
  );
}
