/*
 * Lists page by page the patients from `useTopicPatients`, and a press on one opens `PatientTopic`
 * with what that screen needs to know of him. Where there are no patients, a view with a
 * translated title stands in their place.
 */
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { NoDocumentView } from '../../Topic/shared/NoDocumentView';
import { useTopicPatients } from '../queries';
import { PatientRow } from './PatientRow';

/** The patients who have topics with the doctor. */
export const PatientList = () => {
  const { navigate } = useOwnScreen();
  const t = useText();
  return (
    <PagedList
      pages={useTopicPatients()}
      renderRow={(patient) => {
        // A patient has two ids: `id` goes on as `person_id`, beside `user_id`. Mixing them up
        // would point to somebody else.
        const { id: person_id, user_id, name, avatar } = patient;
        return (
          <PatientRow
            patient={patient}
            onPress={() => navigate('PatientTopic', { name, person_id, user_id, avatar })}
          />
        );
      }}
      emptyComponent={<NoDocumentView title={t('NotificationScreen.noTopic')} />}
    />
  );
};
