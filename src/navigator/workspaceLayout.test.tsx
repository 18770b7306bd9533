/*
 * Checks which workspace a screen sees when the chosen one changes while screens are open. Each
 * test screen prints its name and the id from useWorkspaceId, so the text shows what the layout
 * has provided. The steps build on one another in a single stack, and their order matters: a
 * screen without a workspace in its parameters takes that of the screen directly below.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { enterWorkspace } from '../session/changeWorkspace';
import { useWorkspaceId } from '../session/useWorkspaceId';
import { store } from '../store/store';
import { queryClient } from '../utils/queryClient';
import { workspaceLayout } from './workspaceLayout';

/**
 * The cast lets a record with just these two fields stand for a whole workspace.
 */
const enter = (id: number) => act(() => enterWorkspace({ id, settings: null } as never));

const screenCalled = (name: string) => () => <Text>{`${name} in ${useWorkspaceId()}`}</Text>;
const Form = screenCalled('Form');
const NextStep = screenCalled('Next step');
const List = screenCalled('List');
const Booking = screenCalled('Booking');

it('keeps a form and its next step in their workspace', async () => {
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  enter(301);
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Form" component={Form} layout={workspaceLayout} />
            <Stack.Screen name="NextStep" component={NextStep} layout={workspaceLayout} />
            <Stack.Screen name="List" component={List} />
            <Stack.Screen name="Booking" component={Booking} layout={workspaceLayout} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  // Form stays in 301 although 302 is now chosen, and NextStep takes 301 from it.
  enter(302);
  await act(async () => navigation.navigate('NextStep'));
  expect(screen.getByText('Next step in 301')).toBeOnTheScreen();
  await act(async () => navigation.navigate('List'));
  // List has no workspaceLayout, so it follows the chosen workspace.
  expect(screen.getByText('List in 302')).toBeOnTheScreen();

  // The clinic_id in the parameters wins over both the chosen 302 and the screen below.
  await act(async () => navigation.navigate('Booking', { clinic_id: 303 }));
  expect(screen.getByText('Booking in 303')).toBeOnTheScreen();
  await act(async () => navigation.navigate('NextStep'));
  // This NextStep is a new screen above Booking and inherits 303; the earlier one belonged to 301.
  expect(screen.getByText('Next step in 303')).toBeOnTheScreen();
});
