/*
 * Lays out a discussion topic from top to bottom: its author with role and last update, the
 * question's heading with the time of creation, the text, and the attached media. The card holds
 * no state and reports taps on the options button and on pictures to its parent. It returns a
 * fragment, so padding and the gaps between the parts come from the container around it.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { DoctorTopic } from '../../../../api/records/topics';
import type { GivenId } from '../../../../api/records/values';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { LongText } from '../../../../Components/texts/LongText';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';
import { roleOf } from '../records';
import { MediaStrip } from './MediaStrip';

type Props = {
  topic: DoctorTopic;
  /**
   * Serves only to work out the role shown in brackets behind the author's name, through `roleOf`.
   */
  patientId: GivenId | undefined;
  patient?: string;
  /**
   * Without this callback the three-dot button is left out, so the parent decides by passing it
   * whether the topic offers options.
   */
  onShowOptions?: () => void;
  onShowPicture: (uri: string) => void;
};

/** The question that opened the thread. */
export const DiscussionCard = ({
  topic,
  patientId,
  patient,
  onShowOptions,
  onShowPicture,
}: Props) => {
  const t = useText();
  // The doctor takes precedence, and the person counts only if `doctor` is null or undefined. With
  // neither, the name becomes an empty string before the role, and the avatar gets no path but
  // still has its fallback picture.
  const author = topic.doctor ?? topic.person;
  return (
    <>
      <View style={styles.head}>
        <Avatar path={author?.user?.avatar} fallback={Images.DEFAULT_USER} size={50} />
        <View style={styles.names}>
          <Text style={textStyles.strong}>
            {`${author?.name ?? ''} (${t(roleOf(topic, patientId))})`}
          </Text>
          {topic.updated_at ? (
            <Text style={textStyles.quiet}>
              {t('TopicDetail.lastUpdated') + hospitalTime(topic.updated_at).format(TIME_AND_DAY)}
              {topic.update_histories?.length ? ` • ${t('Channel.edited')}` : null}
            </Text>
          ) : null}
        </View>
        {onShowOptions ? (
          <IconButton
            icon={Images.THREE_DOT}
            label={t('TopicDetail.TopicEditOptionModal.editTopic')}
            onPress={onShowOptions}
          />
        ) : null}
      </View>
      <View style={styles.question}>
        <TranslatedText role="heading" tx="TopicDetail.question" style={textStyles.strong} />
        <Text style={textStyles.quiet}>{hospitalTime(topic.created_at).format(TIME_AND_DAY)}</Text>
      </View>
      <LongText
        selectable
        text={topic.content || t('TopicDetail.noAppointmentNote')}
        style={textStyles.text}
      />
      <MediaStrip medias={topic.medias} patient={patient} onShowPicture={onShowPicture} />
    </>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 12 },
  names: { flex: 1, gap: 2 },
  question: { alignItems: 'baseline', flexDirection: 'row', justifyContent: 'space-between' },
});
