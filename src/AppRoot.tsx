import { QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { AlertHost } from './Components/Alert/AlertHost';
import { NoNetwork } from './Components/NoNetwork';
import { ToastHost } from './Components/ToastHost';
import { RootNavigator } from './navigation/RootNavigator';
import { persistor, store } from './store/store';
import { queryClient } from './utils/queryClient';
import { MAX_APP_WIDTH } from './utils/window';

/** Later siblings lie above earlier ones: toasts above everything. */
export const AppRoot = () => (
  <Provider store={store}>
    <PersistGate persistor={persistor}>
      <QueryClientProvider client={queryClient}>
        <View style={styles.frame}>
          <SafeAreaProvider>
            <StatusBar style="dark" />
            <NoNetwork />
            <RootNavigator />
            <AlertHost />
          </SafeAreaProvider>
          <ToastHost />
        </View>
      </QueryClientProvider>
    </PersistGate>
  </Provider>
);

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', flex: 1, maxWidth: MAX_APP_WIDTH, width: '100%' },
});
