import type { TextInputKeyPressEvent } from 'react-native';

/** Whether this key sends the message. On a phone only the button does. */
export const isSendKey = (_event: TextInputKeyPressEvent) => false;
