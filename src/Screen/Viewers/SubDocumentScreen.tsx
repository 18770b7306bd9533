/*
 * Lists one folder of a care plan, page by page, with a row for each entry. The folder's entries
 * come from `useFolder`, and the patient's name is looked up by the plan and passed on to the
 * rows. The rows share this screen's `setIsDownloading`, so one overlay serves them all.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoadingOverlay } from '../../Components/frame/LoadingOverlay';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { PagedList } from '../../Components/lists/PagedList';
import { usePatientName } from '../Careplan/queries';
import { PatientHeader } from '../Careplan/shared/PatientHeader';
import { useFolder } from './queries';
import type { ViewerParams } from './routes';
import { OneFileItemRuleThemAll } from './shared/OneFileItemRuleThemAll';

/** A folder among a care plan's documents. */
const SubDocumentScreen = () => {
  const { title, id, personDiseaseId } =
    useRoute<RouteProp<ViewerParams, 'SubDocumentScreen'>>().params;
  // Both ids are needed: they make up the query's key and are sent with the request.
  const folder = useFolder(id, personDiseaseId);
  const patient = usePatientName({ planId: personDiseaseId });
  const [isDownloading, setIsDownloading] = useState(false);

  // `is_file` is compared as text, so 1 and '1' both mark a folder. Such a row gets its own id and
  // the plan's, with which a tap opens this same screen for the folder within.
  return (
    <ScreenFrame>
      <PatientHeader of={{ planId: personDiseaseId }} title={title} />
      <PagedList
        pages={folder}
        keyOf={(entry) => entry.id}
        renderRow={(entry) => (
          <OneFileItemRuleThemAll
            isFolder={String(entry.is_file) === '1'}
            idFolder={entry.id}
            personDiseaseId={personDiseaseId}
            fileName={entry.name}
            uploadAt={entry.updated_at}
            url={entry.link}
            patient={patient}
            setIsDownloading={setIsDownloading}
          />
        )}
        contentStyle={styles.list}
      />
      {isDownloading ? <LoadingOverlay /> : null}
    </ScreenFrame>
  );
};

export default SubDocumentScreen;

const styles = StyleSheet.create({ list: { paddingBottom: 48 } });
