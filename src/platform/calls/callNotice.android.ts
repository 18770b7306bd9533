import {
  AndroidAudioUsage,
  AndroidImportance,
  AndroidNotificationVisibility,
  addNotificationResponseReceivedListener,
  dismissNotificationAsync,
  scheduleNotificationAsync,
  setNotificationCategoryAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { AppState } from 'react-native';
import { translate } from '../../i18n/i18n';
import { taskQueue } from '../../utils/taskQueue';
import { type CallOnScreen, callButtons, callsOnScreen } from './callsOnScreen';

const CHANNEL = 'calls';
/** A patch of `expo-notifications` knows it by this name, and lets it ring until it is answered. */
const CATEGORY = 'call';

/** In milliseconds: a pause, then a buzz, and both again */
const VIBRATION = [1000, 1000];

/** In milliseconds: a locked phone brings the app to the front for only a moment. */
const RETURN_TIME = 1000;

const inTurn = taskQueue();
let shown: CallOnScreen | undefined;
let isAway = false;

const show = async ({ uuid, name }: CallOnScreen) => {
  await setNotificationChannelAsync(CHANNEL, {
    name: translate('CallScreen2.comingCall'),
    importance: AndroidImportance.MAX,
    lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
    sound: 'ringtone.mp3',
    audioAttributes: { usage: AndroidAudioUsage.NOTIFICATION_RINGTONE },
    vibrationPattern: VIBRATION,
  });
  await setNotificationCategoryAsync(CATEGORY, [
    {
      identifier: 'decline',
      buttonTitle: translate('CallPanel.decline'),
      options: { opensAppToForeground: false },
    },
    // Android gives the microphone only to an app that is in front.
    { identifier: 'answer', buttonTitle: translate('CallScreen2.acceptCall') },
  ]);
  await scheduleNotificationAsync({
    identifier: uuid,
    content: {
      title: name,
      body: translate('CallScreen2.comingCall'),
      categoryIdentifier: CATEGORY,
      data: { call: uuid },
      sticky: true,
      sound: true,
      vibrate: VIBRATION,
    },
    trigger: { channelId: CHANNEL },
  });
};

const follow = () => {
  const ringing = callsOnScreen
    .getState()
    .find((call) => call.isInApp && call.isIncoming && !call.isAnswered && !call.isOver);
  const wanted = isAway ? ringing : undefined;
  if (wanted?.uuid === shown?.uuid && wanted?.name === shown?.name) return;
  const last = shown;
  shown = wanted;
  const settle = async () => {
    if (last && last.uuid !== wanted?.uuid) await dismissNotificationAsync(last.uuid);
    if (wanted) await show(wanted);
  };
  inTurn(settle).catch(() => {});
  if (last) callsOnScreen.change(last.uuid, { ringsOutside: false });
  if (wanted) callsOnScreen.change(wanted.uuid, { ringsOutside: true });
};

const press = (action: string, uuid: string) => {
  if (callsOnScreen.find(uuid)?.isAnswered !== false) return;
  if (action === 'answer') callButtons.answer(uuid);
  else if (action === 'decline') callButtons.end(uuid);
};

/**
 * Shows a notification for a call that is only in the app's own panel while the app isn't in front.
 * Most doctors need this, as they haven't enabled the phone's own call screen, which is hidden deep
 * in the settings.
 */
export const callNotice = {
  setUp() {
    let returning: ReturnType<typeof setTimeout> | undefined;
    const move = (state: string) => {
      clearTimeout(returning);
      const settle = () => {
        isAway = state !== 'active';
        follow();
      };
      if (state === 'active') returning = setTimeout(settle, RETURN_TIME);
      else settle();
    };
    isAway = AppState.currentState !== 'active';
    AppState.addEventListener('change', move);
    callsOnScreen.subscribe(follow);
    addNotificationResponseReceivedListener(({ actionIdentifier, notification }) => {
      const { call } = notification.request.content.data ?? {};
      if (typeof call === 'string') press(actionIdentifier, call);
    });
  },
};
