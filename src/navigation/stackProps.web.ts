/*
 * Props for stacks on the web: no header, and layouts around them.
 */
import { StackLayout } from './StackLayout';
import { screenLayout } from './screenLayout';

export const stackProps = {
  screenOptions: { headerShown: false },
  layout: StackLayout,
  screenLayout,
};
