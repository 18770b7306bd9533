import { Keyboard } from 'react-native';
import { showAlert } from '../../utils/showAlert';
import { messageOverlay, type OpenMessage } from './openedMessage';

/** Its parts are loaded with the first message that is opened. */
export const openMessage = async (open: OpenMessage) => {
  Keyboard.dismiss();
  try {
    const { MessageOverlay } = await import('./MessageOverlay');
    messageOverlay.setState({ open, View: MessageOverlay });
  } catch {
    showAlert('utils.alertConnection');
  }
};
