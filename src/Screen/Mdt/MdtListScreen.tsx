import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UpcomingMeeting } from '../../api/records/workspaces';
import { ScreenFrame } from '../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../Components/headers/HeaderCustom';
import { PagedList } from '../../Components/lists/PagedList';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { MdtListTabMenu } from './parts/MdtListTabMenu';
import { useUpcomingMeetings } from './queries';
import { RenderMDTItem } from './shared/RenderMDTItem';

const tabs: { title: TextKey; repeats?: UpcomingMeeting['repeat_type'] }[] = [
  { title: 'common.all' },
  { title: 'common.once', repeats: 0 },
  { title: 'calendar.everyDay', repeats: 1 },
  { title: 'calendar.everyWeek', repeats: 2 },
];
const titles = tabs.map(({ title }) => title);

/** All that the doctor is expected at, meetings and case meetings. */
export default function MdtListScreen() {
  const t = useText();
  const [tab, setTab] = useState(0);
  const meetings = useUpcomingMeetings(tabs[tab]?.repeats);

  return (
    <ScreenFrame>
      <HeaderCustom showBack showBorder={false} title={t('WorkspaceScreen.meetingAndMdtSeeMore')} />
      <MdtListTabMenu titles={titles} current={tab} onChange={setTab} />
      <PagedList
        // Another tab begins at its top.
        key={tab}
        pages={meetings}
        // A meeting room and a case-meeting room may have the same number.
        keyOf={({ type, id }) => `${type}-${id}`}
        renderRow={(meeting) => (
          <View style={styles.row}>
            <RenderMDTItem item={meeting} />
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
