import { deviceTurns } from '../../platform/media/deviceTurns';
import { updateDataMeet } from '../../store/actions';
import { closedMeeting } from '../../store/closedMeeting';
import { resetRoomSettings } from '../../store/roomSettings';
import { store } from '../../store/store';
import type { Service } from '../Service';

const leave = () => void store.dispatch(updateDataMeet(closedMeeting));

/** No meeting runs on over the sign-in screen, and the next doctor comes into none as this one did. */
export const meetings: Service = {
  name: 'meetings',
  setUp: deviceTurns.share,
  stop: leave,
  forget() {
    leave();
    resetRoomSettings();
  },
};
