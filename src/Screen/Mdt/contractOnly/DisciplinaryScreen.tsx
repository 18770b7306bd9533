/*
 * Lists the doctor's plain meeting rooms and opens the page of the one tapped. On opening, it also
 * logs the view and asks for video access, so that the question comes before a meeting rather than
 * in the middle of joining one.
 */
import { useEffect, useState } from 'react';
import { ScreenFrame } from '../../../Components/frame/ScreenFrame';
import { HeaderCustom } from '../../../Components/headers/HeaderCustom';
import { PagedList } from '../../../Components/lists/PagedList';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { hospitalToday } from '../../../utils/hospitalClock';
import { useOwnMeetingRooms } from './queries';
import { RoomCard } from './RoomCard';

/** The rooms in which the doctor meets colleagues */
export default function DisciplinaryScreen() {
  const { navigate } = useOwnScreen();
  const t = useText();
  // The function itself is passed, so React calls it just once, on mounting. The day then stays
  // the same through later renders.
  const [selectDate] = useState(hospitalToday);
  const rooms = useOwnMeetingRooms();

  // The empty list of dependencies makes this run on mounting and not again when the rooms arrive.
  useEffect(() => {
    $amp.logEvent('View Disciplinary List', { Screen: 'Multi-Disciplinary' });
    // A doctor who refuses is asked again before he joins a meeting.
    videoAccess.request().catch(() => {});
  }, []);

  return (
    <ScreenFrame>
      <HeaderCustom showBack title={t('DisciplinaryScreen.title')} />
      <PagedList
        pages={rooms}
        emptyLabel={t('DisciplinaryScreen.noMeeting')}
        renderRow={(item) => (
          <RoomCard
            room={item}
            onPress={() =>
              navigate('DisciplinaryDetailScreen', { item, selectDate, is_meeting: true })
            }
          />
        )}
      />
    </ScreenFrame>
  );
}
