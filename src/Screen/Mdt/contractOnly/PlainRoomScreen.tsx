import { useEffect } from 'react';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { updateDataMeet } from '../../../store/actions';
import { store } from '../../../store/store';

/**
 * Opens the meeting of `meetInfo` without slides. It lies above all screens, so this one closes at
 * once.
 */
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
