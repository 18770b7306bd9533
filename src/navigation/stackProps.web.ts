import { StackLayout } from './StackLayout';

export const stackProps = { screenOptions: { headerShown: false }, layout: StackLayout };
