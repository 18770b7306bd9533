import { NavigationContainer } from '@react-navigation/native';
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import type { AuthRequest } from '../../api/AuthRequest';
import { stackOf } from '../../navigation/stackOf';
import { store } from '../../store/store';

type Endpoints = { [Name in keyof AuthRequest]?: (...values: never[]) => Promise<unknown> };

export const envelope = (data: unknown) => ({ code: 200, status: 'success', data });
export const refusal = (errors: Record<string, string[]>) => ({
  message: 'Request failed with status code 422',
  response: { status: 422, data: { errors } },
});

// So that `act` waits for what the server's answers change on the screen.
notifyManager.setScheduler(queueMicrotask);

/** For tests: a screen alone in the app, before a back end that knows only these requests. */
export const openScreen = (Screen: ComponentType, endpoints: Endpoints) => {
  globalThis.$rf = { getRequest: () => endpoints } as never;
  const Stack = stackOf('Screen', Screen);
  const client = new QueryClient({
    defaultOptions: {
      queries: { retry: false, gcTime: Infinity },
      mutations: { gcTime: Infinity },
    },
  });
  render(
    <Provider store={store}>
      <QueryClientProvider client={client}>
        <NavigationContainer>
          <Stack />
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
  );
};
