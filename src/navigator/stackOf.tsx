import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { stackProps } from './stackProps';

const Stack = createNativeStackNavigator();

/** A stack of one screen, so that others can open it by its name. */
export const stackOf = (name: string, component: ComponentType) => () => (
  <Stack.Navigator {...stackProps}>
    <Stack.Screen name={name} component={component} />
  </Stack.Navigator>
);
