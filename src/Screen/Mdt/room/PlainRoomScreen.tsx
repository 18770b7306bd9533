import { useEffect } from 'react';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { updateDataMeet } from '../../../store/actions';
import { store } from '../../../store/store';

/** The way into the room of `meetInfo` without slides, which then lies above all screens. */
export default function PlainRoomScreen() {
  const screen = useOwnScreen();
  useEffect(() => {
    const { meetInfo } = store.getState().meetReducer;
    // If the doctor is already in a meeting, opening this one would end that.
    if (meetInfo.roomDetail && !meetInfo.visible)
      store.dispatch(updateDataMeet({ ...meetInfo, visible: true, isPlain: true }));
    screen.goBack();
  }, [screen]);
  return null;
}
