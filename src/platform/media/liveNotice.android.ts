import { getRecordingPermissionsAsync } from 'expo-audio';
import { AppState } from 'react-native';
import service from 'react-native-background-actions';
import { translate } from '../../i18n/i18n';
import { Colors } from '../../utils/colors';
import { taskQueue } from '../../utils/taskQueue';

/** In milliseconds: Android's service starts within this time or not at all. */
const PATIENCE = 5_000;

let isLive = false;
/** Whether the notice that is shown covers the microphone */
let shown: { microphone: boolean } | undefined;
const inTurn = taskQueue();

/** Android kills an app that stops a service before it has started, so wait for the start. */
const show = (microphone: boolean) =>
  new Promise<void>((settled, refused) => {
    const patience = setTimeout(settled, PATIENCE);
    const untilStopped = () => {
      clearTimeout(patience);
      shown = { microphone };
      settled();
      // It may have come too late.
      follow();
      return new Promise<void>(() => {});
    };
    service
      .start(untilStopped, {
        taskName: 'live',
        taskTitle: translate('LiveNotice.title'),
        taskDesc: translate('LiveNotice.back'),
        taskIcon: { name: 'notification_icon', type: 'drawable' },
        color: Colors.blue_5,
        foregroundServiceType: microphone ? ['mediaPlayback', 'microphone'] : ['mediaPlayback'],
      })
      .catch(refused);
  });

const hide = async () => {
  shown = undefined;
  await service.stop();
};

const settle = async () => {
  if (!isLive) {
    if (shown) await hide();
    return;
  }
  const { granted: microphone } = await getRecordingPermissionsAsync();
  // Android takes it from an app in front only; once back there, it is tried again.
  if (AppState.currentState !== 'active' || shown?.microphone === microphone) return;
  if (shown) await hide();
  await show(microphone);
};

const follow = () => void inTurn(settle).catch(() => {});

let watch: ReturnType<typeof AppState.addEventListener> | undefined;

/**
 * Shows the notification that Android requires while a call or room is open: without it, the app
 * loses the microphone and its timers in the background.
 */
export const showLiveNotice = (isOn: boolean) => {
  if (isOn === isLive) return;
  isLive = isOn;
  watch?.remove();
  // The microphone may have been allowed meanwhile: its question takes the app from the front too.
  watch = isOn ? AppState.addEventListener('change', follow) : undefined;
  follow();
};
