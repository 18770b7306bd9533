import { QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { AlertHost } from './Components/dialogs/AlertHost';
import { AppFrame } from './Components/frame/AppFrame';
import { KeyboardHost } from './Components/frame/KeyboardHost';
import { NoNetwork } from './Components/frame/NoNetwork';
import { NoticeStrip } from './Components/frame/NoticeStrip';
import { SessionOver } from './Components/frame/SessionOver';
import { ToastHost } from './Components/frame/ToastHost';
import { languageReady } from './i18n/i18n';
import { RootNavigator } from './navigator/RootNavigator';
import { CallStrip } from './Screen/Calls/CallStrip';
import { VoiceCalls } from './Screen/Calls/VoiceCalls';
import { MeetOverlay } from './Screen/Mdt/overlay/MeetOverlay';
import { finishSignOut } from './session/signOut';
import { persistor, store } from './store/store';
import { useStartUp } from './useStartUp';
import { queryClient } from './utils/queryClient';

/** Later siblings lie above earlier ones: toasts above all screens. */
const App = () => {
  useStartUp();
  return (
    <QueryClientProvider client={queryClient}>
      <AppFrame>
        <SafeAreaProvider>
          <StatusBar style="dark" />
          <NoNetwork />
          <SessionOver />
          <NoticeStrip />
          {/* Below a strip, there is no status bar to keep clear of. */}
          <SafeAreaProvider>
            <CallStrip />
            <SafeAreaProvider>
              <RootNavigator />
              <MeetOverlay />
              <ToastHost />
            </SafeAreaProvider>
          </SafeAreaProvider>
          <VoiceCalls />
          <AlertHost />
        </SafeAreaProvider>
      </AppFrame>
    </QueryClientProvider>
  );
};

const getReady = async () => void (await Promise.all([languageReady, finishSignOut()]));

/** The app starts once the stored slices are back, so that its first steps know who is signed in. */
export const AppRoot = () => (
  <Provider store={store}>
    <PersistGate persistor={persistor} onBeforeLift={getReady}>
      <KeyboardHost>
        <App />
      </KeyboardHost>
    </PersistGate>
  </Provider>
);
