import { screenLayout } from './screenLayout';

/** What all stacks have in common. */
export const stackProps = { screenOptions: { headerShown: false }, screenLayout };
