import { StyleSheet, View } from 'react-native';
import type { UpcomingMeeting } from '../../../api/records/workspaces';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { Colors } from '../../../utils/colors';
import { RenderMDTItem } from '../../Mdt/shared/RenderMDTItem';
import { BlockTitle } from './BlockTitle';

/** The doctor's next meetings and case meetings. */
export const MeetingAndConsultationTab = ({ meetings = [] }: { meetings?: UpcomingMeeting[] }) => {
  const { navigate } = useOwnScreen();
  return (
    <View style={styles.block}>
      <BlockTitle tx="WorkspaceScreen.meetingAndMdt" onLink={() => navigate('MdtListScreen')} />
      {meetings.map((meeting) => (
        // A meeting room and a case-meeting room may have the same number.
        <RenderMDTItem key={`${meeting.type}-${meeting.id}`} item={meeting} />
      ))}
      {meetings.length === 0 ? (
        <View style={styles.empty}>
          <TranslatedText
            tx="WorkspaceScreen.noScheduled"
            numberOfLines={2}
            style={styles.emptyText}
          />
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: 8 },
  empty: {
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 72,
    paddingHorizontal: 32,
    paddingVertical: 16,
  },
  emptyText: { ...textStyles.quiet, textAlign: 'center' },
});
