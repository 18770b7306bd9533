/*
 * Renders the outermost navigator, which starts at the splash screen, and lays a loading overlay
 * above it while the store's flag is set. On the way it publishes a request factory as the global
 * `$rf`, built from the session and base URL in the store.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { RequestFactory } from '../api/RequestFactory';
import { LoadingOverlay } from '../Components/Loading/LoadingOverlay';
import SplashScreen from '../Screen/SplashScreen/SplashScreen';
import { useAppSelector } from '../store/store';
import { AppStack } from './AppStack';
import { navigationRef } from './navigationService';

const Stack = createNativeStackNavigator();

export const RootNavigator = () => {
  const session = useAppSelector((state) => state.authStackReducer.auth_stack);
  const baseURL = useAppSelector((state) => state.APIReducer.baseURL);
  // Assigned while rendering, not in an effect, so that the screens rendered below already find
  // it. A new session or address renders this again and replaces the factory.
  globalThis.$rf = new RequestFactory(session, baseURL);

  const isLoading = useAppSelector((state) => state.SettingReducer.loading);
  return (
    <NavigationContainer ref={navigationRef} documentTitle={{ enabled: false }}>
      <Stack.Navigator initialRouteName="SplashScreen" screenOptions={{ headerShown: false }}>
        <Stack.Screen name="SplashScreen" component={SplashScreen} />
        <Stack.Screen name="AppStack" component={AppStack} />
      </Stack.Navigator>
      {isLoading ? <LoadingOverlay /> : null}
    </NavigationContainer>
  );
};
