import type { ViewStyle } from 'react-native';

/** Of the slides that show no case */
export const slideBackground: ViewStyle = {
  backgroundImage: 'linear-gradient(160deg, #20409B, #1A80FD)',
  flex: 1,
};
