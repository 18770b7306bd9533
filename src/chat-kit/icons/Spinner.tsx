import { ActivityIndicator } from 'react-native';
import { useTheme } from '../root/theme';

export const Spinner = ({ size = 16 }: { size?: number }) => (
  <ActivityIndicator size={size} color={useTheme().theme.colors.accent_blue} />
);
