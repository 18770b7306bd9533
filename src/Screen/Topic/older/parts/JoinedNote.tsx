import { Text } from 'react-native';
import type { DoctorTopic } from '../../../../api/records/topics';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { TIME_AND_DAY } from '../../../../utils/timeFormats';

/** Tells that a doctor has joined the care plan. */
export const JoinedNote = ({ topic }: { topic: DoctorTopic }) => (
  <>
    <TranslatedText role="heading" tx="TopicDetail.content" style={textStyles.strong} />
    <TranslatedText tx="TopicDetail.doctorAcceptToJoin" style={textStyles.text} />
    <Text style={[textStyles.quiet, { textAlign: 'right' }]}>
      {hospitalTime(topic.created_at).format(TIME_AND_DAY)}
    </Text>
  </>
);
