/*
 * Lists the meetings it is given below a title that links to the full list, or shows one card with
 * a text when there are none. The rows come from the parent, and a single key function names them
 * both for React and for the hook that follows moved rows. Left out, the list counts as empty, so
 * the text for no meetings appears then too.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UpcomingMeeting } from '../../../api/records/workspaces';
import { Card } from '../../../Components/frame/Card';
import { useMovedRows } from '../../../Components/lists/useMovedRows';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { ComingMeeting } from '../../Mdt/shared/ComingMeeting';
import { BlockTitle } from './BlockTitle';

/** A meeting room and a case-meeting room may have the same number. */
const keyOf = ({ type, id }: UpcomingMeeting) => `${type}-${id}`;

/** The doctor's next meetings and case meetings. */
export const MeetingAndConsultationTab = memo(
  ({ meetings = [] }: { meetings?: UpcomingMeeting[] }) => {
    const { navigate } = useOwnScreen();
    // Takes the same key function as the rows below, so that both agree on which row is which. As
    // a hook it must run on each render, also for an empty list.
    useMovedRows(meetings, keyOf);
    return (
      <View style={styles.block}>
        <BlockTitle tx="WorkspaceScreen.meetingAndMdt" onLink={() => navigate('MdtListScreen')} />
        {meetings.map((meeting) => (
          <ComingMeeting key={keyOf(meeting)} item={meeting} />
        ))}
        {meetings.length === 0 ? (
          <Card style={styles.empty}>
            <TranslatedText
              tx="WorkspaceScreen.noScheduled"
              numberOfLines={2}
              style={styles.emptyText}
            />
          </Card>
        ) : null}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  block: { gap: 8 },
  empty: { justifyContent: 'center', minHeight: 72 },
  emptyText: { ...textStyles.quiet, textAlign: 'center' },
});
