import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { AuthRequest } from '../api/AuthRequest';
import { store } from '../store/store';
import { queryClient } from '../utils/queryClient';

type Endpoints = { [Name in keyof AuthRequest]?: (...values: never[]) => Promise<unknown> };

export const envelope = (data: unknown) => ({ code: 200, status: 'success', data });
export const refusal = (status: number, errors?: Record<string, string[]>) => ({
  message: 'Refused',
  response: { status, data: { errors } },
});

// So that `act` waits for what the server's answers change on the screen.
notifyManager.setScheduler(queueMicrotask);

const Stack = createNativeStackNavigator();
const Before = () => null;

/**
 * For tests: a screen above another one, before a back end that knows only these requests. Gives
 * the name of the screen that is open, the phone's way back, and the screen once more.
 */
export const openScreen = async (Screen: ComponentType, endpoints: Endpoints, params?: object) => {
  globalThis.$rf = { getRequest: () => endpoints } as never;
  globalThis.$amp = { logEvent: () => {} } as never;
  queryClient.clear();
  const { queries, mutations } = queryClient.getDefaultOptions();
  queryClient.setDefaultOptions({
    queries: { ...queries, retry: false, gcTime: Infinity },
    mutations: { ...mutations, gcTime: Infinity, retryDelay: 0 },
  });
  const navigation = createNavigationContainerRef();
  let open = 'Screen';
  render(
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer
          ref={navigation}
          initialState={{ index: 1, routes: [{ name: 'Before' }, { name: 'Screen', params }] }}
          onStateChange={(state) => {
            open = state?.routes[state.index]?.name ?? '';
          }}
        >
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Before" component={Before} />
            <Stack.Screen name="Screen" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
  await act(async () => {});
  return {
    openRoute: () => open,
    goBack: () => act(async () => navigation.goBack()),
    openAnew: () => act(async () => navigation.dispatch(StackActions.push('Screen', params))),
  };
};
