/*
 * Turns a patient into a `PersonRow` with the number of unread topics as its badge and the time of
 * the latest comment below the name. A patient without any comment gets a translated text there
 * instead of a time.
 */
import type { TopicPatient } from '../../../api/records/notices';
import { PersonRow } from '../../../Components/lists/PersonRow';
import { useText } from '../../../i18n/useText';
import { hospitalTime } from '../../../utils/hospitalClock';
import { DAY, TIME } from '../../../utils/timeFormats';
import { CountBadge } from './CountBadge';

type Props = { patient: TopicPatient; onPress: () => void };

/** A patient who writes with the doctor. */
export const PatientRow = ({ patient, onPress }: Props) => {
  const t = useText();
  // `latest_comment` can be missing, so it is checked before its `updated_at` is read.
  const { name, avatar, unread_topics, latest_comment } = patient;
  return (
    <PersonRow
      avatar={avatar}
      badge={<CountBadge count={unread_topics} />}
      name={name}
      details={[
        latest_comment
          ? hospitalTime(latest_comment.updated_at).format(`${DAY}, ${TIME}`)
          : t('NotificationScreen.noTime'),
      ]}
      onPress={onPress}
    />
  );
};
