import { renderHook } from '@testing-library/react-native';
import { fcmService } from './platform/push/fcmService';
import { localNotificationService } from './platform/push/localNotificationService';
import { useStartUp } from './useStartUp';

test('a push is shown once, also after Android has opened the app’s window anew', () => {
  const listen = jest.spyOn(fcmService, 'register').mockResolvedValue();
  jest.spyOn(localNotificationService, 'configure').mockReturnValue();
  renderHook(useStartUp).unmount();
  renderHook(useStartUp).unmount();
  expect(listen).toHaveBeenCalledTimes(1);
});
