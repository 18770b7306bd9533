/*
 * Checks that Touchable catches a promise rejected by onPress, shows one alert and logs the
 * message.
 */
import { render } from '@testing-library/react-native';
import { Alert, Text } from 'react-native';
import { press } from '../../testing/press';
import { Touchable } from './Touchable';

it('tells of a refusal that the button’s own code leaves untold', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const log = jest.spyOn(console, 'error').mockImplementation();
  // A plain object will do, as Touchable reads only `message` for its log. The promise must be
  // returned, or Touchable couldn't catch it.
  const remind = () => Promise.reject({ message: 'Refused', response: { status: 403 } });
  await render(
    <Touchable onPress={remind}>
      <Text>Remind</Text>
    </Touchable>,
  );
  await press('button', 'Remind');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(log).toHaveBeenCalledWith(expect.any(String), 'Refused');
});
