import type { Circle } from '../../../api/records/circles';
import { navigate } from '../../../navigation/navigationService';
import { CircleType } from '../records';

/** The ways into a circle's rooms: its stream or meeting, and its conference. */
export const useCircleRooms = (circle: Circle) => ({
  isBusy: false,
  openLive: () => {
    const { id, type, meet_room_id } = circle;
    if (type === CircleType.open) return navigate('LiveStreamViewer', { circleId: id });
    navigate('BeforeMeetRoom', {
      ...{ item: { id: meet_room_id }, roomDetails: circle },
      ...{ selectDate: new Date(), is_meeting: true },
    });
  },
  openConference: () => navigate('CircleVideoConference'),
});
