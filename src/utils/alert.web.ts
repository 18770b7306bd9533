import type { AlertButton, AlertOptions } from 'react-native';
import { alertQueue } from './alertQueue';

/** Shown by `AlertHost`. */
export const alert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options?: AlertOptions,
) => alertQueue.add({ title, message, buttons, options });
