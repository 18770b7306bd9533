/*
 * Hides headers in browser stacks and puts layouts around navigator and screens.
 */
import { StackLayout } from './StackLayout.web';
import { screenLayout } from './screenLayout';

export const stackProps = {
  screenOptions: { headerShown: false },
  layout: StackLayout,
  screenLayout,
};
