import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import { useText } from '../../i18n/useText';
import { MdtListTabMenu } from './parts/MdtListTabMenu';
import { useUpcomingMeetings } from './queries';
import type { MeetingTab } from './records';
import { ComingMeeting } from './shared/ComingMeeting';

/** All that the doctor is expected at, meetings and case meetings. */
export default function MdtListScreen() {
  const t = useText();
  const [tab, setTab] = useState<MeetingTab>('all');
  const meetings = useUpcomingMeetings(tab);

  return (
    <ScreenFrame>
      <HeaderCustom showBack showBorder={false} title={t('WorkspaceScreen.meetingAndMdtSeeMore')} />
      <MdtListTabMenu current={tab} onChange={setTab} />
      <PagedList
        // Mounts each tab's list anew, so that it starts at its top.
        key={tab}
        pages={meetings}
        // A meeting room and a case-meeting room may have the same number.
        keyOf={({ type, id }) => `${type}-${id}`}
        renderRow={(meeting) => (
          <View style={styles.row}>
            <ComingMeeting item={meeting} />
          </View>
        )}
        contentStyle={styles.list}
      />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24, paddingTop: 12 },
  row: { paddingHorizontal: 16, paddingVertical: 4 },
});
