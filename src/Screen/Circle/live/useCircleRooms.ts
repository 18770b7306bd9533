import { useState } from 'react';
import { backEnd } from '../../../api/backEnd';
import type { Circle } from '../../../api/records/circles';
import { tellFailure } from '../../../api/tellFailure';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSession } from '../../../session/useSession';
import { hospitalToday } from '../../../utils/hospitalClock';
import { showAlert } from '../../../utils/showAlert';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useRoomEntry } from '../../Conference/shared/useRoomEntry';
import { reloadCircle } from '../queries';
import { CircleType } from '../records';
import { askForPass } from './streamPass';

/** The ways into a circle's rooms: its stream or meeting, and its conference. */
export const useCircleRooms = (circle: Circle) => {
  const { id, name, type, live_room_id, meet_room_id } = circle;
  const screen = useOwnScreen();
  const userId = useSession()?.userID ?? 0;
  const conference = useRoomEntry();
  const step = conference.stepTo(circle);
  const [isAsking, setAsking] = useState(false);

  const watch = useOneAtATime(async (roomId: string) => {
    setAsking(true);
    try {
      await askForPass(roomId, userId);
      screen.navigate('LiveStreamViewer', { circle_id: id });
    } catch (failure) {
      // He may be with a patient by now, and would take it for that one's visit.
      if (screen.isInFront()) tellFailure(failure, () => showAlert('circle.contactSeeder'));
    }
    setAsking(false);
  });

  const meet = () =>
    screen.navigate('BeforeMeetRoom', {
      item: { id: meet_room_id },
      roomDetails: { name },
      selectDate: hospitalToday(),
      is_meeting: true,
    });

  return {
    isOpeningLive: isAsking,
    isOpeningConference: conference.isBusy,
    conferenceStep: step,
    isBusy: isAsking || conference.isBusy,
    /** The stream of an open circle, the meeting of a closed one */
    openLive: () => {
      if (type !== CircleType.open) meet();
      else if (live_room_id) void watch(live_room_id);
    },
    /** If there is no room yet, the owner's first press creates it. */
    openConference: () => {
      if (step === 'enter') void conference.enter(circle);
      else if (step === 'create')
        void conference.create({
          place: circle,
          read: () => backEnd().getCircleDetail(id),
          reload: () => reloadCircle(id),
        });
    },
  };
};
