import { Alert, type AlertButton, AppState } from 'react-native';
import { alertQueue } from './alertQueue';

const showFirst = () => {
  const [shown] = alertQueue.getState();
  if (!shown) return;
  const { id, title, message, buttons } = shown;
  const answered = ({ onPress, ...button }: AlertButton): AlertButton => ({
    ...button,
    onPress() {
      if (alertQueue.getState()[0]?.id !== id) return;
      alertQueue.remove(id);
      showFirst();
      onPress?.();
    },
  });
  Alert.alert(title, message, buttons.map(answered));
};

let isWatching = false;

/**
 * One alert after the other. Android would put the second in the place of the first, whose question
 * then never gets an answer, and drops what comes while another app is in front.
 */
export const systemAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
) => {
  if (!isWatching)
    AppState.addEventListener('change', (state) => state === 'active' && showFirst());
  isWatching = true;
  alertQueue.add({ title, message, buttons });
  if (alertQueue.getState().length === 1) showFirst();
};
