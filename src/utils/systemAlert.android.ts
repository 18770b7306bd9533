import { Alert, type AlertButton, AppState } from 'react-native';
import type { systemAlert as showAlert } from './systemAlert';

type SystemAlert = Parameters<typeof showAlert>;

/** The first one is on the screen. */
const waiting: SystemAlert[] = [];
let isWatching = false;

const showFirst = () => {
  const [shown] = waiting;
  if (!shown) return;
  const [title, message, buttons = [{ text: 'OK' }]] = shown;
  const answered = ({ onPress, ...button }: AlertButton): AlertButton => ({
    ...button,
    onPress() {
      if (waiting[0] !== shown) return;
      waiting.shift();
      showFirst();
      onPress?.();
    },
  });
  Alert.alert(title, message, buttons.map(answered));
};

/**
 * One alert after the other. Android would put the second in the place of the first, whose question
 * then never gets an answer, and drops what comes while another app is in front.
 */
export const systemAlert = (...alert: SystemAlert) => {
  if (!isWatching)
    AppState.addEventListener('change', (state) => state === 'active' && showFirst());
  isWatching = true;
  if (waiting.push(alert) === 1) showFirst();
};
