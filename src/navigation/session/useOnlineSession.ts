import { useNetInfo } from '@react-native-community/netinfo';
import { useAppSelector } from '../../store/store';

/** The session while the phone is online: work that needs both starts again with either. */
export const useOnlineSession = () => {
  const session = useAppSelector((state) => state.authStackReducer.auth_stack);
  const { isConnected } = useNetInfo();
  return isConnected ? session : null;
};
