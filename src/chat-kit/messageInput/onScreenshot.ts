import { addScreenshotListener } from 'expo-screen-capture';

/** Tells of each picture that the doctor takes of the screen; gives the way to stop that. */
export const onScreenshot = (listener: () => void) => {
  const subscription = addScreenshotListener(listener);
  return () => subscription.remove();
};
