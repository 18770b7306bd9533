/*
 * Nests a session navigator in an app navigator and swaps its doctor by key, which makes React
 * build a new one each time. The handles collected on the way show whether an old screen still
 * believes it is in front.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import { type OwnScreen, useOwnScreen } from './useOwnScreen';

const App = createNativeStackNavigator();
const Session = createNativeStackNavigator();

/**
 * Every render adds a handle: the first belongs to the first doctor, the last to whoever is shown
 * now.
 */
const screens: OwnScreen[] = [];

const Patient = () => {
  screens.push(useOwnScreen());
  return null;
};

it('no screen of a doctor is in front once he has signed out, nor for the next one', () => {
  const appOf = (doctor?: string) => (
    <NavigationContainer>
      <App.Navigator>
        <App.Screen name="App">
          {() => (
            <Session.Navigator key={doctor}>
              {doctor ? (
                <Session.Screen name="Patient" component={Patient} />
              ) : (
                <Session.Screen name="Login">{() => null}</Session.Screen>
              )}
            </Session.Navigator>
          )}
        </App.Screen>
      </App.Navigator>
    </NavigationContainer>
  );
  const { rerender } = render(appOf('Lan'));
  // Asks the first handle throughout, even after its screen is gone.
  const isInFront = () => screens[0]?.isInFront();
  expect(isInFront()).toBe(true);
  rerender(appOf());
  expect(isInFront()).toBe(false);
  rerender(appOf('Minh'));
  // The new screen has the same name and component, yet only its own handle may say yes.
  expect(screens.at(-1)?.isInFront()).toBe(true);
  expect(isInFront()).toBe(false);
});
