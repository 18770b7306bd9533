/*
 * Draws one comment: its author and his role, the text, the attached files and the time of the
 * last change. It holds no state; taps on the options and on a picture go back to the caller
 * through the two callbacks.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { DoctorTopicComment } from '../../../../api/records/topics';
import type { GivenId } from '../../../../api/records/values';
import { IconButton } from '../../../../Components/buttons/IconButton';
import { Avatar } from '../../../../Components/pictures/Avatar';
import { LongText } from '../../../../Components/texts/LongText';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { isEdited, roleOf, timeText } from '../records';
import { MediaStrip } from './MediaStrip';

type Props = {
  comment: DoctorTopicComment;
  /**
   * Lets roleOf tell the patient from a relative; undefined as long as the patient isn't known.
   */
  patientId: GivenId | undefined;
  /**
   * The patient's name for the files, which may differ from the author's.
   */
  patient?: string;
  /** Only for what the doctor may edit */
  onShowOptions?: () => void;
  onShowPicture: (uri: string) => void;
};

export const CommentRow = ({
  comment,
  patientId,
  patient,
  onShowOptions,
  onShowPicture,
}: Props) => {
  const t = useText();
  const { doctor, person, content, medias, updated_at } = comment;
  // The doctor comes first if both are set. With neither, the picture and the name below fall back
  // to defaults.
  const author = doctor ?? person;
  // Name and text use || so that an empty string gets the substitute too, not just null. The
  // edited mark is part of the time line and goes with it when updated_at is missing.
  return (
    <View role="listitem" style={styles.row}>
      <Avatar path={author?.user?.avatar} fallback={Images.AVATAR} size={40} />
      <View style={styles.body}>
        <View style={styles.head}>
          <View style={styles.names}>
            <Text style={textStyles.strong}>{author?.name || t('TopicDetail.noPersonName')}</Text>
            <TranslatedText tx={roleOf(comment, patientId)} style={textStyles.quiet} />
          </View>
          {onShowOptions ? (
            <IconButton
              icon={Images.THREE_DOT}
              label={t('TopicDetail.TopicEditOptionModal.editTopic')}
              onPress={onShowOptions}
            />
          ) : null}
        </View>
        <LongText selectable text={content || t('TopicDetail.noContent')} style={textStyles.text} />
        <MediaStrip medias={medias} patient={patient} onShowPicture={onShowPicture} />
        {updated_at ? (
          <Text style={[textStyles.quiet, { textAlign: 'right' }]}>
            {t('TopicDetail.lastUpdated') + timeText(updated_at)}
            {isEdited(comment) ? ` • ${t('Channel.edited')}` : null}
          </Text>
        ) : null}
      </View>
    </View>
  );
};

/**
 * The flexible body takes the width that the avatar leaves, and the names within it push the
 * options button to the edge.
 */
const styles = StyleSheet.create({
  row: {
    borderTopColor: Colors.gray_310,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    padding: 16,
  },
  body: { flex: 1, gap: 8 },
  head: { flexDirection: 'row', gap: 8 },
  names: { flex: 1, gap: 2 },
});
