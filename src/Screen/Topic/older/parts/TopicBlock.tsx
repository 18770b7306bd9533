/*
 * Chooses the card for a topic by its type. An appointment is first loaded by the id in the
 * topic's invoice, whereas services, joined doctors and discussions are drawn from the topic
 * itself. The callbacks pass through to the card that needs them, and the padding and gaps come
 * from the block around it.
 */
import { StyleSheet, View } from 'react-native';
import type { Appointment } from '../../../../api/records/appointments';
import type { DoctorTopic } from '../../../../api/records/topics';
import type { GivenId, Id } from '../../../../api/records/values';
import { Loaded } from '../../../../Components/lists/Loaded';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { useAppointment } from '../../../Telemedicine/queries';
import { DISCUSSION, DOCTOR_JOINED } from '../../records';
import { isAppointment, isService } from '../records';
import { DiscussionCard } from './DiscussionCard';
import { JoinedNote } from './JoinedNote';
import { ServiceCard } from './ServiceCard';
import { TopicTypeAppointment } from './TopicTypeAppointment';

type Props = {
  topic: DoctorTopic;
  patientId: GivenId | undefined;
  patient?: string;
  onShowOptions?: () => void;
  onShowPicture: (uri: string) => void;
  onJoin: (appointment: Appointment) => void;
};

/** What the thread is about. */
export const TopicBlock = ({ topic, onJoin, ...discussion }: Props) => {
  const { type, attach } = topic;
  // An appointment topic without an invoice or without this id renders nothing, as there is
  // nothing to load.
  const appointmentId = attach?.invoice?.appt_id;
  if (isAppointment(type))
    return appointmentId ? <AppointmentBlock id={appointmentId} onJoin={onJoin} /> : null;
  return (
    <View style={styles.block}>
      {isService(type) ? <ServiceCard topic={topic} /> : null}
      {type === DOCTOR_JOINED ? <JoinedNote topic={topic} /> : null}
      {type === DISCUSSION ? <DiscussionCard topic={topic} {...discussion} /> : null}
    </View>
  );
};

/**
 * A component of its own, because `useAppointment` is a hook and can't be called behind a
 * condition in `TopicBlock`. This way the query exists only for appointment topics that have an
 * id.
 */
type AppointmentProps = { id: Id } & Pick<Props, 'onJoin'>;

const AppointmentBlock = ({ id, onJoin }: AppointmentProps) => (
  <Loaded isPart empty={<Cancelled />} query={useAppointment(id)}>
    {(appointment) => (
      <View style={styles.block}>
        <TopicTypeAppointment appointment={appointment} onJoin={() => onJoin(appointment)} />
      </View>
    )}
  </Loaded>
);

/**
 * Given to `Loaded` as the view for an empty result, with the same block style so that it sits in
 * the thread like the other cards.
 */
const Cancelled = () => (
  <View style={styles.block}>
    <TranslatedText tx="TelemedicineDetailScreen.gone" style={textStyles.text} />
  </View>
);

const styles = StyleSheet.create({ block: { gap: 12, padding: 16 } });
