import type { AlertButton, AlertOptions } from 'react-native';
import { alertQueue } from './alertQueue';

/** Shown by `AlertHost`. Returns what takes it back. */
export const alert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options?: AlertOptions,
) => {
  const id = alertQueue.add({ title, message, buttons, options });
  return () => alertQueue.remove(id);
};
