/*
 * Shows the platform's activity indicator in the accent blue, 16 by default.
 */
import { ActivityIndicator } from 'react-native';
import { colors } from '../base/theme';

export const Spinner = ({ size = 16 }: { size?: number }) => (
  <ActivityIndicator size={size} color={colors.accent_blue} />
);
