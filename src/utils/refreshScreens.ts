import { focusManager } from '@tanstack/react-query';

/** Reads anew what the open screens show, as if the doctor had just come back to the app. */
export const refreshScreens = () => focusManager.onFocus();
