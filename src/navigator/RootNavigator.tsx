/*
 * Sets up the navigation of the whole app: a stack that begins at the splash and has the signed-in
 * app or the sign-in behind it. The container hands its ref to `navigationRef`, through which code
 * outside the components navigates and listens. The chat client is provided above the stack, so
 * every screen and the tab bar read the same one. The loading overlay is drawn after the stack, so
 * one flag in the store covers whatever screen is open.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { LoadingOverlay } from '../Components/frame/LoadingOverlay';
import { AppContext } from '../navigation/AppContext';
import { navigationRef } from '../navigation/navigationService';
import { useChatClient } from '../platform/chat/useChatClient';
import SplashScreen from '../Screen/Splash/SplashScreen';
import { useAppSelector } from '../store/store';
import { AppStack } from './AppStack';
import { stackProps } from './stackProps';
import { useBrowserHistory } from './useBrowserHistory';

const Stack = createNativeStackNavigator();

/**
 * A screen titled "Chat" puts that word and a dash before the app's name. A missing or empty title
 * gives the name alone, which is what `usePageTitle` relies on when it withholds a title.
 */
const pageTitle = (options?: { title?: string }) =>
  options?.title ? `${options.title} – ZEVA Pro` : 'ZEVA Pro';

/** For whoever looks for the code of what he sees */
const nameScreen = () => console.debug('Screen:', navigationRef.getCurrentRoute()?.name);

export const RootNavigator = () => {
  useBrowserHistory();
  const isLoading = useAppSelector((state) => state.SettingReducer.loading);

  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ formatter: pageTitle }}
      onStateChange={__DEV__ ? nameScreen : undefined}
    >
      <AppContext value={useChatClient()}>
        <Stack.Navigator {...stackProps} initialRouteName="SplashScreen">
          <Stack.Screen name="SplashScreen" component={SplashScreen} />
          <Stack.Screen name="AppStack" component={AppStack} />
        </Stack.Navigator>
      </AppContext>
      {isLoading ? <LoadingOverlay /> : null}
    </NavigationContainer>
  );
};
